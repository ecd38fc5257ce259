/*
 * Builds the objects that the rest of the fighter shows itself with: the bars, the shield bubble,
 * the effects and the points to aim at. AddBars makes the bars under one container, and PlaceBars
 * later lifts that container over the head. AddBody hangs the rest on the figure and sizes it by
 * the figure's height. The results go into shared fields, which other methods test for null where
 * a fighter may lack them.
 */
namespace Trovanites.Game;

/// The bars over a fighter's head, the same for heroes and monsters.
partial class Character
{
    protected const float BarHeight = 34;
    /// <summary>
    /// AboveHead comes to 37: a gap of 20 and half the height of the bar.
    /// </summary>
    const float Rim = 4, NumberSize = 26, AboveHead = 20 + BarHeight / 2, IconsAboveBar = 46, NearestDepth = -40;

    /// `fill` is the picture of the health: "kit/bar-health", "kit/bar-boss".
    internal void AddBars(float width, string fill)
    {
        // One parent for everything over the head, so ToggleUI can hide it at once and PlaceBars
        // can move it.
        uiContainer = new("Bars", Transform);
        healthBarObject = new("Health", uiContainer.Transform);
        (healthBar, healthBarShaderController) = Bar(healthBarObject.Transform, fill, width, BarHeight, 0);
        healthBarWithShieldObject = new("Health and shield", uiContainer.Transform);
        (healthBarWithShield, _) = Bar(healthBarWithShieldObject.Transform, fill, width, BarHeight, 0);
        (shieldBar, shieldBarShaderController) = Fill(healthBarWithShieldObject.Transform, "kit/bar-shield", width, BarHeight / 2 + Rim, BarHeight / 4 - Rim / 2);
        // A fighter starts with the plain bar. UpdateShieldBar brings up the pair once there is a
        // shield.
        healthBarWithShieldObject.SetActive(false);
        healthText = new GameObject("Number", uiContainer.Transform).Add<Text>();
        (healthText.Size, healthText.Layer) = (NumberSize, SortingLayer.Characters);
        // ResetBuffIcons builds its pool from this and the parent below, so it has to run after
        // AddBars to get any icons.
        buffItemPrefab = BuffIconItem.Template;
        buffIconParent = new GameObject("Buffs", uiContainer.Transform).Transform;
        // Starts 20 units in from the left end: at a width of 200 that is -80.
        buffIconParent.LocalPosition = new(-width / 2 + 20, IconsAboveBar, 0);
    }

    /// Puts the bars over a head at this height, before all fighters.
    internal void PlaceBars(float headHeight)
    {
        if (uiContainer == null) return;
        uiContainer.Transform.Position = Transform.Position + new Vector3(0, headHeight + AboveHead, 0);
        // Comes second, because setting the position has just given the bars the fighter's own
        // depth.
        uiContainer.Transform.SetPositionZ(NearestDepth);
    }

    protected static (SpriteProgressBar, SpriteShaderController) Bar(Transform parent, string fill, float width, float height, float y)
    {
        Picture(parent, "kit/bar", width, height, y);
        return Fill(parent, fill, width, height, y);
    }

    protected static (SpriteProgressBar, SpriteShaderController) Fill(Transform parent, string fill, float width, float height, float y)
    {
        // Leaves the rim free on all sides: a bar of 200 by 34 gets a fill of 192 by 26.
        var image = Picture(parent, fill, width - 2 * Rim, height - 2 * Rim, y);
        var controller = image.GameObject.Add<SpriteShaderController>();
        // PlayBarFlashEffect works through the fill's alpha on this controller.
        controller.fillEnabled = controller.fillAlphaEnabled = true;
        var bar = image.GameObject.Add<SpriteProgressBar>();
        bar.Value = 1;
        return (bar, controller);
    }

    static Image Picture(Transform parent, string picture, float width, float height, float y)
    {
        var image = GameObject.Rect(picture, parent).Add<Image>();
        image.Sprite = Art.Sprite(picture);
        image.Layer = SortingLayer.Characters;
        image.Rectangle.SetSize(width, height);
        image.Transform.LocalPosition = new(0, y, 0);
        return image;
    }

    /// The bubble of the shield, the conditions and the points that others aim at.
    internal void AddBody(Transform figure, float height)
    {
        // The shadow grows with the figure: 240 by 60 at a height of 360, 120 by 30 at 180.
        OnGround(figure, "effects/shadow", height);
        // Bolts of static start and end at the body point, a little below the middle.
        bodyPointTransform = Point("Body point", figure, height * 0.45f);
        // The figure must already carry its Rig; the head point and the recoil both need it.
        var rig = figure.GameObject.Get<Rig>()!;
        headPointTransform = Point("Head point", figure, height * 0.75f);
        // A bone for the mask gives a better place than the guess by height, and replaces it.
        if (rig.Bone("mask") is { } mask) headPointTransform.LocalPosition = new(mask.Position, 0);
        // A quarter larger than the figure is high and centred on it. It stays hidden until
        // ShowBubble activates it.
        shieldSprite = figure.WorldPicture("effects/bubble", new(0, height / 2, -1), new(height * 1.25f)).Hidden();
        float middle = height / 2;
        healEffect = FighterEffect.AddPlayed(figure, "fighter-heal", middle);
        staticChainHitEffect = FighterEffect.Add(figure, "fighter-bolt", middle);
        // What becomes of black stays dark: the figure keeps its outline.
        debuffEffects =
        [
            new(StatModifier.Type.Stun, FighterEffect.Add(figure, "fighter-stun", height * 0.95f), Color.Hex("#453B08")),
            new(StatModifier.Type.Burn, FighterEffect.Add(figure, "fighter-burn", middle), Color.Hex("#6E1B00")),
            new(StatModifier.Type.Frost, FighterEffect.Add(figure, "fighter-frost", middle), Color.Hex("#0C3C64")),
            new(StatModifier.Type.Static, FighterEffect.Add(figure, "fighter-static", middle), Color.Hex("#463600")),
        ];
        invulnerableEffect = InvulnerableEffect.Build(figure, height);
        Recoil = Recoil.Add(this, rig);
    }

    /// Lies under the feet, behind the figure.
    protected static SpriteRenderer OnGround(Transform figure, string picture, float height) =>
        figure.WorldPicture(picture, new(0, 0, 1), new Vector2(240, 60) * (height / 360), layer: SortingLayer.Default);

    static Transform Point(string name, Transform parent, float y)
    {
        var point = new GameObject(name, parent).Transform;
        point.LocalPosition = new(0, y, 0);
        return point;
    }
}
