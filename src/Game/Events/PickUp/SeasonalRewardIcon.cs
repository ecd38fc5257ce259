/*
 * Draws a reward: a chest as body and lid, anything else as one picture. Build makes the parts and
 * Assign fills them. Assign sets scale, stars and lid each time, so the same icon can be given one
 * reward after another, as the info bubble does.
 */
namespace Trovanites.Game;

/// What a reward of the season's tree looks like.
public sealed class SeasonalRewardIcon : Component
{
    const float SkinSize = 1.25f;

    Image icon = null!, lid = null!;
    ParticleSystem starEffect = null!;

    public void Assign(PickUpShopRewardData reward)
    {
        bool isSkin = reward.Kind == ItemType.MaskSkin;
        // Scales the whole icon, so a skin on a tree button of 92 appears at 115.
        icon.Transform.LocalScale = new(isSkin ? SkinSize : 1);
        starEffect.GameObject.SetActive(isSkin);
        lid.GameObject.SetActive(reward.IsChest);
        if (reward.IsChest)
        {
            string chest = "shop/chest-" + ItemPictures.Chests[reward.ChestIndex];
            (icon.Sprite, lid.Sprite) = (Art.Sprite(chest + "-body"), Art.Sprite(chest + "-shut"));
        }
        else icon.Sprite = SkinOf(reward) ?? (reward.Kind == ItemType.Masks ? Art.Sprite("icons/new-mask") : ItemPictures.Of(reward.Kind));
    }

    /// <summary>
    /// Null for a reward that isn't a skin or whose hero isn't found; Assign then falls back to the
    /// picture of its kind.
    /// </summary>
    static Sprite? SkinOf(PickUpShopRewardData reward) =>
        reward.Items[0].SkinData is { HeroId: { } heroId, MaskIndex: { } mask } ? HeroesManager.Instance.GetHeroDataByHeroId(heroId)?.GetMaskSkinSprite(mask, false) : null;

    /// <summary>
    /// Both pictures get the same alpha, so that a chest fades as one. The stars are left as they
    /// are.
    /// </summary>
    public void SetIconAlpha(float alpha) => icon.Color = lid.Color = Color.White.WithAlpha(alpha);

    public static SeasonalRewardIcon Build(Transform parent, float x, float y, float size)
    {
        var place = parent.Group("Reward", x, y).GameObject.Add<SeasonalRewardIcon>();
        (place.lid, place.icon) = (place.Transform.Place(0, 0, size, size), place.Transform.Place(0, 0, size, size));
        // Starts by itself when shown, which is why Assign only has to switch the object on or
        // off.
        place.starEffect = place.Transform.Effect("season-stars", 0, 0, playsWhenShown: true);
        return place;
    }
}
