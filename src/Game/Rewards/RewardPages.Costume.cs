/*
 * Builds and plays the page on which a hero wears a new costume, a new mask or both. `AddCostume`
 * makes the parts once and leaves them hidden; `CreateHeroCostume` clears the previous page, fills
 * the texts, dresses the figure through `SetSkeletonGraphic` and starts the tweens. The parts are
 * reused, so whatever a tween changes is set back before it plays.
 */
namespace Trovanites.Game;

/// A hero comes in what he has just got.
partial class RewardPages<T>
{
    const float HeroY = -330, HeroSize = 1.9f;

    RectTransform heroCostumeContentRect = null!, costumeNameObj = null!;
    Rig heroGraphic = null!;
    HeroStage heroStage = null!;
    Text costumeNameText = null!, costumeDescText = null!;

    void AddCostume(Transform main)
    {
        heroCostumeContentRect = main.Group("Costume");
        heroStage = HeroStage.Build(heroCostumeContentRect);
        heroStage.Transform.LocalPosition = new(0, HeroY, 0);
        heroGraphic = heroCostumeContentRect.Figure(0, HeroY, HeroSize);
        costumeNameObj = heroCostumeContentRect.Group("Name", 0, 560);
        costumeNameText = costumeNameObj.Label("", 0, 0, 90, Palette.Gold, width: 1000);
        costumeDescText = heroCostumeContentRect.Label("", 0, 460, TextKind.Name, width: 1000);
        heroCostumeContentRect.GameObject.SetActive(false);
    }

    /// A costume, a festive mask, or both together.
    void CreateHeroCostume(SkinReturnData? costume, MaskSkinReturnData? mask, Action then)
    {
        ClearPage();
        // At least one of the two must be given. With both, the costume decides the hero.
        var hero = HeroesManager.Instance.GetHeroDataByHeroId(costume?.heroId ?? mask!.heroId)!;
        // Only the first index of each is shown. Without a costume the hero keeps his current one;
        // a mask index of 0 stands for no new mask and makes `SetSkeletonGraphic` fall back to the
        // equipped one.
        int index = costume?.costumeIndex[0] ?? hero.SkinIndex, maskIndex = mask?.maskIndex[0] ?? 0;
        (costumeNameText.Value, costumeDescText.Value) = (costume, mask) switch
        {
            (_, null) => (hero.CostumeSkinName(index), Language.Format("UI_HERO_COSTUME", "game", hero.Name)),
            (null, _) => (hero.CosmeticMaskSkinName(maskIndex), Language.Format("UI_HERO_MASK_SKIN", "game", hero.Name)),
            _ => (hero.HeroSettings.GetSkinSetName(maskIndex, index), $"{hero.CostumeSkinName(index)} + {hero.CosmeticMaskSkinName(maskIndex)}"),
        };
        heroCostumeContentRect.GameObject.SetActive(true);
        giver?.SetActive(false);
        // Halfway between ink and the hero's colour; `ClearPage` turns the band white again for
        // the next page.
        band.ColorTo(Color.Lerp(Palette.Ink, hero.HeroSettings.LinkColor, 0.5f), 0.3f).Unscaled().Id(this);
        heroStage.Prepare(hero.HeroSettings);
        heroStage.Transform.LocalPosition = new(0, HeroY, 0);
        heroStage.Open();
        SetSkeletonGraphic(hero, index, maskIndex);
        costumeNameObj.LocalScale = Vector3.Zero;
        costumeDescText.SetAlpha(0);
        EffectManager.Instance.CreateNewHeroSkinEffect(heroGraphic.Transform.Position)?.Transform.SetParent(heroCostumeContentRect);
        AudioManager.Instance.PlayAudio(AudioItem.UI_UNLOCK_COSMETIC);
        // `then` runs after 0.5 + 0.2 + 0.2 + 0.2 + 1 = 2.1 seconds, unscaled, so a paused game
        // doesn't hold it up.
        Tweens.Sequence().Unscaled().Id(this).Interval(0.5f).Append(costumeNameObj.ScaleTo(1, 0.2f))
            .Interval(0.2f).Append(costumeDescText.FadeTo(1, 0.2f)).Interval(UntilButton).OnComplete(then);
    }

    void SetSkeletonGraphic(HeroData hero, int costumeIndex, int maskSkinIndex)
    {
        heroGraphic.Data = hero.HeroSettings.SkeletonDataAsset;
        // The entrance plays once and idling is queued behind it on the same track. If either
        // animation is missing, neither is set.
        if (hero.HeroSettings is { DropAnimationAsset: { } drop, IdleAnimationAsset: { } idle })
        {
            heroGraphic.Set(0, drop, false);
            heroGraphic.Queue(0, idle, true);
        }
        // Costume and mask are separate skins, merged here into one because the figure wears a
        // single skin.
        var skin = new RigSkin("TempSkin");
        skin.Add(hero.FindCostumeSkinByIndex(costumeIndex));
        skin.Add(hero.FindMaskSkinByIndex(maskSkinIndex > 0 ? maskSkinIndex : hero.EquippedMaskId, maskSkinIndex > 0));
        heroGraphic.Skin = skin;
        // Slots keep the attachments of the former skin until they are reset.
        heroGraphic.ResetSlots();
    }
}
