/*
 * Plays the effects after a chest is opened and moves the chest point bar.
 * PlayChestPurchaseEffectComplete lets currency and points fly and then, after PointsLand, either
 * sets the bar to the player's points or, if a mask was paid, fills it. FillBar opens the urn,
 * closing the urn opens the mask, and closing the mask empties the bar and counts up to the
 * player's points. currentChestPoint keeps the count last shown, from which the next one starts.
 */
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game;

/// What follows an opened chest: its points fill the bar, and a full bar pays a legendary mask.
partial class ShopMenuUI
{
    const float CountTime = 0.3f, PointsLand = 0.7f, CurrencySounds = 0.4f, FromZeroPause = 0.6f, CurrencyRadius = 600;
    const int MostPieces = 20;

    int currentChestPoint;

    static int ChestPointTarget => Player.ChestPointTarget;

    void UIItem_OnChestPurchaseCompleted(ChestShopUIItem chest, ShopChestReturnData opened) => PlayChestPurchaseEffectComplete(chest.IconPosition, opened, null);

    /// What the chests brought has been booked before. Zero as position is the middle of the page.
    public void PlayChestPurchaseEffectComplete(Vector3 effectPos, ShopChestReturnData? shopChestReturnData, ShopMultipleChestReturnData? shopMultipleChestReturnData)
    {
        // If both results are given, the one for several chests wins. If neither is, points and
        // currency are 0 and fullBar is null, so the bar just moves to the player's points.
        var (points, fullBar, currency) = shopMultipleChestReturnData is { } several ? (several.chestPoints, several.chestPointsMask, several.eventCurrency)
            : shopChestReturnData is { } one ? (one.chestPoints, one.chestPointsMask, one.eventCurrency) : default;
        var spawn = effectPos == Vector3.Zero ? Transform.Position : effectPos;
        if (currency > 0) ShowEventCurrency(spawn, currency);
        var (place, landed) = LandingOf(chestPointIcon);
        CurrencyManager.Instance.CreateChestPointExplosion(points, points, spawn, new(spawn, 800, 500), place, true, landed);
        Tweens.AfterReal(PointsLand, () =>
        {
            if (fullBar == null) UpdateChestPoints();
            else FillBar(fullBar);
        }).Id(this);
    }

    static void ShowEventCurrency(Vector3 spawn, int amount)
    {
        HUDUIManager.Instance.ShowEventCurrencyText();
        CurrencyManager.Instance.CreateCircleCurrencyExplosion(CurrencyManager.CurrencyType.EventCurrency, amount,
            MostPieces, spawn, spawn, CurrencyRadius, HUDUIManager.Instance.EventCurrencyText, isUI: true, unscaledTime: true, 0.5f);
        Tweens.AfterReal(CurrencySounds, static () => AudioManager.Instance.PlayAudio(AudioItem.SFX_SLOT_EVENT_CURRENCY));
    }

    void FillBar(MaskReturnData fullBar)
    {
        // currentChestPoint keeps its old value here; UpdateChestPointsFromZero sets it to 0 once
        // the mask has been seen.
        chestPointBar.Value = 1;
        TweenChestPointText(currentChestPoint, ChestPointTarget);
        // Gives the number time to reach the target before ScreenHold is asked to show the urn.
        Tweens.AfterReal(CountTime, () => ScreenHold.Instance.ShowWhenFree(() =>
        {
            var given = new ShopChestReturnData { newMasksWithId = [fullBar] };
            var urn = (SingleRewardPopUp)PopUpManager.Instance.OpenPop(PopupWindowType.SINGLE_REWARD,
                new SingleRewardPopUp.Data(SingleRewardType.LegendaryMaskContainer, given));
            urn.onCloseCallback += () => PopUpManager.Show(PopupWindowType.OPEN_CHEST, new OpenChestPopUp.Data(OpenChestPopUp.ChestType.LegendaryMaskContainer, given,
                spawnPosition: urn.LegendaryMaskContainer, onCloseCallback: _ => UpdateChestPointsFromZero()));
        })).Id(this);
    }

    /// Less may be asked for since they were earned. Only the next chest pays a full bar.
    void UpdateChestPoints()
    {
        int old = currentChestPoint;
        // With 130 points and a target of 100, this gives 100, so the text reads 100/100 and the
        // bar is at 1.
        currentChestPoint = Math.Min(Player.ChestPoints, ChestPointTarget);
        // Without the cast this would divide whole numbers and give 0 until the bar is full.
        chestPointBar.Value = (float)currentChestPoint / ChestPointTarget;
        TweenChestPointText(old, currentChestPoint);
    }

    void UpdateChestPointsFromZero()
    {
        currentChestPoint = 0;
        chestPointBar.Value = 0;
        TweenChestPointText(ChestPointTarget, 0);
        // The pause of 0.6 seconds outlasts the 0.3 that the count down to 0 takes, so the count
        // up starts after it.
        Tweens.AfterReal(FromZeroPause, UpdateChestPoints).Id(this);
    }

    void TweenChestPointText(int oldAmount, int newAmount)
    {
        // Ends a count still running on this text, so that two don't write to it at once.
        Tweens.Complete(chestPointText);
        chestPointText.CountTo(oldAmount, newAmount, CountTime, static points => $"{points}/{ChestPointTarget}").Unscaled().Id(chestPointText);
    }

    /// Where points fly, and what follows when one lands. The tab above the page takes them while their counter is scrolled away.
    (Vector3 Place, Action Landed) LandingOf(Image counter)
    {
        // The counter is used only if the shop is open and its position, turned into the page's
        // own coordinates, lies inside the page's rectangle.
        if (IsOpen && page.Rect.Contains(page.ToLocal(counter.Transform.Position).ToXY())) return (counter.Transform.Position, () => Land(counter.Transform.Bounce));
        var tab = UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Shop];
        return (tab.Transform.Position, () => Land(tab.BounceIcon));

        static void Land(Action bounce)
        {
            bounce();
            AudioManager.Instance.PlayAudio(AudioItem.UI_SHOP_GET_POINT);
        }
    }
}
