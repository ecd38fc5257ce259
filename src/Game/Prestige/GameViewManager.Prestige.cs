/*
 * Plays the light show of a prestige on the battle ground and pays out what was won.
 * PrestigeStartGlow lights the heroes and sets off sparks, PrestigeMoveGlow turns the lights into
 * wisps that float behind the merchant, and PrestigeExplodeGlow draws them together and pays the
 * inventory. A resumed prestige enters through InitPrestigeMoveGlow instead of the first two. The
 * steps share the effect arrays and prestigeSouls, and later ones kill the tweens of earlier ones.
 * AddPrestige must have filled the arrays before any of them runs.
 */
namespace Trovanites.Game;

/// The heroes leave as lights, which float behind the merchant's visit and bring at its end what was won.
partial class GameViewManager
{
    /// <summary>
    /// Times are in seconds and depend on each other. In PrestigeExplodeGlow the lights gather for
    /// 1, are sucked in for SuckedIn (until 2.5) and finish shrinking 0.2 later (2.7), so Burst at
    /// 3 comes after all of it. Lengthen one and Burst must move too.
    /// </summary>
    const float GlowAbove = 150, WispBehind = 10, WispsLeave = 1.5f, SoulFlight = 0.3f, SuckedIn = 1.5f, Burst = 3, EffectsEnd = 2;
    const int WispShift = 3, BurstDepth = 800;

    /// <summary>
    /// Both arrays run parallel to heroPositions: index i is the same hero in each.
    /// </summary>
    ParticleSystemEffect[] glowEffects = [], glowWispEffects = [];
    ParticleSystemEffect slotGlowWispEffect = null!;
    /// Four for the heroes' lights, one for that of the slot machine.
    Transform[] prestigePositions = [];
    Transform prestigeCentrePosition = null!;
    SpriteRenderer blackOverlayBackground = null!;
    HeroSelectSceneItem[] heroSelectSceneItems = [];
    NonPlayableCharacter merchantNpc = null!;
    /// <summary>
    /// Sparks now in the air, filled by AddSoul and emptied by CancelPrestigeSouls.
    /// </summary>
    readonly List<Transform> prestigeSouls = [];

    /// The ground grows dark, the heroes stay bright.
    public Tween ShowBlackOverlayBackground(float duration, float opacity) => Show(blackOverlayBackground, opacity, duration).Unscaled();
    /// <summary>
    /// Unscaled, like its counterpart, so the fade keeps its duration whatever the game's time
    /// scale. The tween is returned so that a caller can chain to it.
    /// </summary>
    public Tween HideBlackOverlayBackground(float duration) => Hide(blackOverlayBackground, duration).Unscaled();

    public void PrestigeStartGlow()
    {
        long souls = PlayerManager.Instance.PrestigeSouls;
        for (int i = 0; i < glowEffects.Length; i++)
        {
            var glow = glowEffects[i];
            // The wisp is put in the same place now, so that it can later take over exactly where
            // the glow stood.
            glow.Transform.Position = glowWispEffects[i].Transform.Position = heroPositions[i].Transform.Position + new Vector3(0, GlowAbove, -10);
            glow.PlayEffect();
            glow.Transform.ScaleTo(2, 2);
            for (int left = SparksAt(i, souls); left > 0; left--) AddSoul(glow.Transform.Position);
        }
    }

    /// <summary>
    /// Spreads the souls as sparks over four glows. Below 4 the first glows get one each. From 4 to
    /// 20 each gets a quarter and the first ones the remainder: 7 souls give 2, 2, 2, 1. From 21 on
    /// it stays at 5 each, so there are never more than 20 sparks to draw for four glows.
    /// </summary>
    internal static int SparksAt(int glow, long souls) => souls switch
    {
        >= 21 => 5,
        >= 4 => (int)(souls / 4) + (glow < souls % 4 ? 1 : 0),
        _ => glow < souls ? 1 : 0,
    };

