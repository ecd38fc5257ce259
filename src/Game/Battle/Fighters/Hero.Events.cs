namespace Trovanites.Game;

partial class Hero
{
    public event Action<Hero>? OnRevived, OnUltimateReady, OnUltimateActivated, OnUltimateChargeUpdated;
    /// A chain was fired while the hero lives.
    public event Action<Hero, OrbChain.Data>? OnOrbTriggered;
    /// A chain was fired, whatever state the hero is in.
    public event Action<Hero, OrbChain.Data>? OnOrbTriggeredOnAllState;
    public event Action<Hero>? OnActionStateUpdated;
    public event Action<Hero, Character?>? OnTargetSwitched;
    public event Action<Hero>? OnMaxChainLengthUpdated;
    /// Longer, by a level that was bought.
    public event Action<Hero>? OnChainGrown;
    /// The swing has reached its hit and the shot is on its way.
    public event Action<Hero, Character>? OnAutoAttackAnimationTriggered;
    public event Action? OnRecalculateStats, OnEquipMask, OnHeroUpgraded;
    /// The hero drew a monster's attack on himself.
    public event Action? OnTaunted;
    /// The look or readiness of his orbs may have changed.
    public event Action? OnOrbStateChanged;
}
