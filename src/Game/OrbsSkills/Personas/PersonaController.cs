namespace Trovanites.Game;


/// The hero's spirit animal.
public partial class PersonaController : Component
{
    public void SetAnimationStateTimeScale(float timeScale) { }
}
