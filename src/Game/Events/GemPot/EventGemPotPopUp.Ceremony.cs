/*
 * Plays what follows once FillGemPot has succeeded. PlayEffect holds the payout back and lets gems
 * fly into the head, OpenDoors turns to the belly, CreateGemFly sends gems up to the counter, and
 * PayOut fills the wallet and goes on to PlayUpdateTier or PlayMaxTier. The steps are timed by
 * tweens whose id is the pop-up, the outline, a text or a gem, so that TerminatePop can stop them
 * by key. UpdateUIToDefault and PlayFoxGlow also serve ReadyThePop, which needs the same look at
 * rest.
 */
namespace Trovanites.Game;

partial class EventGemPotPopUp
{
    /// <summary>
    /// The 7 going in start 0.1 s apart and the 20 coming out 0.05 s apart, so with a flight of 0.7
    /// s the last ones land after 1.3 s and 1.65 s.
    /// </summary>
    const int GemsIn = 7, GemsOut = 20;
    const float GemFlight = 0.7f, SmallGem = 0.25f, LargeGem = 0.45f;
    /// When gems are heard to arrive.
    static readonly float[] Arrivals = [0.7f, 0.8f, 1, 1.2f, 1.45f, 1.55f];

    /// <summary>
    /// Gems on loan from the shared pool. One that flies without being listed here would be missed
    /// by ReturnAllGemObjects.
    /// </summary>
    readonly List<Image> gemObjectList = [];
    /// For what the wallet still waits.
    Action? payOut;

    /// Closed eyes, closed paws, no light.
    void UpdateUIToDefault()
    {
        foreach (var hand in (ReadOnlySpan<Image>)[leftHandImage, rightHandImage])
        {
            // Last among its siblings means over the belly's light, which undoes the order that
            // OpenDoors sets.
            hand.Transform.SetAsLast();
            hand.Sprite = handCloseSprite;
        }
        activatedGlow.GameObject.SetActive(false);
        foreach (var light in (ReadOnlySpan<Image>)[activatingGlowLeftImage, activatingGlowRightImage, activatedGlowImage, glowImage1, glowImage2]) light.SetAlpha(0);
        glow.LocalScale = Vector3.Zero;
    }

    void PlayFoxGlow()
    {
        var outline = glowOutline.Transform;
        outline.LocalScale = Vector3.One;
        glowOutline.SetAlpha(0);
        // Loops until it is killed, one second up and one down. Its id is the outline, not the
        // pop-up, so PlayFoxGlowDisappear can stop it alone.
        Tweens.Sequence().Unscaled().Id(glowOutline).Loops(-1).Append(glowOutline.FadeTo(1, 1)).Join(outline.ScaleTo(1.05f, 1)).Append(glowOutline.FadeTo(0, 1)).Join(outline.ScaleTo(1, 1));
    }

    void PlayFoxGlowDisappear()
    {
        // The endless loop has to go first, or it would pull at the same scale and alpha.
        Tweens.Kill(glowOutline);
        glowOutline.SetAlpha(1);
        glowOutline.Transform.ScaleTo(4, 0.3f).Ease(Ease.InQuart).Unscaled().Id(glowOutline);
        glowOutline.FadeTo(0, 0.3f).Delay(0.15f).Unscaled().Id(glowOutline);
    }

    /// The wallet has everything already: what comes out of the pot is taken back until it has come out.
    void PlayEffect(long cost)
    {
        long gemGet = GemPotEventData.PayoutOf(cost);
        // Say the player had 500, the cost is 100 and the payout 200: the wallet already stands at
        // 600, goes back to 400, and the counter runs from 400 + 100 down to 400. The payout later
        // brings it to 600.
        Player.AddGem(-gemGet);
        payOut = Pending.Promise(() => Player.AddGem(gemGet));
        PlayFoxGlowDisappear();
        for (int i = 0; i < GemsIn; i++) SendIn(i);
        foreach (var light in (ReadOnlySpan<Image>)[activatingGlowLeftImage, activatingGlowRightImage]) light.FadeTo(1, 1).Delay(GemFlight).Id(this);
        AudioManager.Instance.PlayAudio(AudioItem.UI_GEM_POT_CRYSTAL_ENTER);
        // The last gem lands at 1.3 s, the bells swing at 1.4 s and the doors open at 2.4 s.
        // Whoever changes GemsIn, GemFlight or the gaps in SendIn has to move these moments, too.
        Tweens.Sequence().Unscaled().Id(this)
            .Insert(0.1f, gemOwnedText.CountTo(Player.Gem + cost, Player.Gem, 0.6f, Gems))
            .CallAt(1.4f, static () => AudioManager.Instance.PlayAudio(AudioItem.UI_GEM_POT_BELL_SHAKE))
            .Insert(1.4f, leftBell.PunchRotation(new(0, 0, 15), 1, 15)).Insert(1.4f, rightBell.PunchRotation(new(0, 0, -15), 1, 15))
            .CallAt(2.4f, () => OpenDoors(gemGet))
            .Insert(2.4f, activatedGlowImage.FadeTo(1, 0.5f)).Insert(2.4f, tierLook.FadeTo(0, 0.2f)).Insert(2.9f, activatedGlowImage.FadeTo(0, 0.5f));
    }

