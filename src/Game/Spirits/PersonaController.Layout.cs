/*
 * Chooses the persona class by the hero's key, assembles it in code and returns it inactive. Add
 * sets the hero before it calls Build, which needs him for the figure and the colour; subclasses
 * extend Build with parts of their own. The beam hangs in a chain: mouth, then aim, then glow and
 * beam side by side. Turning the aim therefore turns both lights about the mouth.
 */
namespace Trovanites.Game;

partial class PersonaController
{
    /// From any mouth to the farthest corner of the screen.
    const float BeamLength = 2200;
    const float Behind = 20, Aside = -40;
    /// <summary>
    /// In the hero's own space: 40 units to the side and 20 in depth.
    /// </summary>
    protected static readonly Vector3 BesideHero = new(Aside, 0, Behind);

    internal static PersonaController Add(Hero hero)
    {
        var root = new GameObject("Spirit", hero.Transform);
        // A key without a class of its own gets the plain PersonaController, not an error.
        PersonaController persona = hero.HeroSettings.Key switch
        {
            "hen" => root.Add<HenPersonaController>(),
            "dog" => root.Add<DogPersonaController>(),
            "eagle" => root.Add<EaglePersonaController>(),
            "mouse" => root.Add<MousePersonaController>(),
            "stag" => root.Add<StagPersonaController>(),
            "bear" => root.Add<BearPersonaController>(),
            "cat" => root.Add<CatPersonaController>(),
            "monkey" => root.Add<MonkeyPersonaController>(),
            _ => root.Add<PersonaController>(),
        };
        persona.hero = hero;
        persona.Build();
        root.SetActive(false);
        return persona;
    }

    protected virtual void Build()
    {
        Transform.LocalPosition = BesideHero;
        look = GameObject.Add<CanvasGroup>();
        string figure = "spirits/" + hero.HeroSettings.Key;
        // For "cat" this looks for rigs/spirits/cat/rig.json. Without it skeletonAnimation stays
        // null, and the rest has to cope: he is built all the same, and his beam works without
        // animations.
        if (File.Exists(Path.Combine(Application.ContentFolder, "rigs", figure, "rig.json")))
        {
            skeletonAnimation = new GameObject("Figure", Transform).Add<Rig>();
            skeletonAnimation.Load(RigData.Load(figure));
            skeletonAnimation.Transform.LocalScale = new(Large);
        }
        else Log.Info($"There is no figure '{figure}' yet");
        // Comes after the rig, because the mouth follows one of its bones.
        AddBeam();
        SetSortingLayer(SortingLayer.Characters);
    }

    void AddBeam()
    {
        var mouth = new GameObject("Mouth", Transform);
        // With a rig the mouth moves along with the bone; without one it stays at a fixed place.
        if (skeletonAnimation != null)
        {
            var follower = mouth.Add<BoneFollower>();
            (follower.Rig, follower.Bone) = (skeletonAnimation, "mouth");
        }
        else mouth.Transform.LocalPosition = new(120, 300, 0);
        var color = hero.HeroSettings.LinkColor;
        // An object of its own between mouth and lights, so that OnLateUpdate can turn it while
        // the follower goes on steering the mouth.
        beamAim = new GameObject("Aim", mouth.Transform).Transform;
        beamBgRect = new GameObject("Glow", beamAim).Transform;
        beamBg = Light(beamBgRect, "skills/beam-glow", color);
        beamRect = new GameObject("Beam", beamAim).Transform;
        // The order counts: the next statement changes the blending of the coloured layer at 0,
        // and BeginTrembling starts the layers by their index.
        beamVibrateEffects = [Light(beamRect, "skills/beam", color).Transform, Light(beamRect, "skills/beam-core", Color.White).Transform];
        // Four beams lie close together: light upon light would be white, and nobody's.
        beamVibrateEffects[0].GameObject.Get<SpriteRenderer>()!.Blend = Blend.Normal;
        // They stay off until BeginTrembling switches them on.
        foreach (var layer in beamVibrateEffects) layer.GameObject.SetActive(false);
        (beamChargeEffect, beamShootEffect) = (Charge(mouth.Transform, "spirit-charge"), Charge(mouth.Transform, "spirit-shoot"));
        beamRect.LocalScale = beamBgRect.LocalScale = Vector3.Zero;
    }

    static SpriteRenderer Light(Transform parent, string picture, Color color)
    {
        var light = parent.WorldPicture(picture, color: color, layer: SortingLayer.OnTop);
        // Only the length is stretched; the height remains the picture's own.
        light.Size = light.Size with { X = BeamLength };
        light.Blend = Blend.Additive;
        // Moved by half its length, 2200 / 2 = 1100, so that its near end lies at the parent's
        // origin. Scaling the parent thus makes the light grow out of the mouth, not from its
        // middle to both sides.
        light.Transform.LocalPosition = new(light.Size.X / 2, 0, 0);
        return light;
    }

    ParticleSystemEffect Charge(Transform parent, string settings)
    {
        var effect = FighterEffect.AddPlayed(parent, settings, 0);
        // The settings must yield at least one particle system; only the first gets the hero's
        // colour and the top layer.
        effect.effectsParticleSystems[0].StartColor = hero.HeroSettings.LinkColor;
        effect.effectsParticleSystems[0].Layer = SortingLayer.OnTop;
        return effect;
    }
}
