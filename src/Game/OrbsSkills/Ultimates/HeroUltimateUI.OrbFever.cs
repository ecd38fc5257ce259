/*
 * Handles the orb fever button beside the ultimates. Being there and being in view are separate:
 * SetActiveOrbFeverButton switches the object and lets the rail and the strip adjust, while Show
 * and Hide only slide it sideways. One that has slid away therefore still counts as available.
 */
namespace Trovanites.Game;

partial class HeroUltimateUI
{
    public const float ORB_FEVER_BUTTON_DEFAULT_X = 448, ORB_FEVER_BUTTON_HIDE_X = 816.5f;

    AlertImageButton orbFeverButton = null!;

    /// The fever button takes a slot.
    public bool OrbFeverModeAvailable => orbFeverButton.GameObject.ActiveSelf;
    /// Every click on the fever button.
    public event Action? OnOrbTournamentTutorial;

    /// <summary>
    /// Call it once: a second call would raise the event twice for each click.
    /// </summary>
    void LoadOrbFever() => orbFeverButton.OnClick += () => OnOrbTournamentTutorial.Raise();

    public void SetActiveOrbFeverButton(bool active)
    {
        // Comes before the two calls below, so that a layout that asks OrbFeverModeAvailable gets
        // the new answer.
        orbFeverButton.GameObject.SetActive(active);
        OrbsRailUIView.Instance.OrbFeverButtonUpdated();
        MoveToTarget();
    }

    public void ToggleOrbFeverButton(bool isEnable) => orbFeverButton.IsEnabled = isEnable;
    public void ShowOrbFeverButton() => SlideOrbFeverButton(ORB_FEVER_BUTTON_DEFAULT_X);
    public void HideOrbFeverButton() => SlideOrbFeverButton(ORB_FEVER_BUTTON_HIDE_X);

    void SlideOrbFeverButton(float x)
    {
        // Ends a slide still under way, so that two tweens don't pull at the same x. The new one
        // is unscaled and runs even while game time stands still.
        Tweens.Finish(orbFeverButton.Transform);
        orbFeverButton.Transform.LocalMoveXTo(x, SlideTime).Unscaled();
    }
}
