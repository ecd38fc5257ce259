/*
 * Drops masks and opens the portal of a void monster. Each mask hops to the ground, rests, is
 * credited and then flies to the button in the HUD, while OpenVoidWarp marks the warp as open,
 * places the effect by the portal bone and hides the body soon after. Everything starts from
 * PlayDeathAnimation.
 */
namespace Trovanites.Game;

/// What only mask and void monsters leave behind.
partial class Monster
{
    const float MaskPatch = 100, MaskWay = 0.3f, MaskHop = 70, MaskRests = 0.8f, MaskFlight = 0.4f, MaskGrowth = 1.22f;
    const float WarpAfter = 0.2f, SwallowedAfter = 0.8f;

    void DropMasks()
    {
        var from = MaskPoint;
        // A fraction counts as a whole mask: a multiplier of 1.5 drops two, and 0 drops none.
        for (double left = EventsManager.Instance.GetMultiplier(EventCode.MaskWraith); left > 0; left--) DropMask(from);
    }

    static void DropMask(Vector3 from)
    {
        // Promised before the animation starts and kept 1.1 seconds later, when the mask leaves
        // the ground.
        var receive = Pending.Promise(static () => PlayerManager.Instance.IncreaseUnidentifiedMask(1, true),
            static saved => saved.unidentifiedMasks += PlayerManager.MasksOf(1, true));
        var mask = EffectManager.Instance.CreateNewMaskDropEffect(from);
        mask.ShadowSetActive(true);
        var place = CurrencyManager.CalculateZPos(CurrencyManager.GetRandomRectanglePosition(from, MaskPatch, MaskPatch));
        // Runs beside the hop: the whole item slides over the ground while its inner object rises
        // and falls, both for 0.3 seconds.
        mask.Transform.MoveTo(place, MaskWay);
        Tweens.Sequence().Append(mask.ItemObject.LocalMoveYTo(MaskHop, MaskWay / 2).Ease(Ease.OutQuad)).Append(mask.ItemObject.LocalMoveYTo(0, MaskWay / 2).Ease(Ease.InQuad))
            .Interval(MaskRests).OnComplete(() =>
            {
                receive();
                HUDUIManager.Instance.MakeRoomForNewMasks();
                mask.ShadowSetActive(false);
                mask.Transform.ScaleTo(mask.Transform.LocalScale.X * MaskGrowth, MaskFlight);
                mask.Transform.MoveTo(HUDUIManager.Instance.NewMaskButtonPos, MaskFlight).OnComplete(() => ReachButton(mask));
            });
    }

    static void ReachButton(ItemDropInGame mask)
    {
        mask.GameObject.SetActive(false);
        // Asked on arrival, as the masks may have been identified during the flight.
        bool isWaiting = PlayerManager.Instance.UnidentifiedMasks > 0;
        HUDUIManager.Instance.ToggleNewMaskClaimButton(isWaiting);
        if (isWaiting) TutorialManager.Instance.StartMaskDropTutorial();
    }

    /// A portal opens on the body and takes the heroes along.
    void OpenVoidWarp()
    {
        GameViewManager.Instance.IsWarpOpen = true;
        TutorialManager.Instance.MilestoneClaiming(on: true, toggleSwipe: false, holder: ScreenHolder.Warp);
        var warp = EffectManager.Instance.CreateVoidWarpEffect();
        portalBoneFollower.Refresh();
        warp.Init(portalBoneFollower.Transform, new(0.15f, 0.2f));
        Tweens.AfterReal(WarpAfter, () =>
        {
            // Moves the portal under the effect manager well before the body is switched off at
            // 0.8 seconds.
            warp.Transform.SetParent(EffectManager.Instance.Transform);
            warp.Transform.SetLocalPositionZ(0);
            warp.ToggleSortingLayer(true);
            warp.GameObject.SetActive(true);
            warp.PlayEffect();
            OrbsRailUIView.Instance.ToggleOrbsBarOverlay(true);
        });
        // Comes after the rewards at 0.73 seconds. It hides the object, while the state and the
        // rig are reset by DisableMonster.
        Tweens.AfterReal(SwallowedAfter, () => GameObject.SetActive(false));
    }
}
