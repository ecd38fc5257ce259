/*
 * Gives the item packs their common look: title, bouncing picture, and helpers for the lines below
 * it and the drop rates. A pack's own Build calls Pack, which adds the shared parts first and then
 * runs the given action for the rest.
 */
namespace Trovanites.Game;

partial class BuyItemPackPopUp
{
    const float PictureY = -430, PictureSize = 440, Height = 1110;
    protected const float LineY = -696, SmallLineY = LineY - 60;

    /// A bundle with what is in it told below.
    protected static T Pack<T>(string kind, string picture, Color light, Action<T> add, float height = Height) where T : BuyItemPackPopUp, new() =>
        Offer<T>(Words($"UI_POPUP_BUY_{kind}_PACK_TITLE"), height, light, pop =>
        {
            pop.Panel.Picture("offers/" + picture, 0, PictureY, PictureSize, PictureSize).Bouncing();
            add(pop);
        });

    protected static string Words(string key) => Language.Get(key, "shop");
    protected Text AddTitle() => Panel.Label("", 0, LineY, TextKind.Heading, width: 800);
    protected Text AddSubTitle() => Panel.Label("", 0, SmallLineY, TextKind.Words, Palette.Soft, width: 800);

    /// What the server draws from, under a title of this colour.
    protected void AddDropRates(Color title) => Panel.InfoButton(390, PopUpFrame.ContentY - 56).OnClick += () =>
        PopUpManager.Show(PopupWindowType.CHEST_DROP_RATES, new ChestDropRatesPopUp.Data([.. Content.Server.Draws.MaskRarity], 1, 5, null, title, 270));
}
