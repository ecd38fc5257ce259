namespace Trovanites.Game;

/// How goods of the account are shown when they come.
partial class UIManager
{
    static readonly (Color Top, Color Bottom)[] Shines =
        [(Color.Hex("#FFFFFF"), Color.Hex("#8FD8FF")), (Color.Hex("#FFF6B8"), Color.Hex("#FFB52E")), (Color.Hex("#FFD0F0"), Color.Hex("#C06BFF"))];
    const float shinyTextCharacterSpacing = 1;

    /// Level 1 to 3 makes a name shine; answers whether it does.
    public static bool SetVipShinyName(Text text, float shinyNameStatAmount)
    {
        int level = (int)shinyNameStatAmount;
        bool shines = level >= 1 && level <= Shines.Length;
        (text.GradientTop, text.GradientBottom) = shines ? Shines[level - 1] : default((Color?, Color?));
        text.LetterSpacing = shines ? shinyTextCharacterSpacing : 0;
        if (shines) text.Color = Color.White;
        return shines;
    }

    const int CountersOrder = 105;
    const float CounterY = 908, CounterStep = 88;

    internal SideCurrencyPanel gemPanel = null!, dustPanel = null!, tokenPanel = null!;

    /// Above the pop-ups that give rewards, below the goods that fly. In the corner, where they cover no close button: the next window may open meanwhile.
    void AddCounters()
    {
        var layer = Canvas.Create("Counters", CountersOrder).Transform;
        gemPanel = SideCurrencyPanel.Build(layer, CurrencyManager.CurrencyType.Gem, AudioItem.UI_CRYSTAL, CounterY);
        dustPanel = SideCurrencyPanel.Build(layer, CurrencyManager.CurrencyType.Dust, AudioItem.UI_DUST, CounterY - CounterStep);
        tokenPanel = SideCurrencyPanel.Build(layer, CurrencyManager.CurrencyType.Token, AudioItem.UI_TOKEN_GAIN, CounterY - 2 * CounterStep);
    }

    /// Gems, dust or tokens fly from `position` into their panel, which pays them. Other items show nothing.
    public void ShowSideCurrencyPanel(ItemType itemType, Vector3 position, long amount)
    {
        var panel = itemType switch { ItemType.Gems => gemPanel, ItemType.MaskDust => dustPanel, ItemType.Token => tokenPanel, _ => null };
        panel?.Show(position, amount);
    }

    /// Pops up in the middle of the screen and flies into its button. What is called on the way cleans up.
    public static void PlaySpecialButtonEffect(Transform effect, Vector3 movePos, Action? completeCallback, float insertMidCallbackTime = 0, Action? midCallback = null)
    {
        effect.LocalPosition = new(0, 0, 30);
        effect.LocalScale = Vector3.Zero;
        effect.GameObject.SetActive(true);
        Tweens.Sequence().CallAt(insertMidCallbackTime, () => midCallback.Raise()).Insert(0, effect.ScaleTo(2.5f, 0.15f)).Insert(0.15f, effect.ScaleTo(1.5f, 0.05f))
            .Insert(0.5f, effect.MoveTo(movePos, 0.2f)).Insert(0.5f, effect.ScaleTo(1, 0.2f)).OnComplete(() => completeCallback.Raise());
    }
}
