/*
 * Handles the token's way into the machine and starts the spin that it pays for. `AwaitSwipe` lets
 * the token bob and opens the input; a drag, flick or tap then ends in `InsertToken`, which closes
 * the input, flies the token to the entrance and only then calls its follow-up. That is
 * `SpinButton_OnClick` for a token, or the video's spin. `isSpinning` makes the input handlers
 * ignore gestures while a result is being played. Token tweens run under `tokenRect` and arrow
 * tweens under `arrowImages`, so each group can be stopped by itself.
 */
namespace Trovanites.Game;

/// A flick or a drag sends the token into the slot, and so does a tap on it.
partial class SlotMachinePopUp
{
    const float TOKEN_START_POS = -770, TOKEN_MAX_POS = -500, MIDDLE_POINT = -635, ENTRANCE_POS = -240, MOVE_LIMIT = 10, SWIPE_TIME = 0.2f, SWIPE_MOVE_LIMIT = 150;
    const float TokenBelow = -1470, Bob = 50, SlotSize = 0.6f, FlightTime = 0.5f, ArrowTime = 0.3f, ArrowStep = 0.5f, ArrowDim = 0.5f;

    float startPosition;
    double startTime;
    Sequence? arrowSequence;

    void ShowFirstToken()
    {
        PlaceToken(TOKEN_START_POS);
        // Must follow `PlaceToken`, which makes the image opaque again.
        tokenImage.Color = Color.White.WithAlpha(0);
        tokenImage.FadeTo(1, 0.3f).Unscaled().Id(tokenRect);
        AwaitSwipe();
    }

    void BringToken()
    {
        PlaceToken(TokenBelow);
        // No gesture may catch the token while it flies in; `AwaitSwipe` opens the input on
        // landing.
        popUpInputDetector!.GameObject.SetActive(false);
        tokenRect.AnchorYTo(TOKEN_START_POS, FlightTime).Ease(Ease.OutBack).Unscaled().Id(tokenRect).OnComplete(AwaitSwipe);
    }

    void AwaitSwipe()
    {
        popUpInputDetector!.GameObject.SetActive(true);
        // Bobs between -770 and -720 without end, until the next `PlaceToken` or `InsertToken`
        // kills the tween.
        tokenRect.AnchorYTo(TOKEN_START_POS + Bob, 1).Ease(Ease.InOutSine).Unscaled().Id(tokenRect).Loops(-1, LoopType.Yoyo);
        PlayArrowFadeEffect();
    }

    void PlaceToken(float y)
    {
        // Running tweens must stop first, or they would overwrite the position, scale and colour
        // set below.
        Tweens.Kill(tokenRect);
        tokenRect.SetAnchoredPositionY(y);
        tokenRect.LocalScale = Vector3.One;
        tokenImage.Color = Color.White;
    }

    void PlayArrowFadeEffect()
    {
        StopArrows(ArrowDim);
        Tweens.AfterReal(ArrowTime, () =>
        {
            // Started only after the arrows have faded to half. The check keeps a second loop from
            // being laid over a running one.
            if (arrowSequence != null) return;
            arrowImages[0].Color = Color.White;
            arrowSequence = Tweens.Sequence().Unscaled().Id(arrowImages).Loops(-1);
            // Each step dims one arrow while the next lights up. The remainder leads from the last
            // back to the first, so the loop closes without a jump.
            for (int i = 0; i < arrowImages.Length; i++)
                arrowSequence.Append(arrowImages[i].FadeTo(ArrowDim, ArrowStep)).Join(arrowImages[(i + 1) % arrowImages.Length].FadeTo(1, ArrowStep));
        }).Id(arrowImages);
    }

    void StopArrows(float alpha = 0)
    {
        Tweens.Kill(arrowImages);
        // Without this the check in `PlayArrowFadeEffect` would keep the light from ever starting
        // again.
        arrowSequence = null;
        foreach (var arrow in arrowImages) arrow.FadeTo(alpha, ArrowTime).Unscaled().Id(arrowImages);
    }

