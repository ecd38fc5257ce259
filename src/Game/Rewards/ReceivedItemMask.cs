/*
 * Reveals a mask with its hero's name, its rarity and a glow to match. AssignMaskData has to come
 * before PlayAppearEffect, which then calls ChangeColor and Appear at the times it was given. A
 * legendary mask starts with epic particles and shows its true colour only in ChangeColor; the
 * spinning glow waits for Appear. A tap or a hold ends in Choose, which passes the tile on through
 * OnMaskItemClick.
 */
namespace Trovanites.Game;

/// Shines in the colour of the mask's rarity. A legendary one passes for epic at first.
public sealed class ReceivedItemMask : ReceivedItem
{
    public const float Size = 220;

    public static readonly Template<ReceivedItemMask> Template = new("rewards/mask", Build);

    Image icon = null!;
    Text heroNameText = null!, rarityText = null!;
    SpinRotationEffect spinGlowEffect = null!;
    Image[] spinGlowImages = [];
    GameObject legendaryEffect = null!;

    public MaskData? AssignedMask { get; private set; }

    public event Action<ReceivedItemMask>? OnMaskItemClick;

    /// <summary>
    /// No mask counts as Normal, so an empty tile gets neither the glow nor the legendary effect.
    /// </summary>
    RarityType Rarity => AssignedMask?.Rarity ?? RarityType.Normal;

    public void AssignMaskData(MaskData? mask)
    {
        AssignedMask = mask;
        // Effects go off before the null check, so a tile that has shown a mask doesn't keep
        // shining when it is emptied or filled anew.
        spinGlowEffect.StopEffect();
        legendaryEffect.SetActive(false);
        if (mask == null) return;
        // The mask must belong to a known hero, and its rarity must have a setting.
        var hero = mask.Hero!;
        mask.CalculateRuneBonus(hero.EquippedRuneIds);
        var look = UIManager.GetMaskRaritySetting(mask.Rarity)!;
        icon.Sprite = mask.UiIconSprite;
        heroNameText.Value = hero.Name;
        // Nothing shines behind a common one.
        rarityText.Value = mask.Rarity == RarityType.Normal ? "" : look.textEntry.GetString();
        // Three quarters of the way to white keeps the text readable with a hint of the rarity;
        // the rays below go only a quarter and stay strongly coloured.
        heroNameText.Color = rarityText.Color = Color.Lerp(look.color, Color.White, 0.75f);
        spinGlowEffect.Transform.LocalScale = new(look.glowEffectScale);
        foreach (var rays in spinGlowImages) rays.Color = Color.Lerp(look.color, Color.White, 0.25f);
        // Keeps the surprise: legendary particles look epic until ChangeColor repaints them.
        Paint(mask.Rarity == RarityType.Legendary ? RarityType.Epic : mask.Rarity);
    }

    void Paint(RarityType rarity)
    {
        foreach (var particles in particleEffect.particleSystems) particles.StartColor = rarity == RarityType.Normal ? Color.White : Palette.Of(rarity);
    }

    protected override void Appear()
    {
        base.Appear();
        // The base has raised OnItemAppeared by now, so listeners hear of a common mask too; only
        // the glow is left out.
        if (Rarity == RarityType.Normal) return;
        spinGlowEffect.GameObject.SetActive(true);
        spinGlowEffect.PlayEffect();
    }

    protected override void ChangeColor(float time)
    {
        base.ChangeColor(time);
        // The base calls this for each mask at changeColorTime, but other rarities already have
        // their final colour.
        if (Rarity != RarityType.Legendary) return;
        Paint(RarityType.Legendary);
        legendaryEffect.SetActive(true);
    }

    protected override void Choose() => OnMaskItemClick.Raise(this);

    static ReceivedItemMask Build()
    {
        var tile = Build<ReceivedItemMask>(Size, Size);
        tile.legendaryEffect = tile.Transform.Effect("reward-legendary", 0, 32, true).GameObject;
        // Put first among the children so that it is drawn behind the mask and its texts.
        tile.legendaryEffect.Transform.SetAsFirst();
        var glow = tile.itemObject.Group("Glow", 0, 32);
        tile.spinGlowImages = [glow.Picture("effects/glow", 0, 0, 300, 300), glow.Picture("reveal/rays", 0, 0, 260, 260)];
        tile.spinGlowEffect = glow.GameObject.Add<SpinRotationEffect>();
        (tile.spinGlowEffect.rotateSpeed, tile.spinGlowEffect.duration) = (360, 24);
        tile.icon = tile.itemObject.Place(0, 32, 150, 150);
        tile.heroNameText = tile.itemObject.Label("", 0, -58, TextKind.Label, width: Size - 10);
        tile.rarityText = tile.itemObject.Label("", 0, -94, TextKind.Note, width: Size - 10);
        return tile;
    }
}
