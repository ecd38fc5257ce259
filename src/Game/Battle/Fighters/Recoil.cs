namespace Trovanites.Game;

/// How a hit looks on a fighter: he flashes, is squashed and jumps back from his attacker, twice as much from a heavy one. Great blows stop everybody for a moment.
public sealed class Recoil : Component
{
    const float Way = 14, Duration = 0.12f, FlashTime = 0.05f, LightFlash = 0.32f, HeavyFlash = 0.75f, StopTime = 0.05f;
    const int HeavyChain = 3, GreatChain = 4;
    static readonly Vector2 Squash = new(0.08f, -0.08f);
    static readonly int fillAlphaProp = ShaderProperty.Id("_FillAlpha");

    Character fighter = null!;
    Rig figure = null!;
    float way, age, flashLeft, stopLeft;

    internal static Recoil Add(Character fighter, Rig figure)
    {
        var recoil = figure.GameObject.Add<Recoil>();
        (recoil.fighter, recoil.figure, recoil.Enabled) = (fighter, figure, false);
        fighter.OnStruck += recoil.Fighter_OnStruck;
        return recoil;
    }

    void Fighter_OnStruck(Character self, Blow blow)
    {
        if (blow.Attacker is not { } attacker) return;
        (attacker as Hero)?.Impacts.Play(fighter.BodyPoint, blow.Chain);
        Rest();
        bool isHeavy = blow.IsCritical || blow.Chain >= HeavyChain;
        way = (isHeavy ? 2 : 1) * Way * MathF.Sign(fighter.Transform.Position.X - attacker.Transform.Position.X);
        // Who is in the middle of a cast keeps his place: his shot leaves from his hand.
        if (fighter is Hero { IsCasting: true }) way = 0;
        (age, flashLeft, Enabled) = (0, FlashTime, true);
        SetFlash(isHeavy ? HeavyFlash : LightFlash);
        if (blow.Chain < GreatChain || !GameViewManager.isInstanceReady) return;
        age = Duration / 2;
        GameViewManager.Instance.Strike(blow.Chain);
        Stop();
    }

    /// For a moment, at the height of the blow.
    public void Stop()
    {
        (stopLeft, figure.Frozen, Enabled) = (StopTime, true, true);
        Show();
    }

    protected override void OnUpdate()
    {
        if (flashLeft > 0 && (flashLeft -= Clock.UnscaledDelta) <= 0) SetFlash(0);
        if (stopLeft > 0)
        {
            if ((stopLeft -= Clock.UnscaledDelta) > 0) return;
            figure.Frozen = false;
        }
        age += Clock.Delta;
        if (age < Duration || flashLeft > 0) Show();
        else Enabled = false;
    }

    void Show()
    {
        float share = age < Duration ? MathF.Sin(age / Duration * MathF.PI) : 0;
        figure.Transform.LocalPosition = new(way * share, 0, 0);
        figure.Scale = Vector2.One + (way == 0 ? 0 : share) * Squash;
    }

    void SetFlash(float alpha)
    {
        foreach (var part in figure.Parts) part.Properties.SetFloat(fillAlphaProp, alpha);
    }

    void Rest()
    {
        (way, age, flashLeft, stopLeft, figure.Frozen) = (0, Duration, 0, 0, false);
        Show();
        SetFlash(0);
    }

    protected override void OnDisabled() => Rest();
}
