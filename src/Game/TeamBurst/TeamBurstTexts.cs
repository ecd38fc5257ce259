namespace Trovanites.Game;

/// A team burst in numbers: its damage counts up, a banner names the waves it passed.
public sealed partial class TeamBurstTexts : Component
{
    const float Smallest = 20, Largest = 140, PunchSize = 1.1f, PunchTime = 0.25f, LineLength = 2000, LineWidth = 70, BeyondCorners = 1.6f;

    Text teamBurstDmgText = null!, teamBurstWaveText = null!, teamBurstWaveNumText = null!;
    RectTransform teamBurstWaveBg = null!;
    Image teamBurstGlowCover = null!;
    ParticleSystem teamBurstGlow = null!;
    Image[] teamBurstRainbowLines = [], teamBurstWaveFrames = [];

    public void PlayDamage(BigFloat dmg, float speed)
    {
        var label = teamBurstDmgText;
        var place = label.Transform;
        Tweens.Kill(label);
        Tweens.Kill(place);
        (label.Value, label.Size, place.LocalScale) = ("0", Smallest, Vector3.One);
        label.GameObject.SetActive(true);
        Tweens.Value(BigFloatTweenPlugin.Instance, static () => BigFloat.ZERO, v => label.Value = NumberUtils.ToWholeDisplayString(v), dmg, speed).Id(label);
        Tweens.Sequence().Append(place.PunchScale(new(PunchSize), PunchTime)).Interval(PunchTime).Loops(4).Unscaled().Id(place);
        label.FontSizeTo(Largest, speed).Ease(Ease.InSine).Unscaled().OnComplete(() =>
        {
            Tweens.Complete(place);
            Tweens.Sequence().Append(place.PunchScale(new(PunchSize), PunchTime)).Append(place.ScaleTo(0, 0.5f).Ease(Ease.InCubic).Delay(0.2f)).Unscaled().Id(place)
                .OnComplete(() => label.GameObject.SetActive(false));
        });
    }

    public void PlayWaves(int waves)
    {
        Tweens.Complete(teamBurstWaveBg);
        teamBurstWaveBg.LocalScale = Vector3.Zero;
        teamBurstGlowCover.SetAlpha(1);
        foreach (var line in teamBurstRainbowLines) { line.Rectangle.SizeDelta = new(LineWidth, 0); line.SetAlpha(1); }
        foreach (var text in (ReadOnlySpan<Text>)[teamBurstWaveText, teamBurstWaveNumText]) text.SetAlpha(1);
        for (int i = 0; i < teamBurstWaveFrames.Length; i++) teamBurstWaveFrames[i].SetAlpha(i == 0 ? 0.5f : 1);
        teamBurstWaveNumText.Value = waves.ToString();
        teamBurstWaveText.Value = Language.Get(waves == 1 ? "UI_TEAMBURST_WAVE" : "UI_TEAMBURST_WAVES", "game");
        teamBurstWaveBg.GameObject.SetActive(true);

        var show = Tweens.Sequence().Unscaled().Id(teamBurstWaveBg).Append(teamBurstWaveBg.ScaleTo(1, 0.3f).Ease(Ease.InSine)).CallAt(0.2f, () => teamBurstGlow.Play());
        foreach (var line in teamBurstRainbowLines)
            show.Insert(0.3f, line.Rectangle.SizeTo(new(LineWidth, LineLength), 0.2f).Ease(Ease.InCubic)).Insert(1.9f, line.FadeTo(0, 0.3f).Ease(Ease.InSine));
        show.Insert(0.5f, teamBurstGlowCover.FadeTo(0, 0.6f));
        foreach (var part in (ReadOnlySpan<Renderer>)[.. teamBurstWaveFrames, teamBurstWaveText, teamBurstWaveNumText]) show.Insert(2.1f, part.FadeTo(0, 0.5f).Ease(Ease.InSine));
        show.Insert(2.1f, teamBurstWaveBg.ScaleTo(0.8f, 0.5f).Ease(Ease.InSine)).OnComplete(() => teamBurstWaveBg.GameObject.SetActive(false));
    }
}
