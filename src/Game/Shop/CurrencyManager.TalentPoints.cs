/*
 * Shows talent points that scatter from a spawn point into a rectangle, rest there briefly and fly
 * to the hero's icon. The drops come from a pool and go back to it on landing.
 */
namespace Trovanites.Game;

partial class CurrencyManager
{
    GameObjectPool<ItemDropInGame>? talentPoints;

    /// One of the talent points has landed.
    public event Action? OnHeroTalentPointEffectDone;

    /// Only shows: the hero has his points already.
    public void CreateHeroTalentPointExplosion(int totalAmount, int maxNumberOfTPToDrop, Vector3 spawnPosition, Vector3 dropPositionOrigin, float width, float height,
        Vector3 heroTalentPointIconPos, bool unscaledTime)
    {
        // Made at the first call with that call's maximum; later calls reuse this pool whatever
        // maximum they pass.
        talentPoints ??= new(ItemDropInGame.Template("talent-point", "icons/talent", true), maxNumberOfTPToDrop, uiPickUps);
        // 12 points with a maximum of 5 make 5 drops, and OnHeroTalentPointEffectDone is raised 5
        // times, once per drop and not per point.
        for (int i = Math.Min(totalAmount, maxNumberOfTPToDrop); i > 0; i--)
        {
            var drop = talentPoints.GetObject();
            drop.Transform.Position = spawnPosition;
            drop.Transform.LocalScale = new(0.6f);
            drop.ShadowSetActive(false);
            drop.GameObject.SetActive(true);
            Tweens.Sequence().Unscaled(unscaledTime).Id(drop).Append(drop.Transform.MoveTo(GetRandomRectanglePosition(dropPositionOrigin, width, height), HopTime + EffectRandom.Range(0, 0.3f)))
                .Interval(EffectRandom.Range(0.2f, 0.5f)).Append(drop.Transform.MoveTo(heroTalentPointIconPos, 0.3f).Ease(Ease.InQuad)).OnComplete(() =>
                {
                    drop.GameObject.SetActive(false);
                    talentPoints.ReturnObject(drop);
                    OnHeroTalentPointEffectDone.Raise();
                });
        }
    }
}
