namespace Trovanites.Game;

/// One hero's progress in one set of masks. A full set pays its bonus for good.
public partial class MaskSetBonus(MaskSetBonusStatSettings settings)
{
    public readonly MaskSetBonusStatSettings maskSetSettings = settings;
    /// Looks or elements, each once, in the order in which they came.
    public List<int> collection { get; private set; } = [];
    public readonly StatModifier mainStat = new(settings.StatType, settings.StatAmount);
    public readonly StatModifier? selfStat = settings.SelfStatAmount > 0 ? new(settings.StatType, settings.SelfStatAmount) : null;

    public bool HasNotification { get; private set; }
    /// Just completed.
    public bool IsNew { get; private set; }
    public bool HasBuff => collection.Count == maskSetSettings.CollectionAmount;

    public bool UpdateCollection(Element element, Hero? hero) => UpdateCollection((int)element, hero);

    /// False when nothing new came in. `hero` when he fights in the team.
    public bool UpdateCollection(int skinIndex, Hero? hero)
    {
        if (HasBuff || collection.Contains(skinIndex)) return false;
        collection.Add(skinIndex);
        if (!HasBuff) return true;
        if (hero != null) hero.AddMaskSetStats(mainStat, selfStat);
        else HeroesManager.Instance.AddTeamMaskSetStats(mainStat);
        IsNew = HasNotification = true;
        return true;
    }

    public void ToggleNotification(bool on) => HasNotification = on;
    public void ToggleIsNew(bool on) => IsNew = on;
    public void LoadData(List<int>? loaded) => collection = loaded ?? collection;

    int Number => (int)maskSetSettings.MaskSetBonusType % 10;

    /// The look that a crafted mask gets: one that is missing, as far as there is one.
    public int GetUnlockSkinIndex() => Number is >= 1 and <= 5 ? Number - 1 : Missing(HeroSettings.HeroMaskSkins.Length);

    public int GetUnlockElement() => Number switch
    {
        0 => (int)RandomEx.EnumChoice<Element>(),
        <= 5 => Missing(Enum.GetValues<Element>().Length),
        6 => (int)Element.Neutral,
        7 => (int)Element.Fire,
        8 => (int)Element.Ice,
        _ => (int)Element.Electric,
    };

    int Missing(int count)
    {
        int[] missing = [.. Enumerable.Range(0, count).Except(collection)];
        return RandomEx.Choice<int>(missing.Length > 0 ? missing : collection);
    }
}
