/*
 * Shows numbers and words over fighters, and the points of an orb fever, with texts taken from two
 * pools that Load creates. A battle text is styled, described, shown and then handed to the stack,
 * which keeps it apart from others on every late update. Amounts that follow closely are added to
 * a text already on screen instead of taking a new one. Fever texts bypass the stack and are
 * merged here by place and time.
 */
namespace Trovanites.Game;

/// Numbers and short words that rise from fighters, and an orb fever's points.
public sealed class FloatingTextManager : MonoSingleton<FloatingTextManager>
{
    public enum FloatingTextType
    {
        /// <summary>
        /// Counting starts at 1, so the default value 0 is none of these kinds.
        /// </summary>
        TakeDamage = 1, DamageIncrease, DamageDecrease, Critical, Freeze, Burn, Static, Heal, DodgeIncrease, Dodged, SpeedIncrease, Redirect, InstantKill,
        Cripple, CrippleAndBlind, ReceiveShield,
    }

    public sealed record FloatingTextSetting(Color displayColor, params FloatingTextType[] floatingTextTypes);

    static readonly Color Loss = Color.Hex("#FFB3B0");

    const string STRINGTABLE_SHEET = "game";
    const int BattleTexts = 50, FeverTexts = 20;
    const float DodgedSize = 42, SamePlace = 160;

    public FloatingTextSetting[] floatingTextSettings =
    [
        new(Color.White, FloatingTextType.TakeDamage),
        new(Color.Hex("#FF9F3F"), FloatingTextType.Critical),
        new(Color.Hex("#7FE3FF"), FloatingTextType.Freeze),
        new(Color.Hex("#FF6B3D"), FloatingTextType.Burn),
        new(Color.Hex("#FFE45C"), FloatingTextType.Static, FloatingTextType.InstantKill),
        new(Color.Hex("#7ED957"), FloatingTextType.Heal),
        new(Color.Hex("#4FA8FF"), FloatingTextType.ReceiveShield),
        new(Color.Hex("#B388FF"), FloatingTextType.Dodged, FloatingTextType.Redirect, FloatingTextType.DodgeIncrease),
        new(Color.Hex("#5CE6D0"), FloatingTextType.SpeedIncrease),
        new(Color.Hex("#FF5E57"), FloatingTextType.DamageIncrease),
        new(Color.Hex("#9A93B8"), FloatingTextType.DamageDecrease, FloatingTextType.Cripple, FloatingTextType.CrippleAndBlind),
    ];

    /// <summary>
    /// Filled from the list above by Load, for lookup by kind.
    /// </summary>
    readonly Dictionary<FloatingTextType, Color> allFloatingTextSettings = [];
    /// Nothing shows before `Load`.
    RoundRobinGameObjectPool<FloatingText>? floatingTextPool, orbFeverFloatingTextPool;
    readonly FloatingTextStack stack = new();
    FloatingText? feverText;
    Vector3 feverPlace;
    /// <summary>
    /// Kept as a number, since the text itself holds only what was written.
    /// </summary>
    int feverPoints;

    /// None while the battle lies behind its cards.
    FloatingText? FreeText => UIManager.Instance.IsMenuOpen ? null : floatingTextPool?.GetObject();

    public void Load()
    {
        // A text counts as free once its object is inactive, which is how FloatingText ends its
        // run.
        floatingTextPool = new(FloatingText.Template(onCanvas: false), BattleTexts, static t => !t.GameObject.ActiveSelf, GameViewManager.Instance.floatingTextContainer);
        orbFeverFloatingTextPool = new(FloatingText.Template(onCanvas: true), FeverTexts, static t => !t.GameObject.ActiveSelf, OrbsRailUIView.Instance.OrbFeverScoreText);
        for (int i = 0; i < floatingTextSettings.Length; i++)
            foreach (var type in floatingTextSettings[i].floatingTextTypes)
                if (!allFloatingTextSettings.TryAdd(type, floatingTextSettings[i].displayColor))
                    Log.Warning($"FloatingTextManager: {type} has been declared. Multiple settings for {type} is found in Floating Text Settings list element {i}");
    }

    public Color GetColor(FloatingTextType type)
    {
        // A kind without a setting still shows, in white.
        if (allFloatingTextSettings.TryGetValue(type, out var color)) return color;
        Log.Warning($"FloatingTextManager: Floating Text Setting for {type} is not found");
        return Color.White;
    }

    /// Amounts of one moment over one fighter are added up.
    public void ShowFloatingText(Vector3 position, FloatingTextType floatingTextType, BigFloat displayAmount, Character? over = null)
    {
        // Comes before the search for a free text, so a merge needs none. Hits of 30 and 45 within
        // 0.15 s show as one 75. Without a fighter nothing is merged.
        if (over != null && stack.FindRecent(over, floatingTextType) is { } recent)
        {
            recent.Add(displayAmount);
            return;
        }
        // With no text to be had the number is dropped, not kept for later.
        if (FreeText is not { } text) return;
        // Only plain damage to a hero gets the loss colour; a critical hit on one keeps the colour
        // of its kind.
        bool isLoss = over is Hero && floatingTextType == FloatingTextType.TakeDamage;
        if (isLoss) text.SetLoss();
        // Size first, then Describe, then Show: Describe lifts the text by half of what its size
        // exceeds the default, here (60 - 36) / 2 = 12, and Show takes its lowest allowed height
        // from that lift.
        if (floatingTextType == FloatingTextType.Critical) text.SetCritical();
        text.Describe(over, floatingTextType, displayAmount);
        text.Show(position, NumberUtils.ToWholeDisplayString(displayAmount), isLoss ? Loss : GetColor(floatingTextType));
        stack.Add(text);
    }

    /// Only some kinds have a word.
    public void ShowFloatingText(Vector3 position, FloatingTextType floatingTextType, Character? over = null)
    {
        if (FreeText is not { } text) return;
        // Lasts for this showing only; the text returns to its default size when it ends.
        if (floatingTextType == FloatingTextType.Dodged) text.SetFontSize(DodgedSize);
        text.Describe(over, floatingTextType, 0);
        text.Show(position, floatingTextType switch
        {
            FloatingTextType.InstantKill => Language.Get("INSTANT_KILL", STRINGTABLE_SHEET),
            FloatingTextType.Redirect => Language.Get("REDIRECT", STRINGTABLE_SHEET),
            FloatingTextType.Dodged => Language.Get("DODGED", STRINGTABLE_SHEET),
            _ => "",
        }, GetColor(floatingTextType));
        stack.Add(text);
    }

    /// <summary>
    /// Needed each frame: it also drops hidden texts and fits the letters to the scale their object
    /// has reached.
    /// </summary>
    protected override void OnLateUpdate() => stack.Separate();

    /// Quick taps at one place are one growing number.
    public void ShowOrbFeverFloatingText(Vector3 position, int score)
    {
        // Distance is taken from the first tap, and further taps don't extend the time. While the
        // text rises, +10 and then +15 at a distance of 100 become +25; at 160 or more a new text
        // starts.
        if (feverText is { IsRising: true } && Vector3.Distance(position, feverPlace) < SamePlace)
        {
            feverPoints += score;
            feverText.Write($"+{feverPoints}");
            return;
        }
        (feverText, feverPlace, feverPoints) = (orbFeverFloatingTextPool?.GetObject(), position, score);
        // Before Load there is no pool, so this stays null and the next tap tries again.
        feverText?.Show(position, $"+{score}", Color.White);
    }
}
