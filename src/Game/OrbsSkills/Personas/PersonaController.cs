namespace Trovanites.Game;

/// The hero's spirit animal.
public partial class PersonaController : Component
{
    /// From an entrance until he is told to leave.
    public bool IsActive { get; set; }

    public virtual void Activate() => IsActive = true;
    public virtual void Deactivate() => IsActive = false;
    /// For a team burst.
    public virtual void ActivateSpecial() => IsActive = true;
    public virtual void ActivateBeam() { }
    public virtual void DeactivateBeam() => IsActive = false;
    public virtual void SetAnimationStateTimeScale(float timeScale) { }
    public virtual void SetSortingLayer(SortingLayer sortingLayer) { }
    public virtual void PlayAppearAnimation() { }
    public virtual void PlayDisappearAnimation() { }
    public virtual void PlayRiseAnimation() { }
    public virtual void PlayVanishAnimation() { }
}
