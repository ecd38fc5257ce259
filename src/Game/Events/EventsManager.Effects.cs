namespace Trovanites.Game;

/// A new event shows its picture in the middle of the screen and flies to its place.
partial class EventsManager
{
    const float LandsAfter = 0.5f;

    Image? newEventImage, otherEventImage;

    public void PlayNewEventEffect(Sprite? icon, Vector3 buttonPosition, Action? completeCallback, Action? midCallback) =>
        Fly(newEventImage ??= FlyingPicture(), icon, buttonPosition, completeCallback, midCallback);

    public void PlayOtherEventEffect(Sprite? icon, Vector3 buttonPosition, Action? completeCallback, Action? midCallback) =>
        Fly(otherEventImage ??= FlyingPicture(), icon, buttonPosition, completeCallback, midCallback);

    static Image FlyingPicture() => UIManager.Instance.topLayerUIParent.Place(0, 0, 100, 100);

    static void Fly(Image picture, Sprite? icon, Vector3 place, Action? completeCallback, Action? midCallback)
    {
        picture.Sprite = icon;
        UIManager.PlaySpecialButtonEffect(picture.Transform, place, () =>
        {
            picture.GameObject.SetActive(false);
            completeCallback.Raise();
        }, LandsAfter, midCallback);
    }
}