    void AddSoul(Vector3 place)
    {
        // Without an effect no spark is listed, so prestigeSouls can hold fewer than SparksAt
        // asked for. CollectSouls therefore divides by the list's real count.
        if (EffectManager.Instance.CreateSoulTranscendEffect(place) is not { } soul) return;
        prestigeSouls.Add(soul);
        Tweens.After(1, () =>
        {
            soul.MoveAdding(new(EffectRandom.Range(30f, 150f), EffectRandom.Range(-50f, 100f), 0), 1);
            soul.ScaleAdding(new(0.2f, 0.2f, 0), 1);
        }).Id(soul);
    }

    /// The lights take the heroes' colours and drift over to the other side, the souls fly to their counter.
    public void PrestigeMoveGlow()
    {
        PrestigeStopGlow();
        foreach (var wisp in glowWispEffects) wisp.PlayEffect();
        // Read at once and kept for the delayed step, so a change of the team in the meantime does
        // not alter the colours. A place without a hero gives null, and its wisp keeps its colour.
        Color?[] colours = [.. heroPositions.Select(static p => (p.AssignedCharacter as Hero)?.HeroSettings.LinkColor)];
        Tweens.After(WispsLeave, () =>
        {
            for (int i = 0; i < glowWispEffects.Length; i++) SendWisp(i, colours[i]);
            CollectSouls();
        });
        // At normal speed the sparks start at 1.5 and land after 0.3, so they are hidden at 1.8.
        // The wisps start at 1.5 too and travel for 1.5, so the floating begins at 3, when they
        // have arrived.
        Tweens.AfterReal(WispsLeave + SoulFlight, CancelPrestigeSouls);
        Tweens.AfterReal(2 * WispsLeave, PrestigeFloatGlow);
    }

    /// Behind the merchant and his machine.
    Vector3 WispTarget(int index, float aside)
    {
        // The remainder wraps the index round the monsters' places: with five of them, wisp 1 goes
        // to place 4 and wisp 2 to place 0.
        var place = monsterPositions[(index + WispShift) % monsterPositions.Count].Transform.Position + new Vector3(aside, 100, 0);
        // Z is raised to at least 10 beyond the merchant's, so a wisp is not drawn in front of
        // him. A place that already lies deeper keeps its own depth.
        return place with { Z = MathF.Max(place.Z, merchantNpc.Transform.Position.Z + WispBehind) };
    }

    void SendWisp(int index, Color? colour)
    {
        var wisp = glowWispEffects[index];
        if (colour is { } ofHero) wisp.ChangeColour(ofHero);
        var way = WispTarget(index, index is 1 or 2 ? 100 : -50) - wisp.Transform.Position;
        // Both moves are relative, so they add up: the long drift to the target, and a short nudge
        // up for even wisps and down for odd ones, which bends the way and leaves them at
        // different heights.
        wisp.Transform.MoveAdding(way, WispsLeave).Ease(Ease.OutSine);
        wisp.Transform.MoveAdding(new(0, index % 2 == 0 ? 70 : -70, 0), 0.5f);
    }

    void CollectSouls()
    {
        var player = PlayerManager.Instance;
        long souls = player.TranscendingSouls, sparks = prestigeSouls.Count;
        // With no spark to carry them the souls are credited at once, otherwise they would be
        // lost.
        if (sparks == 0) player.AddInventorySouls(souls);
        for (int i = 0; i < sparks; i++)
        {
            // The shares add up to exactly the total, the first sparks taking the remainder: 10
            // souls on 4 sparks give 3, 3, 2, 2. Each share is credited only when its own spark
            // reaches the counter.
            long share = souls / sparks + (i < souls % sparks ? 1 : 0);
            var counter = Util.ConvertIconPosInTextToWorldPos(HUDUIManager.Instance.SoulText, false) with { Z = prestigeSouls[i].Position.Z };
            prestigeSouls[i].MoveTo(counter, SoulFlight).OnComplete(() => player.AddInventorySouls(share));
        }
    }

    /// <summary>
    /// Hides the sparks and forgets them. A second call finds an empty list and does nothing.
    /// </summary>
    public void CancelPrestigeSouls()
    {
        foreach (var soul in prestigeSouls) soul.GameObject.SetActive(false);
        prestigeSouls.Clear();
    }

