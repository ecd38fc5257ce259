/*
 * Builds the scenes that the benchmarks step, one public method for each kind of load. No engine
 * is passed in: the callers create one first, then call the methods here, then step it. Motion
 * comes from endless tweens in Coins and from the private components Orb, Ticker and Worker, whose
 * OnUpdate needs nothing from the caller. Places follow from the index by remainder and division,
 * never by chance, so that each run measures the same scene.
 */
namespace Trovanites.Bench;

/// Pieces of the game's worst moments, each as a thing that goes on for ever.
static class Load
{
    static readonly string[] Treasure = ["icons/gold", "icons/gem", "icons/dust", "icons/soul"];
    static readonly string[] Heroes = ["dog", "cat", "eagle", "mouse"];

    /// <summary>
    /// With size 0 the picture keeps its native size; a larger one makes it a square with that
    /// side.
    /// </summary>
    public static Image Picture(string key, Transform parent, Vector2 at, float size = 0)
    {
        var image = GameObject.Rect(key, parent).Add<Image>();
        image.Sprite = Art.Sprite(key);
        image.SetNativeSize();
        if (size > 0) image.Rectangle.SizeDelta = new(size);
        image.Rectangle.AnchoredPosition = at;
        return image;
    }

    public static void Background()
    {
        foreach (string layer in (string[])["far", "middle", "ground"])
        {
            var sprite = new GameObject(layer).Add<SpriteRenderer>();
            sprite.Sprite = Art.Sprite("backgrounds/forest-" + layer);
            sprite.Layer = SortingLayer.Background;
        }
    }

    /// A coin and its shadow leap, rest, fly to their counter and begin anew.
    public static void Coins(int count)
    {
        var canvas = Canvas.Create("coins", 5).Transform;
        for (int i = 0; i < count; i++)
        {
            // Twenty coins to a row, each landing up to 90 units left or right of its home. Coin
            // 27 starts at (7 * 40 - 400, 1 * 60 - 300) = (-120, -240) and lands 6 * 30 - 90 = 90
            // further right, at (-30, -240).
            Vector2 home = new(i % 20 * 40 - 400, i / 20 * 60 - 300), land = home + new Vector2(i % 7 * 30 - 90, 0);
            var shadow = Picture(Treasure[i % 4], canvas, home, 50).Rectangle;
            var coin = Picture(Treasure[i % 4], canvas, home, 60);
            // X and Y of the leap are separate tweens because only Y has the OutBack ease. The
            // rest grows by 0.01 s with each coin and starts again at 0.5 s: coin 30 waits about
            // 0.3 s, coin 60 about 0.1 s. So the loops differ in length, and the coins don't all
            // move in step.
            Tweens.Sequence().Loops(-1)
                .Append(coin.Transform.ScaleTo(1.2f, 0.1f)).Join(coin.Rectangle.AnchorXTo(land.X, 0.4f)).Join(coin.Rectangle.AnchorYTo(land.Y, 0.4f).Ease(Ease.OutBack))
                .Join(shadow.AnchorTo(land, 0.4f)).Interval(0.01f * i % 0.5f)
                .Append(coin.Rectangle.AnchorTo(new(-300, 850), 0.5f).Ease(Ease.InBack)).Join(shadow.AnchorTo(new(-300, 850), 0.5f))
                .Join(coin.Transform.LocalRotateTo(170, 0.5f)).Join(coin.FadeTo(0.5f, 0.5f));
        }
    }

    /// Orbs with glow and ring on their rail, and the links between them.
    public static void Orbs(int count)
    {
        var canvas = Canvas.Create("orbs", 2).Transform;
        // Half an index less puts each link midway between two orbs: link 3 has 2.5, between orbs
        // 2 and 3. The first one, at -0.5, goes ahead of orb 0 by the same half step.
        for (int i = 0; i < count; i++) Picture("orbs/link", canvas, default).GameObject.Add<Orb>().Index = i - 0.5f;
        for (int i = 0; i < count; i++)
        {
            var orb = Picture("orbs/orb-" + Heroes[i % 4], canvas, default);
            orb.GameObject.Add<Orb>().Index = i;
            Picture("orbs/mark-power", orb.Transform, default).Blend = Blend.Additive;
            Picture("rail/ultimate-ring", orb.Transform, default, 140);
        }
    }

    sealed class Orb : Component
    {
        public float Index;

        protected override void OnUpdate()
        {
            // The rail is 2000 units long, two rows of 1000, run at 300 units a second with 30
            // between neighbours. Index 10 after 2 s is at 300 + 600 = 900, so x is -400 in the
            // first row; after 3 s it is at 1200, so x is -300 in the second, going the other way.
            // Up to 66 orbs fit before the last ones overlap the first.
            float way = (Index * 30 + (float)Clock.Game * 300) % 2000;
            Rectangle.AnchoredPosition = way < 1000 ? new(500 - way, -760) : new(way - 1500, -610);
        }
    }

