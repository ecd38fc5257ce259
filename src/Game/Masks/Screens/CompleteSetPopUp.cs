/*
 * Shows a completed set with its bonus and a ring of what was collected. `OpenNext` and `QueueAll`
 * find a hero's sets that are still new and open a pop-up for each through `PopUpManager`.
 * `SetData` fills in texts and pictures, `ReadyThePop` shrinks the parts that `OpenThePop` lets
 * grow, and `CloseThePop` marks the set as seen.
 */
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game;

/// Celebrates a full set of masks, once.
public sealed class CompleteSetPopUp : RewardReveal<CompleteSetPopUp.Data>
{
    public enum CompletedSetType { LegendaryMask, EpicMask }

    public sealed record Data(CompletedSetType setType, MaskSetBonus maskSet, HeroSettings heroSettings);

    const float CircleRadius = 250, MaskSize = 170;

    Image rewardImage = null!;
    readonly Image[] rewardEntries = new Image[5];
    Text descText = null!;

    public CompleteSetPopUp() => TitleSwing = 1.5f;

    protected override object? News => PopUpData.maskSet is { IsNew: true } set ? set : null;

    /// For the hero's next set that hasn't been celebrated; null when there is none.
    public static PopUp? OpenNext(HeroData hero) => NewSetsOf(hero).FirstOrDefault() is { } set ? Open(hero, set, PopInsertType.IMMEDIATE) : null;

    public static void QueueAll(HeroData hero)
    {
        foreach (var set in NewSetsOf(hero)) Open(hero, set, PopInsertType.QUEUE);
    }

    /// <summary>
    /// The hero's own flag comes first: while it is off, no set is looked at, even one that is
    /// still new.
    /// </summary>
    static IEnumerable<MaskSetBonus> NewSetsOf(HeroData hero) => hero.HasMaskSetNotification ? hero.maskSetDictionary.Values.Where(static s => s.IsNew) : [];

    static PopUp Open(HeroData hero, MaskSetBonus set, PopInsertType insertType) => PopUpManager.Instance.OpenPop(PopupWindowType.COMPLETE_SET,
        new Data(set.maskSetSettings.IsLegend ? CompletedSetType.LegendaryMask : CompletedSetType.EpicMask, set, hero.HeroSettings), insertType);

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        var (type, set, hero) = popUpData;
        bool isLegend = type == CompletedSetType.LegendaryMask;
        titleText.Value = set.GetSetTypeCompleteWithNameString(hero);
        smallTitleText.Value = $"{hero.Name} {Language.Get(isLegend ? "UI_MILESTONE_MASK_LEGEND" : "UI_MILESTONE_MASK_EPIC", "game")}";
        descText.Value = set.GetDescription(hero, Palette.Gold);
        rewardImage.Sprite = set.GetIcon(hero);
        int count = set.maskSetSettings.CollectionAmount;
        for (int i = 0; i < rewardEntries.Length; i++)
        {
            // Switched both ways, as the same five images serve sets of different sizes. Those
            // beyond `count` are skipped, so no sprite is asked for an entry that the set doesn't
            // have.
            rewardEntries[i].GameObject.SetActive(i < count);
            if (i >= count) continue;
            rewardEntries[i].Sprite = set.GetEntrySprite(hero, i);
            // Spreads the entries evenly on a circle. With 4 of them, entry 0 stands at (0, 250)
            // and entry 1 at (250, 0).
            var (sin, cos) = MathF.SinCos(2 * MathF.PI * i / count);
            rewardEntries[i].Rectangle.AnchoredPosition = new(sin * CircleRadius, cos * CircleRadius);
        }
        UpdateSetting(isLegend ? SingleRewardType.LegendaryMask : SingleRewardType.EpicMask);
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        // The parent is the group with rays, icon and ring, so they scale as one.
        rewardImage.Transform.Parent!.LocalScale = descText.Transform.LocalScale = Vector3.Zero;
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        var reward = rewardImage.Transform.Parent!;
        // The group grows from 0.8 to 1.0 seconds, overshoots to 1.5 and settles by 1.1, while the
        // text grows from 1.0 to 1.2. Unscaled, so it also runs while game time stands still.
        Tweens.Sequence().Unscaled().Id(this).CallAt(0.28f, static () => AudioManager.Instance.PlayAudio(AudioItem.UI_SET_COMPLETED))
            .Insert(0.8f, reward.ScaleTo(1.5f, 0.2f)).Insert(1, reward.ScaleTo(1, 0.1f)).Insert(1, descText.Transform.ScaleTo(1, 0.2f));
    }

    /// <summary>
    /// Nothing to do: the sequence in `OpenThePop` brings the set in.
    /// </summary>
    protected override void Appear() { }

    public override void CloseThePop()
    {
        // Before the base closes, so that whatever follows the closing no longer finds this set as
        // new.
        PopUpData.maskSet.ToggleIsNew(false);
        base.CloseThePop();
    }

    public static CompleteSetPopUp Build()
    {
        var pop = Build<CompleteSetPopUp>(0, 1);
        var reward = pop.item.Group("Set");
        reward.Glow("reveal/rays", 0, 0, 900, 900).Color = Color.White.WithAlpha(0.35f);
        pop.rewardImage = reward.Place(0, 0, 260, 260);
        // All start in the centre; `SetData` moves them onto the circle.
        for (int i = 0; i < pop.rewardEntries.Length; i++) pop.rewardEntries[i] = reward.Place(0, 0, MaskSize, MaskSize);
        pop.descText = pop.popMain.Label("", 0, -540, TextKind.Value, width: 960, height: 120);
        return pop;
    }
}
