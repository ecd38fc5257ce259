namespace Trovanites.Game;

/// The look of a shot: a picture that flies, whirls and leaves a trail.
sealed class SkillShot : SubEffect
{
    public const float Speed = 1700;
    const float Apart = 80;

    /// Turns a second, of what doesn't fly straight.
    static float WhirlOf(string hero) => hero switch { "stag" => 3, "dog" => 2.5f, "monkey" => 2, "hen" or "bear" => 1.5f, _ => 0 };

    /// What the hero throws: a part of his figure.
    public static Template<ProjectileEffect> Thrown(HeroSettings hero, float size = 1, string? trail = null, float speed = Speed, int arrows = 1) =>
        Template($"rigs/{hero.Rig}/projectile", size, WhirlOf(hero.Key), trail, speed, arrows: arrows);

    Transform picture = null!;
    ParticleSystem? trail;
    float turnsPerSecond;
    Vector3 turned;

    /// `picture` points to the right, or is turned there. `trail` names an entry of content/effects. Of several arrows the middle one flies ahead.
    public static Template<ProjectileEffect> Template(string picture, float size = 1, float turns = 0, string? trail = null, float speed = Speed, float turned = 0, int arrows = 1) =>
        new("skills/" + picture, () =>
        {
            var shot = new GameObject("Shot").Add<ProjectileEffect>();
            (shot.speed, shot.projectileTransform) = (speed, shot.Transform);
            shot.subEffects = new SubEffect[arrows];
            for (int i = 0; i < arrows; i++)
            {
                float aside = (i - (arrows - 1) / 2f) * Apart;
                var look = new GameObject("Look", shot.Transform).Add<SkillShot>();
                look.Transform.LocalPosition = new(-MathF.Abs(aside) / 3, aside, 0);
                var sprite = look.Transform.WorldPicture(picture);
                sprite.Size *= size;
                (look.picture, look.turnsPerSecond) = (sprite.Transform, turns);
                look.turned = new(0, 0, turned);
                if (trail != null) look.trail = FighterEffect.Add(look.Transform, trail, 0, 1);
                shot.subEffects[i] = look;
            }
            return shot;
        });

    public override void Init()
    {
        picture.GameObject.SetActive(true);
        picture.LocalEuler = turned;
    }

    public override void Play()
    {
        trail?.Restart(false);
        if (turnsPerSecond != 0) picture.RotateBy(-360 * MathF.Sign(turnsPerSecond), 1 / MathF.Abs(turnsPerSecond)).Ease(Ease.Linear).Loops(-1).Id(this);
    }

    /// What is left of the trail fades by itself.
    public override void Stop()
    {
        picture.GameObject.SetActive(false);
        trail?.Stop(false);
        Tweens.Kill(this);
    }

    public override void Kill() => Stop();
}
