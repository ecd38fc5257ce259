/*
 * Opens the windows in which a hero is dressed and taps through them as a player would. The game
 * is loaded as a new one, each test unlocks what the dog shall own, and the results are read from
 * his data, not from the picture.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class WardrobeTests : IDisposable
{
    readonly TestGame game = new();

    static HeroData Dog => TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!;

    public WardrobeTests() => game.Load(isNew: true);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_wardrobe_opens_only_on_what_the_hero_owns()
    {
        Dog.UnlockCostumeSkin(1);
        var info = (HeroInfoPopUp)PopUpManager.Show(HERO_INFO, Dog);
        game.Run(1);
        game.Tap(info.skinButton.GameObject);
        game.Run(0.5);
        var wardrobe = Assert.IsType<HeroCosmeticsPopUp>(PopUpManager.Instance.GetFirstPopUp());
        // He owns a costume but no mask, so the tap on the mask tab must leave the first tab
        // selected.
        game.Tap(wardrobe.tabs.ButtonOf(1).GameObject);
        Assert.Equal(0, wardrobe.tabs.Selected);
    }

    [Fact]
    public void A_hero_wears_what_he_tries_on()
    {
        foreach (int mask in (int[])[1, 2]) Dog.UnlockCosmeticMaskSkin(mask);
        Dog.UnlockCostumeSkin(1);
        var wardrobe = (HeroCosmeticsPopUp)PopUpManager.Show(HERO_COSMETICS, Dog);
        game.Run(0.5);
        game.Tap(wardrobe.costumeItems[1].GameObject);
        game.Run(0.3);
        // This costume was not unlocked, so he keeps on number 1. A mask index of -1 means that he
        // wears none.
        game.Tap(wardrobe.costumeItems[2].GameObject);
        Assert.Equal((1, -1, 0), (Dog.SkinIndex, Dog.CosmeticMaskIndex, Dog.SkinNotification.Count));
        game.Tap(wardrobe.tabs.ButtonOf(1).GameObject);
        game.Run(0.3);
        game.Tap(wardrobe.maskToggle.GameObject);
        Assert.Equal(1, Dog.CosmeticMaskIndex);
        game.Run(0.3);
        game.Tap(wardrobe.maskMorphItems[1].GameObject);
        Assert.Equal(2, Dog.CosmeticMaskIndex);
        game.Run(0.3);
        // The first tap on this item put mask 2 on; a second tap takes it off and leaves the
        // costume alone.
        game.Tap(wardrobe.maskMorphItems[1].GameObject);
        Assert.Equal((-1, 1), (Dog.CosmeticMaskIndex, Dog.SkinIndex));
        wardrobe.CloseThePop();
        Assert.Empty(Dog.CosmeticMaskNotification);
    }
}
