/*
 * Draws the cat at one of four levels, 0 for asleep up to 3 for fully awake. Build makes every
 * picture once. When the component starts, it listens to MidasManager and redraws at each change
 * of level. Redrawing swaps colour and sprite and switches ready-made parts on or off, so nothing
 * is created after Build.
 */
namespace Trovanites.Game;

/// The golden cat: asleep, or waving, on a ground and with as many lights as she has steps.
public sealed class MidasCatView : Component
{
    const float Cat = 0.86f, TailTime = 0.9f, WaveTime = 0.35f, LightSize = 0.2f;
    /// <summary>
    /// Indexed by level like Grounds, so both need MAX_ADCOUNT + 1 entries: 0 for asleep, then one
    /// for each step.
    /// </summary>
    static readonly float[] StarsASecond = [0, 4, 4, 8];
    static readonly Color[] Grounds = [Color.Hex("#8A86A8"), Color.Hex("#7FC8FF"), Color.Hex("#D59BFF"), Color.Hex("#FFC24A")];
    /// From the middle of her picture, in shares of it: where tail and paw are joined.
    static readonly Vector2 TailRoot = new(-0.24f, -0.3f), PawRoot = new(0.26f, -0.24f);
    static readonly Vector2[] LightPlaces = [new(-0.32f, -0.38f), new(0, -0.48f), new(0.32f, -0.38f)];

    Image ground = null!, body = null!;
    Transform tail = null!, sleepingTail = null!, paw = null!;
    GameObject[] lights = [];
    ParticleSystem stars = null!;

    protected override void OnStart()
    {
        MidasManager.Instance.OnClawOfMidasTimeUpdated += Refresh;
        // The event tells only of later changes, so the present level is drawn by hand. The body
        // has no sprite until then.
        Refresh();
    }

    protected override void OnDestroyed()
    {
        MidasManager.Living?.OnClawOfMidasTimeUpdated -= Refresh;
    }

    void Refresh() => UpdateView(MidasManager.Instance.Level);

    void UpdateView(int level)
    {
        ground.Color = Grounds[level];
        body.Sprite = Art.Sprite($"midas/cat-{level}");
        sleepingTail.GameObject.SetActive(level == 0);
        tail.GameObject.SetActive(level > 0);
        paw.GameObject.SetActive(level > 0);
        // At level 2 the lights 0 and 1 are on and 2 is off; asleep, none is.
        for (int i = 0; i < lights.Length; i++) lights[i].SetActive(i < level);
        stars.Settings = stars.Settings with { Rate = StarsASecond[level] };
        if (level > 0) stars.Play();
        else stars.Stop();
    }

    public static MidasCatView Build(Transform parent, float x, float y, float size)
    {
        var view = parent.Group("Midas", x, y, size, size).GameObject.Add<MidasCatView>();
        var place = view.Transform;
        view.ground = place.Picture("kit/round-light", 0, 0, size, size);
        view.stars = place.Effect("midas-stars");
        view.stars.Transform.LocalScale = new(size / 100);
        view.tail = Swinging(place, "midas/tail", size * Cat, TailRoot, 5, TailTime);
        view.body = place.Place(0, 0, size * Cat, size * Cat);
        view.paw = Swinging(place, "midas/paw", size * Cat, PawRoot, 14, WaveTime);
        view.sleepingTail = Swinging(place, "midas/tail-asleep", size * Cat, TailRoot, 2, 2 * TailTime);
        view.lights = Array.ConvertAll(LightPlaces, light => place.Picture("midas/light", light.X * size, light.Y * size, size * LightSize, size * LightSize).GameObject);
        return view;
    }

    static Transform Swinging(Transform parent, string picture, float size, Vector2 root, float degrees, float time)
    {
        var part = parent.Picture(picture, root.X * size, root.Y * size, size, size);
        // Joint and pivot shift by the same share: TailRoot gives the pivot (0.26, 0.2), so the
        // picture still lies square on the body but turns about its joint.
        part.Rectangle.Pivot = new Vector2(0.5f) + root;
        var swing = part.GameObject.Add<ShakeEffect>();
        (swing.offset, swing.duration, swing.playOnEnable) = (new(0, 0, degrees), time, true);
        return part.Transform;
    }
}
