/*
 * Holds a run of orbs in rail order and lets it fire once. Init sets owner and callback, AddOrb
 * and MergeFrom fill the chain, Activate marks it as fired and passes it to the callback, and
 * Clear empties it for its next use. Owners change through SetOwner alone, which moves the event
 * subscription along. AddOrb also points the orb back at its chain through OwnerChain.
 */
namespace Trovanites.Game;

/// Neighbouring orbs of one owner, which fire together.
public sealed partial class OrbChain : Component
{
    public const int MAX_POSSIBLE_CHAIN = 5;
    public static readonly int[] BURST_CHARGE = [1, 3, 5, 8, 12];

    readonly List<Orb> containedOrbs = new(MAX_POSSIBLE_CHAIN);
    Action<OrbChain>? activationCallback;
    float orbDamageMultiplierSpecial = 1, extraGoldPercent;

    /// Rail slot of the first orb.
    public int ChainStartIndex;
    /// None: the chain of a boost orb.
    public IOrbOwner? Owner { get; private set; }
    /// The chain has fired.
    public bool OrbSkillActivated { get; private set; }
    /// The one that was tapped.
    public Orb? ActivatedOrb { get; private set; }

    /// Front first.
    public IReadOnlyList<Orb> Orbs => containedOrbs;
    public int ChainLength => containedOrbs.Count;
    public int ChainPower => ChainLength;
    /// <summary>
    /// False without an owner, which is why the merge checks may use Owner! after it.
    /// </summary>
    public bool CanOwnerChain => Owner is { CanChain: true };
    public bool CanActivate => !OrbSkillActivated && Owner is null or { CanActivateOrb: true };

    public void Init(IOrbOwner? owner, Action<OrbChain>? activationCallback)
    {
        this.activationCallback = activationCallback;
        SetOwner(owner);
    }

    /// <summary>
    /// Extra damage and gold fall back to 1 and 0 here, so set them after Init or ChangeOwner.
    /// </summary>
    void SetOwner(IOrbOwner? owner)
    {
        // Leaving the old owner first keeps a reused chain from hearing it, and the same owner
        // from being subscribed to twice.
        if (Owner != null) Owner.OnOrbStateChanged -= Owner_OnOrbStateChanged;
        Owner = owner;
        (orbDamageMultiplierSpecial, extraGoldPercent) = (1, 0);
        if (owner != null) owner.OnOrbStateChanged += Owner_OnOrbStateChanged;
        UpdateImages();
    }

    public void ChangeOwner(IOrbOwner? newOwner)
    {
        SetOwner(newOwner);
        // Orbs without an owner, such as boosts, stay as they are.
        foreach (var orb in containedOrbs) if (orb.Owner != null && orb.Owner != newOwner) orb.ChangeOwner(newOwner);
    }

    public void Activate(Orb activatedOrb)
    {
        if (!CanActivate) return;
        // Set before the callback: a second tap then fails CanActivate, and FireChain finds the
        // tapped orb in ActivatedOrb.
        OrbSkillActivated = true;
        ActivatedOrb = activatedOrb;
        activationCallback?.Invoke(this);
    }

    public void AddOrb(Orb orb)
    {
        containedOrbs.Add(orb);
        orb.OwnerChain = this;
        // A first orb makes no link, so there is nothing to celebrate yet.
        if (ChainLength > 1 && CanOwnerChain) Celebrate();
        foreach (var contained in containedOrbs) contained.UpdateOrbInfoText();
    }

    public void RemoveOrb(Orb orb)
    {
        containedOrbs.Remove(orb);
        orb.OwnerChain = null;
    }

    /// Whether an arriving orb may join.
    public bool CheckCanMerge(Orb orb) =>
        !OrbSkillActivated && CanOwnerChain && orb.OwnerChain != this && orb.Owner == Owner && ChainLength < Owner!.MaxChainLength;

    /// Whether orbs of the chain behind may join.
    public bool CheckCanMerge(OrbChain orbChain) =>
        !OrbSkillActivated && !orbChain.OrbSkillActivated && CanOwnerChain && orbChain != this && orbChain.Owner == Owner && ChainLength < Owner!.MaxChainLength;

    /// Takes as many as fit.
    public void MergeFrom(OrbChain anotherOrbChain)
    {
        // With a limit of 4, two orbs here and three behind, two move over; the chain behind keeps
        // one and starts two slots later.
        int count = Math.Min(anotherOrbChain.ChainLength, Owner!.MaxChainLength - ChainLength);
        if (count <= 0) return;
        for (int i = 0; i < count; i++) AddOrb(anotherOrbChain.containedOrbs[i]);
        // Not through RemoveOrb, which would clear the OwnerChain that AddOrb has just pointed at
        // this chain.
        anotherOrbChain.containedOrbs.RemoveRange(0, count);
        anotherOrbChain.ChainStartIndex += count;
    }

    /// Ready for the pool. Answers the orbs it held.
    public List<Orb> Clear(bool removeAllChain)
    {
        GameObject.SetActive(false);
        SetOwner(null);
        activationCallback = null;
        ActivatedOrb = null;
        OrbSkillActivated = false;
        // Copied before the list is emptied, so that the caller still gets the orbs.
        List<Orb> held = [.. containedOrbs];
        if (removeAllChain) foreach (var orb in held) orb.OwnerChain = null;
        containedOrbs.Clear();
        HideLinks();
        EndLight();
        return held;
    }

    /// One that has fired keeps its own.
    public void SetAllAlreadyTapped(bool on)
    {
        if (OrbSkillActivated) return;
        foreach (var orb in containedOrbs) orb.AlreadyTapped = on;
    }

    public void SetExtraOrbDamageMultiplier(float num, Color? ringColor = null)
    {
        orbDamageMultiplierSpecial = num;
        ShowRings(ringColor);
    }

    public void SetExtraOrbGold(float goldPercent, Color? ringColor = null)
    {
        extraGoldPercent = goldPercent;
        ShowRings(ringColor);
    }

    void ShowRings(Color? ringColor)
    {
        // Without a colour the rings stay as they are, though the new factor already counts.
        if (ringColor is not { } color) return;
        foreach (var orb in containedOrbs) orb.SetAutoClickRingEffect(color, true);
    }

    public void ResetChainOrbsRingEffect()
    {
        foreach (var orb in containedOrbs) orb.ResetAutoClickRingEffect(0.1f);
    }

    void Owner_OnOrbStateChanged() => UpdateImages();
}