    /// In figures of eight.
    public void PrestigeFloatGlow()
    {
        for (int i = 0; i < glowWispEffects.Length; i++)
        {
            var wisp = glowWispEffects[i].Transform;
            // Ends the drift first. Left running, it would pull against the path, whose middle is
            // the place where the wisp is now.
            Tweens.Kill(wisp);
            Vector3 place = wisp.Position;
            float side = i % 2 == 0 ? 1 : -1;
            Vector3 At(float x, float y) => place + new Vector3(x * side, y, 0);
            // The path ends where it starts, so the endless loop has no jump. Odd wisps fly it
            // mirrored, and each has its own random time per round, so they do not move in step.
            // Only Tweens.Kill on the wisp's transform ends it.
            wisp.Path([place, At(-50, -50), At(-100, 0), At(-50, 50), At(50, -50), At(100, 0), At(50, 50), place], EffectRandom.Range(7f, 10f)).Ease(Ease.Linear).Loops(-1);
        }
    }

    /// The lights of a prestige that was interrupted are there at once.
    public void InitPrestigeMoveGlow()
    {
        for (int i = 0; i < glowWispEffects.Length; i++)
        {
            glowWispEffects[i].PlayEffect();
            // Put straight at the target, with no flight, no hero's colour and no sparks. The
            // merchant must exist already, as WispTarget reads his depth.
            glowWispEffects[i].Transform.Position = WispTarget(i, -50);
        }
        PrestigeFloatGlow();
    }

    public void PrestigeStopGlow() => EndLights(glowEffects, glowEffects);
    /// <summary>
    /// The slot machine's light is stopped with the others but not renewed here, because
    /// InitSlotGlow restores its size before each use.
    /// </summary>
    public void PrestigeStopWispGlow() => EndLights([.. glowWispEffects, slotGlowWispEffect], glowWispEffects);

    static void EndLights(ParticleSystemEffect[] lights, ParticleSystemEffect[] renewed)
    {
        foreach (var light in lights)
        {
            Tweens.Kill(light.Transform);
            light.StopEffect();
        }
        // Colour and size are reset only 2 seconds after the stop, so that particles still fading
        // do not change before the player's eyes. A renewed light that is played again sooner
        // would be reset while it shines.
        Tweens.After(EffectsEnd, () =>
        {
            foreach (var light in renewed)
            {
                light.ChangeColour(Color.White);
                light.Transform.LocalScale = Vector3.One;
            }
        });
    }

    /// What the slot machine has brought joins the heroes' lights.
    public void InitSlotGlow()
    {
        slotGlowWispEffect.Transform.LocalPosition = Vector3.Zero;
        // SuckIn leaves the light shrunk, so its size is restored before it is shown again.
        slotGlowWispEffect.Transform.LocalScale = Vector3.One;
        slotGlowWispEffect.GameObject.SetActive(true);
        slotGlowWispEffect.PlayEffect();
    }

    /// All lights are sucked into the middle, and what they held bursts out and flies to its counters.
    public void PrestigeExplodeGlow()
    {
        // The slot machine's light must come last: light i goes to prestigePositions[i], and the
        // fifth place is meant for it.
        ParticleSystemEffect[] lights = [.. glowWispEffects, slotGlowWispEffect];
        for (int i = 0; i < lights.Length; i++)
        {
            // Ends the endless figure of eight, which would otherwise fight the move.
            Tweens.Kill(lights[i].Transform);
            lights[i].Transform.MoveTo(prestigePositions[i].Position, 1).Ease(Ease.InSine);
        }
        Tweens.After(1, () => SuckIn(lights));
        Tweens.After(Burst, PayInventory);
    }

    void SuckIn(ParticleSystemEffect[] lights)
    {
        prestigeCentrePosition.LocalEuler = Vector3.Zero;
        // The lights are children of the centre, so turning it while they move to its local zero
        // makes them spiral inwards. After almost four turns it comes to rest at -360 degrees,
        // which looks the same as upright.
        prestigeCentrePosition.RotateBy(-1400, SuckedIn).Ease(Ease.InQuint).OnComplete(() => prestigeCentrePosition.LocalRotateTo(new Vector3(0, 0, -360), 0.5f));
        foreach (var light in lights)
        {
            Tweens.Kill(light.Transform);
            light.Transform.LocalMoveTo(Vector3.Zero, SuckedIn).Ease(Ease.InSine);
            // Adds -0.7 to the scale, so a light of size 1 ends at 0.3.
            light.Transform.ScaleAdding(new(-0.7f, -0.7f, 0), SuckedIn).Ease(Ease.InSine).Delay(0.2f);
        }
    }

