namespace Trovanites.Game;

/// An offer in the HUD's left column.
public abstract class OfferButton : EdgeButton
{
    public const float Home = -465;

    Image icon = null!;

    /// Flies from the middle of the screen to the button when the offer is new.
    public Sprite? PromoSprite { get => icon.Sprite; protected set => icon.Sprite = value; }
    protected override float ShownX => Home;
    protected override float HalfX => Home - 74.8f;
    protected override float HiddenX => Home - 150;

    public void ToggleNotification(bool showNotification) => notification.Toggle(showNotification);

    /// Wholly out, at once.
    public override void Return()
    {
        base.Return();
        PlaceAt(ShownX);
    }

    /// It stays out while its offer is open.
    protected void KeepOutFor(PopUp offer)
    {
        offer.onCloseCallback += SetButtonTimer;
        StopTimer();
        ShowButton(false);
    }

    /// Hidden until the HUD shows it.
    protected static T Build<T>(Transform parent, string? picture) where T : OfferButton, new()
    {
        var button = Round<T>(parent, Home);
        button.icon = button.Transform.Place(0, 2, Size * 0.88f, Size * 0.88f);
        if (picture != null) button.PromoSprite = Art.Sprite(picture);
        button.notification = button.Transform.BobbingBadge(BadgeAside, BadgeAside, out _);
        return button.Hidden();
    }
}
