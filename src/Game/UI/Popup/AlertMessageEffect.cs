namespace Trovanites.Game;

/// One line on a dark strip. A new one takes the place of the last.
public sealed partial class AlertMessageEffect : Component
{
    const float Rise = 50, Stay = 1;

    Image background = null!;
    Text text = null!;
    Vector3 place;

    protected override void OnCreated()
    {
        place = Transform.LocalPosition;
        GameObject.SetActive(false);
    }

    public void Show(string message)
    {
        Tweens.Kill(this);
        GameObject.SetActive(true);
        text.Value = message;
        background.Color = background.Color.WithAlpha(0);
        text.Color = text.Color.WithAlpha(0);
        Transform.LocalPosition = place - new Vector3(0, Rise, 0);
        Tweens.Sequence().Unscaled().Id(this).Append(Transform.LocalMoveTo(place, 0.4f).Ease(Ease.OutQuart)).Insert(0, background.FadeTo(0.3f, 0.2f)).Insert(0, text.FadeTo(1, 0.2f))
            .Insert(0.2f + Stay, background.FadeTo(0, 0.2f)).Insert(0.2f + Stay, text.FadeTo(0, 0.2f)).OnComplete(() => GameObject.SetActive(false));
    }

    public static AlertMessageEffect Build(Transform parent)
    {
        var root = parent.Group("Alert", 0, -300);
        var alert = root.GameObject.Add<AlertMessageEffect>();
        alert.background = root.Picture("white", 0, 0, 1080, 110);
        alert.background.Color = Color.Black;
        alert.text = root.Label("", 0, 0, 40, width: 1000);
        return alert;
    }
}
