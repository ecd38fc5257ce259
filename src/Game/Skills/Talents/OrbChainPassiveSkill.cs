namespace Trovanites.Game;

/// Answers every chain that any hero fires.
public abstract class OrbChainPassiveSkill : HeroPassiveSkill
{
    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        OrbsRailUIView.Instance.OnOrbChainActivated += Rail_OnOrbChainActivated;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OrbsRailUIView.Living?.OnOrbChainActivated -= Rail_OnOrbChainActivated;
    }

    void Rail_OnOrbChainActivated(Hero owner, OrbChain.Data chain)
    {
        if (IsReady) React(chain);
    }

    /// The talent is learned and its hero lives.
    protected abstract void React(OrbChain.Data chain);
}