    /// From the counter into the head. The hole shines brighter with each.
    void SendIn(int index)
    {
        // From 0.3 for the first gem to 0.9 for the seventh, which alone lets the light fade
        // afterwards.
        float strength = 0.3f + 0.1f * index;
        var start = gemOwnedText.Transform.Position with { X = 0 };
        Send(start, gemEndPos.Position, 0.1f * index, EffectRandom.Range(10f, 300f), SmallGem, LargeGem, () => PlayHoleGlowEffect(strength, strength, index == GemsIn - 1));
    }

    /// Bends aside half way.
    void Send(Vector3 from, Vector3 to, float delay, float aside, float size, float endSize, Action? landed = null)
    {
        var gem = CreateGemObject(from, size);
        var middle = (from + to) / 2 + new Vector3(EffectRandom.Range(0, 2) == 0 ? -aside : aside, 0, 0);
        // The wait bears the gem's id as well, so ReturnGemObject also stops a gem that hasn't set
        // off yet.
        Tweens.AfterReal(delay, () =>
        {
            gem.GameObject.SetActive(true);
            gem.Transform.ScaleTo(endSize, GemFlight).Unscaled().Id(gem);
            gem.Transform.Path([middle, to], GemFlight).Unscaled().Id(gem).OnComplete(() =>
            {
                ReturnGemObject(gem);
                landed.Raise();
            });
        }).Id(gem);
    }

    void PlayHoleGlowEffect(float scale, float alpha, bool fadeOut)
    {
        var lights = (Image[])[glowImage1, glowImage2];
        foreach (var light in lights) light.FadeTo(alpha, 0.05f).Unscaled().Id(this);
        // Overshoots by 0.1 and settles, 0.1 s in all, which is just the gap between two landings.
        // The scale then stays until the next gem or UpdateUIToDefault.
        Tweens.Sequence().Unscaled().Id(this).Append(glow.ScaleTo(scale + 0.1f, 0.05f)).Append(glow.ScaleTo(scale, 0.05f)).OnComplete(() =>
        {
            if (fadeOut) foreach (var light in lights) light.FadeTo(0, 0.2f).Unscaled().Id(this);
        });
    }

    void OpenDoors(long gemGet)
    {
        AudioManager.Instance.PlayAudio(AudioItem.UI_GEM_POT_DOOR_OPEN);
        foreach (var (i, hand) in ((Image[])[leftHandImage, rightHandImage]).Index())
        {
            // The fox's picture is child 0 of the pot, so the paws become 1 and 2: over the fox,
            // but under the lights of belly and head.
            hand.Transform.SiblingIndex = i + 1;
            hand.Sprite = handOpenSprite;
        }
        activatedGlow.GameObject.SetActive(true);
        foreach (var effect in (ReadOnlySpan<ParticleSystem>)[auraEffect, doorOpenEffect, starEffect]) effect.Play();
        CreateGemFly(gemGet);
    }

    void CreateGemFly(long gemGet)
    {
        for (int i = 0; i < GemsOut; i++)
            Send(CurrencyManager.GetRandomRectanglePosition(activatedGlow.Position, 150, 120), gemOwnedText.Transform.Position, 0.05f * i, EffectRandom.Range(5f, 400f), LargeGem, SmallGem);
        var show = Tweens.Sequence().Unscaled().Id(this);
        foreach (float moment in Arrivals) show.CallAt(moment, static () => AudioManager.Instance.PlayAudio(AudioItem.UI_GEM_POT_CRYSTAL_REACH));
        // The first gem takes GemFlight to reach the counter, and the payout comes with it, not
        // with the last. If the sequence is killed before that, TerminatePop pays instead.
        show.CallAt(GemFlight, () => PayOut(gemGet));
    }

