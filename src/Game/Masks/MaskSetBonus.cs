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

    /// 0 for all looks, 1 to 5 for one look, then one for each element.
    int Number => (int)maskSetSettings.MaskSetBonusType % 10;
    /// Collects one look in all elements; others collect all looks.
    public bool IsOfLook => Number is >= 1 and <= 5;
    /// Null unless the set is an element's.
    public Element? OfElement => Number switch { 6 => Element.Neutral, 7 => Element.Fire, 8 => Element.Ice, 9 => Element.Electric, _ => null };

    /// The look that a crafted mask gets: one that is missing, as far as there is one.
    public int GetUnlockSkinIndex() => IsOfLook ? Number - 1 : Missing(HeroSettings.HeroMaskSkins.Length);

    public int GetUnlockElement() => (int)(OfElement ?? (IsOfLook ? (Element)Missing(Enum.GetValues<Element>().Length) : RandomEx.EnumChoice<Element>()));

    int Missing(int count)
    {
        int[] missing = [.. Enumerable.Range(0, count).Except(collection)];
        return RandomEx.Choice<int>(missing.Length > 0 ? missing : collection);
    }
}