    /// <summary>
    /// Sends every inventory amount flying from the centre. The amounts are read before
    /// PrestigeComplete is called; keep that order when adding another currency.
    /// </summary>
    void PayInventory()
    {
        var (player, currency) = (PlayerManager.Instance, CurrencyManager.Instance);
        var centre = prestigeCentrePosition.Position + new Vector3(0, 0, BurstDepth);
        // Indices of the team places whose slot machine buff has an amount above zero. Places
        // without a buff are left out.
        int[] buffed = [.. Enumerable.Range(0, HeroesManager.TEAM_SIZE).Where(static i => HeroesManager.Instance.SlotMachineBuffs[i] is { Amount: > 0 })];
        HUDUIManager.Instance.ShowGemText();
        currency.CreateSoulExplosion(player.InventorySouls, 20, centre, new(centre, 800, 800), null, unscaledTime: false, 0.5f, 0.5f, 950, addCurrency: true);
        currency.CreateRectangleGemExplosion(player.InventoryGem, 20, centre, new(centre, 600, 600),
            CurrencyManager.ExplosionType.Burst, isUI: true, flight: new(Offset: -450));
        currency.CreateSlotMachineExplosion(player.InventoryMask, player.InventoryRune, player.InventoryPerk, buffed, 10, centre, new(centre, 400, 400));
        PayEventCurrency(EventsManager.Instance, OrbsRailUIView.OnCanvas(prestigeCentrePosition.Position));
        EffectManager.Instance.CreatePrestigeBurstEffect(prestigeCentrePosition.Position, null);
        if (player.InventoryGem > 0) AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.Transcend, "SlotMachine", player.InventoryGem);
        player.PrestigeComplete();
        PrestigeStopWispGlow();
    }

    static void PayEventCurrency(EventsManager events, Vector3 from)
    {
        int earned = events.InventoryEventCurrency;
        if (earned < 1) return;
        // Taken out of the inventory before it is collected, so a second call finds nothing left
        // to pay.
        events.AddInventoryEventCurrency(-earned);
        // The season may have begun meanwhile.
        if (HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop) is { IsTracking: false }) HUDUIManager.Instance.UpdateEventButton(EventCode.PickUpShop, playAppear: false);
        EventPickUpShopButton.Collect(earned, 20, from, 600);
    }

    public void ShowMerchantNPC()
    {
        merchantNpc.Activate();
        AudioManager.Instance.PlayAudio(AudioItem.SFX_MERCHANT_APPEAR);
    }

    /// He sets it down before the player.
    public void ShowSlotMachineAnimation()
    {
        merchantNpc.PlayOtherAnimation();
        AudioManager.Instance.PlayAudio(AudioItem.SFX_SLOT_APPEAR);
    }

    public void HideMerchantNPC()
    {
        merchantNpc.Deactivate();
        AudioManager.Instance.PlayAudio(AudioItem.SFX_MERCHANT_LEAVE);
    }

    public void ShowHeroSelectCircles() => ToggleHeroSelectCircles(true);
    public void HideHeroSelectCircles() => ToggleHeroSelectCircles(false);

    void ToggleHeroSelectCircles(bool on)
    {
        foreach (var circle in heroSelectSceneItems) circle.GameObject.SetActive(on);
    }

    /// All of them, or the one at a place.
    public void ToggleHeroSelectCirclesLight(bool toggle, bool updateAll, int index)
    {
        // A negative index lights nothing, while one past the last circle throws. With updateAll
        // the index is ignored.
        if (!updateAll && index >= 0) heroSelectSceneItems[index].ToggleLightUp(toggle);
        if (!updateAll) return;
        foreach (var circle in heroSelectSceneItems) circle.ToggleLightUp(toggle);
    }
}