    void PayOut(long gemGet)
    {
        // Has to be read before payOut raises the amount, or the counter would have no distance to
        // run.
        long previousGemOwned = Player.Gem;
        payOut.Raise();
        gemOwnedText.CountTo(previousGemOwned, Player.Gem, 1.15f, Gems).Unscaled().Id(this).OnComplete(() =>
        {
            gemOwnedText.Transform.PunchScale(new(0.5f), 0.2f, 10, 0).Unscaled().Id(gemOwnedText);
            ShowGemAddedAmount(gemGet);
            UpdateUIToDefault();
            starEffect.Stop();
            auraEffect.Stop();
            // PlayUpdateTier unlocks the buttons that InvestButton_OnClick has locked. PlayMaxTier
            // leaves them locked and brings a close button of its own.
            if (IsMaxTier) PlayMaxTier();
            else PlayUpdateTier();
        });
    }

    void ShowGemAddedAmount(long gemGetAmount)
    {
        // A fade still running from the last time would dim the new amount.
        Tweens.Kill(gemAmountAddedText);
        gemAmountAddedText.SetAlpha(1);
        gemAmountAddedText.Value = "+" + LongConversion.GemDisplayString(gemGetAmount);
        gemAmountAddedText.FadeTo(0, 0.2f).Delay(0.8f).Id(gemAmountAddedText);
    }

    void PlayUpdateTier()
    {
        // The large panel gets the new amounts first and shrinks onto the row. The row takes them
        // over only when the panel has landed, and gets back the alpha that PlayEffect took from
        // it.
        UpdateTier(nextGemInvestAmountText, nextGemGetAmountText, Events.GemPotTier);
        nextGemTier.GameObject.SetActive(true);
        nextGemTier.LocalScale = new(3);
        nextGemTier.ScaleTo(1, 0.2f).Ease(Ease.OutQuart).Unscaled().Id(this).OnComplete(() =>
        {
            nextGemTier.GameObject.SetActive(false);
            UpdateTier(gemInvestAmountText, gemGetAmountText, Events.GemPotTier);
            tierLook.Alpha = 1;
            ToggleButtons(true);
            PlayFoxGlow();
        });
    }

    /// Only the fox is left, in a light of its own, and has something to say.
    void PlayMaxTier()
    {
        infoButton.IsEnabled = false;
        foreach (var cover in coverAreas) cover.SetActive(false);
        foreach (var part in fadingParts) part.FadeTo(0, MAX_TIER_FADE_DURATION).Unscaled().Id(this);
        // Waits out the fade, so that the spot light comes on when scenery and frame are gone.
        Tweens.AfterReal(MAX_TIER_FADE_DURATION, () =>
        {
            spotLightEffect.SetActive(true);
            AudioManager.Instance.PlayAudio(AudioItem.UI_GEM_POT_MAX_TIER);
            maxTierDialogue.TypeTo(Words("UI_POPUP_GEM_POT_MAX_TIER_DIALOGUE"), LettersPerSecond).Unscaled().Id(this)
                .OnComplete(() => maxTierCloseButton.Transform.ScaleTo(1, 0.3f).Unscaled().Id(this));
        }).Id(this);
    }

    Image CreateGemObject(Vector3 position, float scale)
    {
        var gem = UIManager.Instance.GemObjectPool.GetObject();
        gemObjectList.Add(gem);
        // The parent comes before the scale, which is relative to it.
        gem.Transform.SetParent(popMain);
        (gem.Transform.Position, gem.Transform.LocalScale) = (position, new(scale));
        return gem;
    }

    void ReturnGemObject(Image gem)
    {
        // No tween may go on moving a gem that the pool can lend again, and no pooled gem stays a
        // child of this pop-up.
        Tweens.Kill(gem);
        gem.Transform.SetParent(UIManager.Instance.topLayerUIParent);
        gem.GameObject.SetActive(false);
        UIManager.Instance.GemObjectPool.ReturnObject(gem);
        gemObjectList.Remove(gem);
    }

    void ReturnAllGemObjects()
    {
        // Goes through a copy, because ReturnGemObject takes each gem out of the list during the
        // loop.
        foreach (var gem in gemObjectList.ToArray()) ReturnGemObject(gem);
    }
}
