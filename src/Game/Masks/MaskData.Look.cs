namespace Trovanites.Game;

partial class MaskData
{
    HeroSettings Settings => Content.Hero(HeroId);
    bool IsLegendary => Rarity == RarityType.Legendary;
    /// The first look stands in for one that doesn't exist.
    int Look => SkinIndex >= 0 && SkinIndex < HeroSettings.HeroMaskSkins.Length ? SkinIndex : 0;

    public string MaskName => Settings.GetMaskName(Look, false, IsLegendary);
    /// On the hero's figure.
    public string SkinName => (IsLegendary ? HeroSettings.HeroLegendMaskSkins : HeroSettings.HeroMaskSkins)[Look];
    public Sprite? UiIconSprite => Settings.MaskSprite(SkinName);
    public Sprite? SmallUiIconSprite => UiIconSprite;
    public string BaseStatDisplayAmount => NumberUtils.ToMaskDisplayString(GetBaseStat().Amount);
}
