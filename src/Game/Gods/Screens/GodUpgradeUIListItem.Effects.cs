/*
 * Plays what follows a purchase or a talent choice on a god's row: the gain in percent, new
 * talents, his arrival and the dots of chosen talents. The larger sequences share the row as their
 * id, and each completes the one before it, so that its closing step still runs and two never move
 * the same parts. The gain text and the god's icon have ids of their own and can play alongside.
 * All use unscaled time.
 */
namespace Trovanites.Game;

/// What a purchase brings is seen at once.
partial class GodUpgradeUIListItem
{
    const float Step = 0.2f, Rise = 100, JumpHeight = 100, Aside = 50, GainTime = 0.7f, GainRise = 46, ShownFor = 1, FlyTime = 0.3f, ArrivalY = 280, DotTime = 0.5f;

    /// He shows himself before he takes his place.
    bool isArriving;

    void PlayGain(float gain)
    {
        // Ends a gain still in flight first; otherwise its last step would hide the new text.
        Tweens.Complete(gainText);
        statDesc.Transform.Bounce();
        // `gain` is a share: 0.125 shows as "+12.5%".
        gainText.Value = $"+{GodSettingsAssets.PercentText(gain)}%";
        gainText.Color = Color.White;
        gainText.Rectangle.SetAnchoredPositionY(StatY + 34);
        gainText.GameObject.SetActive(true);
        // Rises from 34 to 80 above the stat's line while fading; the differing eases keep it
        // readable at first.
        Tweens.Sequence().Unscaled().Id(gainText).Append(gainText.Rectangle.AnchorYTo(StatY + 34 + GainRise, GainTime).Ease(Ease.OutCubic))
            .Join(gainText.FadeTo(0, GainTime).Ease(Ease.InCubic))
            .OnComplete(() => gainText.GameObject.SetActive(false));
    }

    /// The two new talents jump from the button to the god.
    void PlayLevelUp()
    {
        levelUpEffect.Restart();
        Tweens.Complete(this);
        EffectManager.Instance.CreateGodTalentUnlockEffect(Transform.Position, Transform);
        var from = upgradeButton.Transform.Position;
        var flight = Tweens.Sequence().Unscaled().Id(this);
        for (int i = 0; i < newTalents.Length; i++)
        {
            var talent = newTalents[i].Transform;
            // The two talents of the newest open tier: with one tier open 0 and 1, with three 4
            // and 5. The level must already be raised and at least one tier open, or the index is
            // negative.
            newTalents[i].Sprite = AssignedGod.Settings.TalentSprite(2 * (AssignedGod.OpenTiers - 1) + i);
            (talent.Position, talent.LocalScale) = (from + new Vector3(i == 0 ? -Aside : Aside, 0, 0), Vector3.Zero);
            talent.GameObject.SetActive(true);
            // Up to 0.2 seconds both rise and grow, until 0.4 they hang still, and by 0.6 they
            // have jumped into the icon while shrinking.
            flight.Insert(0, talent.MoveYTo(from.Y + Rise, Step)).Insert(0, talent.ScaleTo(1, Step))
                .Insert(2 * Step, talent.Jump(godIcon.Transform.Position, JumpHeight, 1, Step)).Insert(2 * Step, talent.ScaleTo(0.2f, Step));
        }
        flight.OnComplete(() =>
        {
            foreach (var talent in newTalents) talent.GameObject.SetActive(false);
            // Lets an earlier punch finish, so that the new one starts from the icon's resting
            // size.
            Tweens.Complete(godIcon);
            godIcon.Transform.PunchScale(new(0.2f), Step).Unscaled().Id(godIcon);
        });
    }

    void PlayArrival()
    {
        Tweens.Complete(this);
        var body = godUnlockEffect.Transform;
        (body.LocalPosition, body.LocalScale) = (new(0, ArrivalY, 0), Vector3.Zero);
        godUnlockEffect.GameObject.SetActive(true);
        glowEffect.GameObject.SetActive(true);
        // Grows for 0.2 seconds, stays until 1, then flies to his icon while shrinking to half,
        // 1.3 in all.
        Tweens.Sequence().Unscaled().Id(this).Append(body.ScaleTo(1, Step)).Interval(ShownFor - Step).Call(() =>
        {
            glowEffect.GameObject.SetActive(false);
            // Started from the call, so the icon's position is read at take-off. It has its own id
            // because it runs outside the sequence, and is completed below in case it lags behind.
            body.MoveTo(godIcon.Transform.Position, FlyTime).Ease(Ease.InQuint).Unscaled().Id(godUnlockEffect);
        }).Append(body.ScaleTo(0.5f, FlyTime).Ease(Ease.InQuint)).OnComplete(() =>
        {
            Tweens.Complete(godUnlockEffect);
            godUnlockEffect.GameObject.SetActive(false);
            isArriving = false;
            ShowGod();
            levelUpEffect.Restart();
            // He had no strength before, so the whole amount is the gain.
            PlayGain(AssignedGod.CurrentStatAmount);
        });
    }

    void ShowTalentDots()
    {
        for (int tier = 0; tier < talentDots.Length; tier++)
        {
            int chosen = AssignedGod.TalentUnlock[tier];
            // -1 means no choice yet, and the dot stays hidden.
            talentDots[tier].GameObject.SetActive(chosen >= 0);
            if (chosen >= 0) talentDots[tier].Sprite = AssignedGod.Settings.TalentSprite(chosen);
        }
    }

    /// One after another, when the player comes back from his choice.
    void PlayNewTalentDots()
    {
        Tweens.Complete(this);
        // Must be collected before `ShowTalentDots` turns the chosen ones on, or new dots couldn't
        // be told from old.
        var dots = Array.FindAll(talentDots, static dot => !dot.GameObject.ActiveSelf);
        ShowTalentDots();
        var sequence = Tweens.Sequence().Unscaled().Id(this);
        // Of the dots that were hidden, those now active are the new ones. All turn transparent at
        // once, then fade in by turns of 0.5 seconds, so two take a second.
        foreach (var dot in dots.Where(static dot => dot.GameObject.ActiveSelf))
        {
            dot.Color = Color.White.WithAlpha(0);
            sequence.Call(() => EffectManager.Instance.CreateTalentUnlockEffect(dot.Transform.Position, dot.Transform)).Append(dot.FadeTo(1, DotTime));
        }
    }
}
