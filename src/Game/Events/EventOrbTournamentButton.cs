namespace Trovanites.Game;

/// The tournament's button beside the battle. A panel behind it tells the points just made.
public sealed partial class EventOrbTournamentButton : EventButton
{
    const float PanelIn = 180, SlideTime = 0.2f, PunchBy = 0.5f, ScoreStays = 2;

    RectTransform objectBehind = null!;
    Text scoreText = null!;
    bool isShowing, isOrbFeverShowScore;

    /// Null when the panel is out already, or holds a fever's total.
    public Tween? ShowScore(int score, bool isOrbFever)
    {
        if (isOrbFeverShowScore) return null;
        isOrbFeverShowScore = isOrbFever;
        scoreText.Transform.LocalScale = Vector3.One;
        scoreText.Value = $"+{score}";
        if (isShowing) return null;
        isShowing = true;
        objectBehind.SetLocalPositionX(PanelIn);
        return Slide(0);
    }

    public Tween? HideScore()
    {
        if (!isShowing) return null;
        isShowing = false;
        return Slide(PanelIn).OnComplete(() => isOrbFeverShowScore = false);
    }

    Tween Slide(float x)
    {
        Tweens.Kill(objectBehind);
        return objectBehind.LocalMoveXTo(x, SlideTime).Unscaled();
    }

    public void NormalOrbShowScore(int score)
    {
        ShowScore(score, false);
        if (!isOrbFeverShowScore)
        {
            Tweens.Finish(scoreText);
            scoreText.Transform.PunchScale(new(PunchBy), SlideTime, 10, 0).Unscaled().Id(scoreText);
        }
        HideLater(ScoreStays);
    }

    /// The first spark that arrives brings it out.
    public void ShowFeverScore(int total, float stay)
    {
        if (ShowScore(total, true) == null) return;
        AudioManager.Instance.PlayAudio(AudioItem.SFX_ORB_FEVER_END_P2);
        HideLater(stay);
    }

    void HideLater(float stay)
    {
        Tweens.Kill(this);
        Tweens.AfterReal(stay, () => HideScore()).Id(this);
    }
}
