namespace Trovanites.Game;


/// The bubble round a fighter that nothing can hurt.
public partial class InvulnerableEffect : Component
{
    public void PlayEffect(float duration) { }
    public void StopEffect() { }
}
