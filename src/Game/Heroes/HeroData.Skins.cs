/*
 * Puts together what the hero's figure wears from one costume and one mask. SetCostumeSkin starts
 * a fresh CurrentSkin and then calls SetMaskSkin, which adds the cosmetic mask if one is chosen
 * and the worn mask otherwise. Choices live in `saved`, while the lists of owned looks are filled
 * by the server's records and by the Unlock methods. Each setter raises its event after
 * CurrentSkin is ready.
 */
namespace Trovanites.Game;

/// Costumes, and masks that only change the look. Cosmetic masks count from 1.
partial class HeroData
{
    /// For `SetMaskSkin`: dress anew without another choice.
    public const int KeepCosmeticMask = -2;
    const string CURRENT_SKIN = "CurrentSkin";

    RigData skeletonData => HeroSettings.SkeletonDataAsset;

    /// All that the hero's figure wears.
    public RigSkin? CurrentSkin { get; private set; }
    /// The costume chosen; -1 before any choice.
    public int SkinIndex { get => saved.skinIndex; private set => saved.skinIndex = value; }
    /// -1 for none.
    public int CosmeticMaskIndex { get => saved.maskSkinIndex; private set => saved.maskSkinIndex = value; }
    public List<int> UnlockSkinIndex { get; private set; } = [];
    public List<int> UnlockCosmeticMaskIndex { get; private set; } = [];
    /// Owned and not looked at yet.
    public List<int> SkinNotification => saved.skinNotification;
    public List<int> CosmeticMaskNotification => saved.cosmeticMaskNotification;

    public event Action? OnCostumeChanged, OnMaskSkinChanged;

    public void InitSkin()
    {
        CurrentSkin = new(CURRENT_SKIN);
        CurrentSkin.Add(skeletonData.Skin(HeroSettings.DefaultMaskSkin));
        // A hero without costumes has the mask skin alone.
        if (HeroSettings.HeroCostumeSkins.Length > 0) CurrentSkin.Add(skeletonData.Skin(HeroSettings.DefaultCostumeSkin));
    }

    public RigSkin? FindCostumeSkinByIndex(int skinIndex) =>
        skeletonData.Skin(skinIndex < 0 ? HeroSettings.DefaultCostumeSkin : HeroSettings.HeroCostumeSkins.ElementAtOrDefault(skinIndex));

    /// `index` is a cosmetic mask's, else a mask's id.
    public RigSkin? FindMaskSkinByIndex(long index, bool isCosmetic) =>
        skeletonData.Skin(isCosmetic ? HeroSettings.HeroCosmeticMaskSkins[(int)index - 1] : MasksManager.Instance.GetMaskDataByMaskId(index)?.SkinName);

    /// Costume 0 is everybody's; others must be owned.
    public void SetCostumeSkin(int costumeIndex, bool ignoreSameCostume)
    {
        // Returns for a costume not owned, and for the present one unless `ignoreSameCostume` is
        // true: true means dress again, not skip.
        if (costumeIndex != 0 && !UnlockSkinIndex.Contains(costumeIndex) || costumeIndex == SkinIndex && !ignoreSameCostume) return;
        SkinIndex = costumeIndex;
        // A new skin drops the old costume's parts, but the mask with them, so SetMaskSkin has to
        // follow.
        CurrentSkin = new(CURRENT_SKIN);
        CurrentSkin.Add(FindCostumeSkinByIndex(SkinIndex));
        SetMaskSkin(null, CosmeticMaskIndex);
        OnCostumeChanged.Raise();
    }

    /// -1 shows the worn mask again. `hero` when he fights and may wear another one than recorded.
    public void SetMaskSkin(Hero? hero, int maskIndex)
    {
        if (CurrentSkin == null) InitSkin();
        // -1 and owned masks are recorded. KeepCosmeticMask (-2) or a mask not owned leaves the
        // earlier choice, which is then worn again.
        if (maskIndex == -1 || maskIndex >= 0 && UnlockCosmeticMaskIndex.Contains(maskIndex)) CosmeticMaskIndex = maskIndex;
        // Judged by the recorded choice, not by `maskIndex`. A recorded 0 or one past the array
        // falls through to the worn mask.
        if (CosmeticMaskIndex > 0 && CosmeticMaskIndex <= HeroSettings.HeroCosmeticMaskSkins.Length)
        {
            CurrentSkin!.Add(FindMaskSkinByIndex(CosmeticMaskIndex, true));
            OnMaskSkinChanged.Raise();
            return;
        }
        // A fighting hero's own mask goes before the recorded one.
        CurrentSkin!.Add(hero?.maskData is { } worn ? skeletonData.Skin(worn.SkinName) : FindMaskSkinByIndex(EquippedMaskId, false));
        // Raised only when the cosmetic mask is taken off; redressing with KeepCosmeticMask stays
        // silent here.
        if (maskIndex == -1) OnMaskSkinChanged.Raise();
    }

    /// Null when there is no such cosmetic mask.
    public Sprite? GetMaskSkinSprite(int maskSkinIndex, bool isSmall) =>
        maskSkinIndex > 0 && maskSkinIndex <= HeroSettings.HeroCosmeticMaskSkins.Length ? HeroSettings.MaskSprite(HeroSettings.HeroCosmeticMaskSkins[maskSkinIndex - 1]) : null;

    public void UnlockCostumeSkin(int costumeIndex) => Own(costumeIndex, UnlockSkinIndex, SkinNotification);

    public void UnlockCosmeticMaskSkin(int maskIndex)
    {
        // Negative values are the signs for "none" and "keep", so they can't be owned.
        if (maskIndex >= 0) Own(maskIndex, UnlockCosmeticMaskIndex, CosmeticMaskNotification);
    }

    static void Own(int index, List<int> owned, List<int> unseen)
    {
        // A second unlock changes nothing, so a look already seen isn't marked as new again.
        if (owned.Contains(index)) return;
        owned.Add(index);
        unseen.Add(index);
    }

    /// <summary>
    /// Copied into a new list, so later unlocks don't write into the server's record. Nothing is
    /// marked as unseen.
    /// </summary>
    public void LoadCostumeSkins(HeroesServerSaveData.UnlockedSkin record) => UnlockSkinIndex = [.. record.costumeIndex];

    public void LoadMaskSkins(HeroesServerSaveData.UnlockedMaskSkin? record)
    {
        // Without a record the present list stays.
        if (record != null) UnlockCosmeticMaskIndex = [.. record.maskIndex];
    }

    public string CostumeSkinName(int costumeIndex) => HeroSettings.GetCostumeSkinName(costumeIndex);
    public string CosmeticMaskSkinName(int maskSkinIndex) => HeroSettings.GetCosmeticMaskSkinName(maskSkinIndex);
}
