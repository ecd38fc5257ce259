namespace Trovanites.Game;

/// The player's dust, seen while masks become dust and until the last piece has arrived.
public sealed class DustBox : Component
{
    const float StayTime = 0.6f, FadeTime = 0.3f;

    Text amount = null!;
    CanvasGroup group = null!;
    bool isKept;

    /// Where pieces fly.
    public Vector3 IconPosition => Util.ConvertIconPosInTextToWorldPos(amount, true);

    /// `isKept`: until it is told to leave, since more masks may follow.
    public void Show(bool isKept = false)
    {
        this.isKept = isKept;
        Tweens.Kill(this);
        group.Alpha = 1;
        GameObject.SetActive(true);
    }

    /// At once, unless dust is on its way.
    public void Leave()
    {
        isKept = false;
        if (CurrencyManager.Instance.DustOnItsWay == 0) Fade();
    }

    void Fade()
    {
        if (!isKept) group.FadeTo(0, FadeTime).Delay(StayTime).Unscaled().Id(this).OnComplete(() => GameObject.SetActive(false));
    }

    /// Dust also arrives while another tab is looked at.
    protected override void OnCreated() => CurrencyManager.Instance.OnMaskDustEffectDone += Fade;

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        CurrencyManager.Living?.OnMaskDustEffectDone -= Fade;
    }

    public static DustBox Build(Transform parent, float x, float y)
    {
        var ground = parent.Picture("kit/pill", x, y, 260, 66);
        var box = ground.GameObject.Add<DustBox>();
        box.group = ground.GameObject.Add<CanvasGroup>();
        box.amount = ground.Transform.Amount(Util.SpriteType.MaskDust, "", 0, 1, align: TextAlign.Center, width: 230);
        Balance.Keep(box.amount, Util.SpriteType.MaskDust);
        return box.Hidden();
    }
}
