/*
 * Builds the scene objects that the prestige show moves about: overlay, centre, lights, circles
 * and merchant. AddPrestige is the entry and fills the fields which the show's methods rely on. It
 * reads heroPositions and bossMonsterPosition, so those must be set up first.
 */
namespace Trovanites.Game;

partial class GameViewManager
{
    const float MerchantSize = 1.25f, MerchantBelow = -160;

    /// Around the middle, where the lights gather before they are sucked in.
    static readonly Vector3[] Gathering = [new(-260, 150, 0), new(260, 150, 0), new(-180, -190, 0), new(180, -190, 0), new(0, 270, 0)];

    void AddPrestige()
    {
        blackOverlayBackground = Overlay("Ground's dark", Color.Black, SortingLayer.Background, 990);
        prestigeCentrePosition = Node("Prestige's centre", new(0, -60, 100));
        // Needs the centre made just before, as each place is an offset from it.
        prestigePositions = [.. Gathering.Select((place, i) => Node("Gathering " + i, prestigeCentrePosition.Position + place))];
        glowEffects = [.. heroPositions.Select(_ => Light(Transform, "prestige-glow"))];
        // Wisps hang under the centre, unlike the glows, because SuckIn turns the centre to whirl
        // them round.
        glowWispEffects = [.. heroPositions.Select(_ => Light(prestigeCentrePosition, "prestige-wisp", "prestige-wisp-trail"))];
        slotGlowWispEffect = Light(prestigeCentrePosition, "prestige-wisp", "prestige-wisp-trail");
        heroSelectSceneItems = [.. heroPositions.Select(AddCircle)];
        HideHeroSelectCircles();
        AddMerchant();
    }

    /// <summary>
    /// Makes one object with a particle system for each part, so that they move, play and stop as
    /// one light. The first part also names the object, so at least one must be given.
    /// </summary>
    static ParticleSystemEffect Light(Transform parent, params string[] parts)
    {
        var light = new GameObject(parts[0], parent).Add<ParticleSystemEffect>();
        light.effectsParticleSystems = [.. parts.Select(part => FighterEffect.Add(light.Transform, part, 0, 0))];
        return light;
    }

    HeroSelectSceneItem AddCircle(PositionCharacter place)
    {
        var circle = place.Transform.WorldPicture("effects/ground-ring", Vector3.Zero, new(250, 100));
        circle.Layer = SortingLayer.Background;
        var item = circle.GameObject.Add<HeroSelectSceneItem>();
        (item.circleSpriteRenderer, item.heroSelectedColor) = (circle, Palette.Gold);
        return item;
    }

    void AddMerchant()
    {
        var place = Node("Merchant", bossMonsterPosition.Transform.Position);
        // Only the height is replaced; sideways and in depth he stands where the boss does.
        place.LocalPosition = place.LocalPosition with { Y = MerchantBelow };
        merchantNpc = place.GameObject.Add<NonPlayableCharacter>();
        var figure = new GameObject("Figure", place).Add<Rig>();
        figure.Load(RigData.Load("guests/trader"));
        (figure.Layer, figure.Scale) = (SortingLayer.Characters, new(-MerchantSize, MerchantSize));
        (merchantNpc.characterSpine, merchantNpc.appearAnimationName, merchantNpc.disappearAnimationName) = (figure, "appear", "disappear");
        (merchantNpc.idleAnimationName, merchantNpc.otherAnimationName) = ("idle", "machine");
        merchantNpc.resetAnimationPosOnStart = true;
        merchantNpc.smokeEffect = FighterEffect.AddPlayed(place, "merchant-smoke", 120);
        merchantNpc.groundHitEffect = FighterEffect.AddPlayed(place, "merchant-ground", 0);
        // Shifts the effect from his feet to the machine he sets down. The rig must be loaded by
        // now and must have a bone of that name.
        merchantNpc.groundHitEffect.Transform.Position += figure.Bone("machine")!.WorldPosition - place.Position;
        // Comes last, since Init looks up the animations by the names set above and then hides the
        // figure.
        merchantNpc.Init();
    }
}
