namespace Trovanites.Game;

/// Stays with his hero until the ultimate ends, and strikes a pose at each of his chains.
public abstract class OrbPosePersonaController : PersonaController
{
    protected override void OnStart() => Hero.OnOrbTriggered += Hero_OnOrbTriggered;

    void Hero_OnOrbTriggered(Hero hero, OrbChain.Data chain)
    {
        if (!IsActive || IsBursting || Animation("orb") is not { } pose) return;
        Swell();
        skeletonAnimation!.Set(0, pose, false);
        if (Animation("idle") is { } idle) skeletonAnimation.Queue(0, idle, true);
    }
}