    /// Fighters in the middle of a long cast, each with its mask.
    public static void Figures(int count)
    {
        // Loaded once and shared by the figures, so that only their own state is multiplied.
        var dog = RigData.Load("heroes/dog");
        for (int i = 0; i < count; i++)
        {
            var rig = new GameObject("figure").Add<Rig>();
            (rig.Data, rig.Skin) = (dog, dog.Skin("mask2"));
            // Four to a row, each with a z of its own: figure 5 stands at (-125, 150, 5).
            rig.Transform.Position = new(i % 4 * 250 - 375, i / 4 * 250 - 100, i);
            rig.Set(0, dog.Animation("orb5")!, true);
        }
    }

    /// Forty systems with about as many particles each.
    public static void Sparks()
    {
        for (int i = 0; i < 40; i++)
        {
            var sparks = new GameObject("sparks").Add<ParticleSystem>();
            // 40 particles a second that live 0.95 s make about 38 at a time, so the 40 systems
            // together hold some 1,500. Every other system has World set, so both ways are
            // measured.
            sparks.Settings = ParticleSettings.Load("skill-trail") with { Rate = 40, Life = 0.95f, Speed = (10, 100), World = i % 2 == 0 };
            sparks.Transform.Position = new(i % 8 * 130 - 455, i / 8 * 300 - 600, 0);
            sparks.Play();
        }
    }

    /// Panels, buttons and icons of a screen with everything open.
    public static void Screen(int images)
    {
        var canvas = Canvas.Create("screen", 3).Transform;
        // Eight to a row. The rows are 36 units apart but the pictures 60 high, so they overlap.
        // As 8 is a multiple of 4, a column repeats one picture while its neighbours show others.
        for (int i = 0; i < images; i++)
            Picture((i % 4) switch { 0 => "kit/row", 1 => "kit/button-price", 2 => "icons/gold", _ => "icons/attack" }, canvas, new(i % 8 * 130 - 455, i / 8 * 36 - 900), 60);
    }

    /// Of `count` numbers `changing` count on every frame.
    public static void Texts(int count, int changing)
    {
        var canvas = Canvas.Create("texts", 4).Transform;
        for (int i = 0; i < count; i++)
        {
            var text = GameObject.Rect("text", canvas).Add<Text>();
            text.Rectangle.AnchoredPosition = new(i % 6 * 170 - 430, i / 6 * 50 - 850);
            (text.Value, text.Size) = ($"{i * 37}.5 K", 34);
            // The first `changing` texts get a Ticker; the others keep their value for good.
            if (i < changing) text.GameObject.Add<Ticker>().Text = text;
        }
    }

    sealed class Ticker : Component
    {
        /// <summary>
        /// Made beforehand, so that a changing text costs its new layout but no new string. The
        /// remainder by 1000 keeps the index within the array, and in one frame all tickers show
        /// the same number.
        /// </summary>
        static readonly string[] Numbers = [.. Enumerable.Range(0, 1000).Select(n => $"{n}.2 M")];
        public Text Text = null!;
        protected override void OnUpdate() => Text.Value = Numbers[Clock.Frame % 1000];
    }

    /// Plain quads, 40 units wide, drawn one by one.
    public static void Quads(int count)
    {
        for (int i = 0; i < count; i++)
        {
            var sprite = new GameObject("quad").Add<SpriteRenderer>();
            sprite.Sprite = Art.Sprite(Treasure[i % 4]);
            sprite.Size = new(40);
            // Fifty to a row, closer together than they are wide, so they overlap, and z runs
            // through 0 to 8. Quad 120 is at (20 * 21 - 520, 2 * 15 - 900, 3) = (-100, -870, 3).
            sprite.Transform.Position = new(i % 50 * 21 - 520, i / 50 * 15 - 900, i % 9);
            sprite.Transform.LocalEuler = new(0, 0, i);
        }
    }

    /// A tree of which a tenth acts every frame.
    public static void Tree(int count)
    {
        Transform? parent = null;
        for (int i = 0; i < count; i++)
        {
            // Every fifth node is a root and the next four each hang below the one before, which
            // gives chains five deep. 2,500 nodes make 500 chains. The workers, at multiples of
            // 10, are roots too, 250 of them.
            var o = new GameObject("node", i % 5 == 0 ? null : parent);
            parent = o.Transform;
            if (i % 10 == 0) o.Add<Worker>(); else o.Add<SpriteRenderer>();
        }
    }

    sealed class Worker : Component
    {
        float angle;
        /// <summary>
        /// As little work as possible, so that the time is that of reaching the component and
        /// calling it.
        /// </summary>
        protected override void OnUpdate() => angle += Clock.Delta;
    }
}
