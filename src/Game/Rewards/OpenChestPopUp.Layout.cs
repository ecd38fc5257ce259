/*
 * Builds the chest or urn and dresses it for its type. ToggleChestType settles once per window
 * whether a chest and a hero's portrait are shown, while UpdateChest runs for each chest as it
 * drops, and again when one of type Chest springs open. Lid and body are separate pictures, so
 * that an urn's lid can fly off alone. RaiseBand gives the opening sequence the place from which
 * the band unfolds.
 */
namespace Trovanites.Game;

partial class OpenChestPopUp
{
    const float ChestLow = 40, ChestHigh = 690, ChestLarge = 1.8f, LidAway = 1500, BandRaised = 20, BandLow = 150;

    RectTransform chestPlace = null!, chest = null!;
    Image lid = null!, body = null!, cover = null!, halo = null!;
    GameObject chestEffect = null!;
    ParticleSystem dust = null!, burst = null!;

    public static OpenChestPopUp Build() => Build<OpenChestPopUp>(static pop =>
    {
        var place = pop.popMain.Group("Place", 0, ChestLow);
        (pop.chestPlace, pop.giver) = (place, place.GameObject);
        pop.halo = place.Picture("effects/glow", 0, 0, 900, 900);
        var effect = place.Group("Light");
        pop.chestEffect = effect.GameObject;
        effect.Picture("reveal/rays", 0, 0, 1100, 1100).Turning(40);
        pop.chest = place.Group("Chest");
        pop.lid = pop.chest.Place(0, 0, 300, 260);
        pop.body = pop.chest.Place(0, 0, 300, 260);
        pop.cover = pop.chest.Place(0, -57, 112, 112);
        pop.dust = place.Effect("reward-dust", 0, -110);
        pop.burst = pop.chest.Effect("reward-flash", 0, 20);
    });

    /// It bears his face.
    bool IsHeros => PopUpData.chestType >= ChestType.LegendaryMaskDogContainer;

    void ToggleChestType()
    {
        var type = PopUpData.chestType;
        chest.GameObject.SetActive(type != ChestType.None);
        cover.GameObject.SetActive(IsHeros);
        // The portrait's name is cut out of the enum name: LegendaryMaskDogContainer gives "dog"
        // and so portraits/dog. A new urn has to keep that pattern and have such a picture.
        if (IsHeros) cover.Sprite = Art.Sprite("portraits/" + type.ToString()["LegendaryMask".Length..^"Container".Length].ToLowerInvariant());
    }

    void UpdateChest(bool isOpen)
    {
        // The index is clamped, so the default of -1 gives the first chest, "wooden". Heroes' urns
        // end up in the last case, which gives them the legendary lid, while their body has its
        // own picture.
        string look = PopUpData.chestType switch
        {
            ChestType.Chest => "chest-" + ItemPictures.Chests[Math.Clamp(PopUpData.chestIndex, 0, ItemPictures.Chests.Length - 1)],
            ChestType.MaskContainer or ChestType.None => "container-mask",
            ChestType.EventContainer => "container-event",
            _ => "container-legendary",
        };
        body.Sprite = Art.Sprite(IsHeros ? "shop/container-hero-body" : $"shop/{look}-body");
        lid.Sprite = Art.Sprite($"shop/{look}-{(!IsChest ? "lid" : isOpen ? "open" : "shut")}");
        // Opening only swaps pictures. What follows readies a chest that is about to drop: the lid
        // of the one before may have flown off, and its light is still on.
        if (isOpen) return;
        lid.Transform.LocalPosition = Vector3.Zero;
        chestEffect.SetActive(false);
        // A first hint at what is in it.
        var given = Chests[Math.Min(chestCount, Chests.Count - 1)];
        // Only masks count towards the hint; without any, the default value of RarityType is used.
        var best = given.newMasksWithId.Select(static m => m.rarity).DefaultIfEmpty().Max();
        halo.Color = Palette.Of(best).WithAlpha(0);
        // Child 0 is the rays picture, so it must stay the first thing built into the Light group.
        chestEffect.Transform.Child(0).GameObject.Get<Image>()!.Color = Color.Lerp(Palette.Of(best), Color.White, 0.5f).WithAlpha(0.45f);
    }

    /// Out of the chest, before it fills the screen.
    void RaiseBand()
    {
        band.Transform.LocalScale = new(1, 0, 1);
        band.Transform.SetPositionY(chestPlace.Position.Y);
    }
}
