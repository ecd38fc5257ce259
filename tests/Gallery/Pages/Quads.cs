/*
 * Loads the renderer with a grid of sprites that all change in every frame, and shows the measured
 * frame rate below them.
 */
namespace Trovanites.Gallery;

/// 6,000 sprites on the move, and the time that a frame takes.
static class Quads
{
    public static void Build(Transform page)
    {
        string[] pictures = ["icons/gold", "icons/gem", "icons/dust", "icons/soul"];
        // 60 columns by 100 rows: sprite 61 sits at (-502.4, 784).
        for (int i = 0; i < 6000; i++) Kit.Picture(page, pictures[i % 4], new(i % 60 * 17.6f - 520, 800 - i / 60 * 16), new(24, 24)).GameObject.Add<Spinner>();
        page.GameObject.Add<Counter>().Label = Kit.Label(page, "", new(0, -900));
    }

    sealed class Spinner : Component
    {
        /// <summary>
        /// The angle comes from the clock and isn't added up, so all sprites stay in step at any
        /// frame rate.
        /// </summary>
        protected override void OnUpdate() => Transform.LocalEuler = new(0, 0, (float)Clock.Game * 90);
    }

    sealed class Counter : Component
    {
        public Text Label = null!;
        int frames;
        double since;

        protected override void OnUpdate()
        {
            frames++;
            if (Clock.Real - since < 1) return;
            // Divides by the time really passed, which is at least a second: 63 frames in 1.05
            // seconds give 60.
            Label.Value = $"{frames / (Clock.Real - since):0} frames a second";
            (frames, since) = (0, Clock.Real);
        }
    }
}
