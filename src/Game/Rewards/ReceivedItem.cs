namespace Trovanites.Game;

/// Reveals one thing that the player has just got. Its screen fills it, places it and starts it when its turn comes.
public class ReceivedItem : ImageButton
{
    const float Growth = 0.15f;

    protected RectTransform itemObject = null!;
    protected ParticleSubEffect particleEffect = null!;

    public event Action? OnItemAppeared, OnHoldRelease;
    public event Action<float>? OnChangeColor;

    /// Where holding is on, the press alone shows what it tells.
    public override float HoldTime => 0;

    protected override void OnStart()
    {
        base.OnStart();
        OnClick += Choose;
        OnHold += ReceivedItem_OnHold;
    }

    void ReceivedItem_OnHold(bool isHolding)
    {
        if (isHolding) Choose();
        else OnHoldRelease.Raise();
    }

    /// The player wants to know more.
    protected virtual void Choose() { }
    protected virtual void Appear() => OnItemAppeared.Raise();
    protected virtual void ChangeColor(float time) => OnChangeColor.Raise(time);

    /// All times are seconds from now.
    public void PlayAppearEffect(float timeToStopEffect, float timeToShowItem, float changeColorTime, AudioItem audioItem, AudioItem changeColorAudioItem = AudioItem.NONE)
    {
        Tweens.Kill(this);
        GameObject.SetActive(true);
        particleEffect.Play();
        itemObject.LocalScale = Vector3.Zero;
        itemObject.GameObject.SetActive(true);
        AudioManager.Instance.PlayAudio(audioItem);
        Tweens.Sequence().Unscaled().Id(this).CallAt(timeToStopEffect, particleEffect.Stop).CallAt(changeColorTime, () =>
        {
            ChangeColor(changeColorTime);
            AudioManager.Instance.PlayAudio(changeColorAudioItem);
        }).CallAt(timeToShowItem, Appear).Insert(timeToShowItem, itemObject.ScaleTo(1, Growth));
    }

    /// A cell that can be tapped, with a burst in its middle and a group for what appears on it.
    protected static T Build<T>(float width, float height) where T : ReceivedItem, new()
    {
        var cell = GameObject.Rect(typeof(T).Name).Add<Image>();
        cell.Rectangle.SetSize(width, height);
        (cell.Color, cell.TakesInput) = (Color.Clear, true);
        var item = cell.GameObject.Add<T>();
        item.enablePressEffect = true;
        item.particleEffect = cell.Transform.Group("Burst").GameObject.Add<ParticleSubEffect>();
        item.particleEffect.particleSystems = [item.particleEffect.Transform.Effect("reward-gather"), item.particleEffect.Transform.Effect("reward-light")];
        item.itemObject = cell.Transform.Group("Item");
        return item.Hidden();
    }
}
