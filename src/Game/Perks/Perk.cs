namespace Trovanites.Game;

/// A charm. Each use takes a charge from the stock, or is bought for gems.
public abstract class Perk : Component
{
    public enum PerkEffectType { Instant, Buff }

    protected internal PerkSettings Settings { get; internal set; } = null!;

    public int Index => Settings.Index;
    public PerkType GetPerkType => Settings.PerkType;
    public int UnlockStage => Settings.UnlockStage;
    public virtual string Name => Content.Milestones.First(m => m.PerkType == GetPerkType).ObtainedName;
    public virtual string Description => TextOf("DESC");
    /// Where it lies among rewards.
    public virtual string SpecialDescription => Description;
    public virtual Sprite? IconSprite => Art.Sprite("charms/" + GetPerkType.ToString().ToLowerInvariant());
    public virtual AudioItem ActivateAudio => AudioItem.SFX_CHARM_LONG;
    public long Cost => Settings.CostWith(PerksManager.Instance.Empress.IsActive);
    /// In seconds.
    public virtual double DurationRemaining => 0;
    public virtual PerkEffectType EffectType => PerkEffectType.Instant;
    /// Its place in the battle, if it stays there while it acts.
    public virtual PerkInGame? InGamePerk => null;

    public bool IsLock { get; private set; } = true;
    /// One that was won before its stage can be used all the same.
    public bool IsOutOfReach => IsLock && !IsActive && InventoryCount == 0;
    public int InventoryCount { get; private set; }
    /// Charges whose show hasn't ended. Until they act, the save still counts them.
    internal int Underway { get; set; }

    public virtual bool IsActive
    {
        get;
        protected set
        {
            if (field == value) return;
            field = value;
            OnActiveStateChanged.Raise();
        }
    }

    public event Action? OnActiveStateChanged, OnUnlock, OnInventoryCountChanged;

    protected string TextOf(string entry) => Language.Get($"{GetPerkType.ToString().ToUpperInvariant()}_{entry}", "perk");

    public virtual void Init() { }

    /// False when it couldn't begin.
    public virtual bool Activate()
    {
        InGamePerk?.AssignPerk(this);
        InGamePerk?.GameObject.SetActive(true);
        return true;
    }

    public virtual bool Deactivate()
    {
        if (InGamePerk is not { GameObject.ActiveSelf: true } icon) return true;
        icon.StopEffect();
        icon.DeactivateAnimation();
        icon.AssignPerk(null);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_CHARM_END);
        return true;
    }

    public virtual void Unlock()
    {
        if (!IsLock) return;
        IsLock = false;
        OnUnlock.Raise();
    }

    public virtual void AddInventoryCount(int num)
    {
        InventoryCount += num;
        OnInventoryCountChanged.Raise();
    }

    /// What it will do may depend on how far the player has come.
    public virtual void Recalculate() { }

    internal virtual PerksManager.PerksLocalSaveData.Perk GetSaveData() => new() { isLock = IsLock, inventory = InventoryCount + Underway };
    internal virtual void LoadSaveData(PerksManager.PerksLocalSaveData.Perk saved) => (IsLock, InventoryCount) = (saved.isLock, Math.Max(0, saved.inventory));
}