    protected override void PopUpInputDetector_OnBeginDragCall(PointerEvent e)
    {
        if (isSpinning) return;
        PlaceToken(TOKEN_START_POS);
        StopArrows();
        (startTime, startPosition) = (Clock.Real, e.PressPosition.Y);
    }

    protected override void PopUpInputDetector_OnDragCall(PointerEvent e)
    {
        float way = e.Position.Y - startPosition;
        if (isSpinning || MathF.Abs(way) <= MOVE_LIMIT) return;
        // The token follows upwards only, and stops at -500: a way of 135 puts it at -635, a way
        // of 400 still at -500.
        float y = Math.Clamp(TOKEN_START_POS + way, TOKEN_START_POS, TOKEN_MAX_POS);
        tokenRect.SetAnchoredPositionY(y);
        // Shrinks in proportion to the whole way to the entrance, where it would be 0.6. At the
        // drag's limit it is 1 - 0.4 * 270 / 530, about 0.8, and `InsertToken` goes on from there.
        tokenRect.LocalScale = new(1 + (1 - SlotSize) * (y - TOKEN_START_POS) / (TOKEN_START_POS - ENTRANCE_POS));
    }

    protected override void PopUpInputDetector_OnEndDragCall(PointerEvent e)
    {
        if (isSpinning) return;
        float way = e.Position.Y - startPosition;
        // Under 0.2 seconds and over 150 units it is a flick, and its direction alone decides. A
        // slower drag counts by place: the token must have passed -635, halfway to the limit.
        bool isFlick = Clock.Real - startTime < SWIPE_TIME && MathF.Abs(way) > SWIPE_MOVE_LIMIT;
        if (isFlick ? way > 0 : tokenRect.AnchoredPosition.Y > MIDDLE_POINT) InsertToken(SpinButton_OnClick);
        else
        {
            PlaceToken(TOKEN_START_POS);
            AwaitSwipe();
        }
    }

    void PopUpInputDetector_OnClickCall(PointerEvent e)
    {
        if (!isSpinning && e.IsOver(tokenRect)) InsertToken(SpinButton_OnClick);
    }

    void InsertToken(Action then)
    {
        popUpInputDetector!.GameObject.SetActive(false);
        StopArrows();
        Tweens.Kill(tokenRect);
        Tweens.Sequence().Unscaled().Id(tokenRect).Append(tokenRect.AnchorYTo(ENTRANCE_POS, FlightTime)).Join(tokenRect.ScaleTo(SlotSize, FlightTime))
            .Join(tokenImage.FadeTo(0, FlightTime).Ease(Ease.InQuint)).OnComplete(then);
    }

    /// One token, one spin.
    internal void SpinButton_OnClick()
    {
        PlayEntry();
        if (isSpinning) return;
        // With no result to take, the flow goes back through `ResumeSpinning` instead of turning
        // empty reels.
        if (Player.TakeSlotResult() is not { } next)
        {
            Log.Warning("NULL SLOT RESULTS");
            ResumeSpinning();
            return;
        }
        next.ReplaceEventCurrency();
        ShowTokens();
        Spin(next, next.slotTypeList);
    }

    void PlayEntry()
    {
        slotEntryEffect.Play();
        machine.Cabinet.PunchScale(new(0.025f), 0.3f, 8, 0.5f).Unscaled().Id(this);
        machine.ResultShrinkEffect();
    }

    /// Charms, dust and buffs come with the token, so that a save has both or neither.
    void Spin(SlotReturnData result, SlotType[] types)
    {
        isSpinning = true;
        // Set before the reels start, because `FinalizeResult` reads it when they stop.
        slotReturnData = result;
        result.GivePerksAndDust();
        result.GiveBuffs();
        machine.Spin(types, AudioItem.SFX_SLOT_ROLL, () => FinalizeResult(false));
    }
}
