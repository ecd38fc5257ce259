namespace Trovanites.Game;

partial class HeroData
{
    /// 0 for none.
    public long EquippedMaskId { get => saved.maskId; private set => saved.maskId = value; }
    /// By slot; 0 for an empty one.
    public long[] EquippedRuneIds => saved.runeIds;

    /// With the old id and the new one.
    public event Action<long, long>? OnMaskEquipped, OnRuneEquipped;
    public event Action<long>? OnRuneUnequipped;
    /// A worn rune's stat went from one amount to another.
    public event Action<StatModifier.Type, float, float>? OnRuneUpdated;

    public void EquipMask(long maskId)
    {
        long old = EquippedMaskId;
        EquippedMaskId = Math.Max(0, maskId);
        if (CosmeticMaskIndex < 0) SetMaskSkin(null, KeepCosmeticMask);
        OnMaskEquipped.Raise(old, EquippedMaskId);
    }

    /// Takes the rune from whoever wears it. Without such a rune the slot becomes empty.
    public void EquipRune(int index, long runeId)
    {
        if (!EquippedRuneIds.HasIndex(index)) return;
        if (RunesManager.Instance.GetRuneDataById(runeId) is not { } rune) { UnequipRune(index); return; }
        long old = EquippedRuneIds[index];
        rune.EquippedHero?.UnequipRune(runeId);
        if (EquippedRuneIds[index] > 0) UnequipRune(index);
        EquippedRuneIds[index] = runeId;
        rune.EquippedHero = this;
        UpdateAllMaskBaseStat();
        OnRuneEquipped.Raise(old, runeId);
    }

    public void UnequipRune(long runeId) => UnequipRune(Array.IndexOf(EquippedRuneIds, runeId));

    public void UnequipRune(int index)
    {
        if (!EquippedRuneIds.HasIndex(index)) return;
        long old = EquippedRuneIds[index];
        RunesManager.Instance.GetRuneDataById(old)?.EquippedHero = null;
        EquippedRuneIds[index] = 0;
        UpdateAllMaskBaseStat();
        OnRuneUnequipped.Raise(old);
    }

    /// Masks count the colours of the runes.
    public void UpdateAllMaskBaseStat()
    {
        foreach (var mask in MasksManager.Instance.GetFilteredMaskDataList(HeroSettings.HeroId)) mask.CalculateRuneBonus(EquippedRuneIds);
    }

    public void UpdateRune(StatModifier.Type type, float oldAmount, float newAmount) => OnRuneUpdated.Raise(type, oldAmount, newAmount);
}
