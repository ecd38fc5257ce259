/*
 * Keeps the menu's follow-us entry in step with its gem reward. AddFreeGem must have set both
 * texts before UpdateFreeGem runs, which happens at start and on each claim event.
 */
namespace Trovanites.Game;

/// The menu behind the HUD's first button. It tells where gems are given away.
public sealed class MenuDialogue : HUDDialogue
{
    const float Apart = 18;

    internal Text followUsText = null!, freeGemText = null!;

    protected override void OnCreated() => PlayerManager.Instance.OnFollowUsClaimed += UpdateFreeGem;

    protected override void OnStart()
    {
        base.OnStart();
        UpdateFreeGem();
    }

    void UpdateFreeGem()
    {
        bool isOver = PlayerManager.Instance.IsClaimedAllFollowUsReward;
        followUsText.Rectangle.SetAnchoredPositionY(isOver ? 0 : Apart);
        freeGemText.GameObject.SetActive(!isOver);
    }

    protected override void OnDestroyed()
    {
        // Goes through Living, so nothing is done when there is no manager left to unsubscribe
        // from.
        PlayerManager.Living?.OnFollowUsClaimed -= UpdateFreeGem;
    }

    /// A second line on the entry.
    internal void AddFreeGem(ImageButton entry)
    {
        followUsText = entry.LabelOf();
        freeGemText = entry.Transform.Label(Language.Get("UI_FREE", "game") + " " + Util.InsertSpriteWithSetting(Util.SpriteType.Gem, appendSpace: false, null, 80, 2),
            HUDUIManager.WordsAside, -Apart, TextKind.Note, Palette.Gold);
    }
}
