/*
 * Sells a pack of runes: Build adds a title and a subtitle, ReadyThePop fills them with the amount
 * of fortune runes and the highest mastery star, and Reveal shows what was bought in the window
 * for claimed rewards.
 */
namespace Trovanites.Game;

public sealed class BuyRunePackPopUp : BuyItemPackPopUp
{
    Text runeTitleText = null!, runeSubTitleText = null!;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        runeTitleText.Value = NameAndAmount("UI_RUNE_FORTUNE_PLURAL", ItemType.FortuneRune);
        runeSubTitleText.Value = $"{Util.InsertSprite(Util.SpriteType.Star, true)}{RunesManager.Instance.RuneMasteryMaxStar} {Language.Get("UI_RUNE_PLURAL", "game")}";
    }

    protected override PopUp Reveal(ShopReturnData given) => PopUpManager.Show(PopupWindowType.CLAIM_EVENT_REWARD, new ClaimEventRewardPopUp.Data(given));

    public static BuyRunePackPopUp Build() =>
        Pack<BuyRunePackPopUp>("RUNE", "runes", Palette.Hint, static pop => (pop.runeTitleText, pop.runeSubTitleText) = (pop.AddTitle(), pop.AddSubTitle()));
}
