namespace Trovanites.Game;

/// A new event shows its picture in the middle of the screen and flies to its place.
partial class EventsManager
{
    const float LandsAfter = 0.5f;

    /// Several may come at once, each with its own picture.
    public static void PlayNewEventEffect(Sprite? icon, Vector3 buttonPosition, Action? completeCallback, Action? midCallback)
    {
        var picture = UIManager.Instance.topLayerUIParent.Place(0, 0, 100, 100);
        picture.Sprite = icon;
        UIManager.PlaySpecialButtonEffect(picture.Transform, buttonPosition, () =>
        {
            picture.GameObject.Destroy();
            completeCallback.Raise();
        }, LandsAfter, midCallback);
    }
}
