/*
 * Fills, animates and updates the talent tree of the shown hero. SkillItemAnimation slides the
 * talents out and makes newly opened ones look locked until a delayed callback flashes them open,
 * while BindTalents writes the plain state of nodes and lines. After a point is spent, UpdateNodes
 * looks for a new link and leaves the showing to TriggerConnectSkill. A reset empties the lines
 * and binds again once the currency effect reports back. A place in passiveSkillItems must mean
 * the same talent in Hero.AllPassiveSkillData.
 */
namespace Trovanites.Game;

/// The tree of talents: even places are the left branch, odd ones the right, the last joins them.
partial class HeroInfoPopUp
{
    const float OpeningStep = 0.1f, OpeningDelay = 0.2f, RevealDelay = 0.4f, LineTime = 0.3f;
    const int TalentPointsShown = 20;

    /// Whoever leaves before it has seen nothing yet.
    Tween? reveal;

    int LastNode => passiveSkillItems.Length - 1;

    /// <summary>
    /// Side 0 is the even branch and side 1 the odd one, the same index that fillLines uses.
    /// </summary>
    int ConnectedOn(int side) => side == 0 ? Hero.LeftConnectedPassiveSkillsCount : Hero.RightConnectedPassiveSkillsCount;

    void BindTalents()
    {
        for (int i = 0; i < passiveSkillItems.Length; i++)
        {
            var (node, talent) = (passiveSkillItems[i], Hero.AllPassiveSkillData[i]);
            node.TriggeredSkillUnlocked = talent.TriggeredSkillUnlocked;
            node.AssignPassiveSkill(talent, Hero);
            // A talent whose opening has not been shown yet is passed 0 points, whatever the hero
            // has to spend.
            node.UpdateLevelUpIcon(talent.TriggeredSkillUnlocked ? Hero.PassiveSkillPoints : 0, false);
            // The last talent can be open with only one branch leading to it. CompleteBranch is
            // null when there is no such branch to show, and then the node stays as
            // AssignPassiveSkill left it.
            if (i == LastNode && talent is { IsLock: false, IsConnected: false } && Hero.CompleteBranch is { } left) node.HalfConnectedSkillUIUpdate(left);
        }
        for (int side = 0; side < 2; side++) fillLines[side].FillAmount = TalentBranchLine.FillOf(ConnectedOn(side));
        UpdateAvailableSkillPoints();
    }

    /// The talents slide out of the last one, each along its branch.
    void SkillItemAnimation()
    {
        var opening = Tweens.Sequence().Delay(OpeningDelay).Unscaled().Id(this);
        for (int k = 0; k < LastNode; k++)
        {
            passiveSkillItems[k].Transform.LocalPosition = new(NodePlace(LastNode), 0);
            Hero.CheckNextPassiveSkill(k + 1, false);
            var way = new List<Vector3>();
            // The path starts at the outermost place of the same branch and steps inwards by two
            // until k itself. With LastNode 10, talent 4 passes 8, 6, 4 and talent 5 passes 9, 7,
            // 5.
            for (int on = LastNode - 2 + k % 2; on >= k; on -= 2) way.Add(new(NodePlace(on), 0));
            // Time grows with the number of stops, so the talents move at one pace per step: three
            // stops take 0.3 seconds. The first two have the longest way and set off one step
            // before the others.
            opening.Insert(k < 2 ? 0 : OpeningStep, passiveSkillItems[k].Transform.LocalPath([.. way], way.Count * OpeningStep));
        }
        foreach (var line in fillLines) line.Get<CanvasGroup>()!.Alpha = 0;
        FirstTimeGetPointAndOpenPop();
        opening.Append(fillLines[0].FadeTo(1, LineTime)).Join(fillLines[1].FadeTo(1, LineTime));
        AudioManager.Instance.PlayAudio(AudioItem.UI_SKILL_GALLERY_P1);
    }

    /// <summary>
    /// The query is lazy: each pass reads the flags of the hero shown at that moment.
    /// </summary>
    IEnumerable<int> ToReveal() =>
        Enumerable.Range(0, passiveSkillItems.Length).Where(i => Hero.AllPassiveSkillData[i] is { IsLock: false, TriggeredSkillUnlocked: false });

    /// What has opened since the last visit still looks locked, then flashes open.
    void FirstTimeGetPointAndOpenPop()
    {
        if (!ToReveal().Any()) return;
        foreach (int i in ToReveal())
        {
            var (node, talent) = (passiveSkillItems[i], Hero.AllPassiveSkillData[i]);
            node.UpdateRequirementText(talent.UnlockRequirement);
            node.LockSkillUIUpdate();
            node.SetAvailableIcon(false);
            (node.IsUnlocked, node.IsConnected) = (i < 2 || talent.IsConnected, false);
        }
        // Waits 0.6 seconds in all, the opening delay of 0.2 plus 0.4. The handle is kept so that
        // SetData can drop the reveal when another hero comes first.
        reveal = Tweens.AfterReal(OpeningDelay + RevealDelay, PlayAllSkillIconUnlockAtStart).Id(this);
    }

    void PlayAllSkillIconUnlockAtStart()
    {
        // The loop sets the very flag that ToReveal filters by, so the places are fixed in an
        // array beforehand.
        foreach (int i in ToReveal().ToArray())
        {
            var (node, talent) = (passiveSkillItems[i], Hero.AllPassiveSkillData[i]);
            node.PlaySkillUnlock(Hero.PassiveSkillPoints, useLatestAvailablePoint: true, i == LastNode && !talent.IsConnected ? Hero : null);
            // The talent itself remembers that it was shown, so the next visit leaves it out of
            // ToReveal; the node's own copy has to follow.
            talent.SetTriggerSkillUnlocked(true);
            node.TriggeredSkillUnlocked = true;
        }
        AudioManager.Instance.PlayAudio(AudioItem.UI_SKILL_GALLERY_P2);
    }

    /// Both lines grow into their newest talent, which then flashes.
    void TriggerConnectSkill()
    {
        for (int side = 0; side < 2; side++)
        {
            // Two talents per step, so a left count of 1 leads to place 2 and a right count of 1
            // to place 3. Past the end both sides meet in the last talent: with LastNode 10, a
            // right count of 5 gives 11, cut to 10.
            int connected = ConnectedOn(side), node = Math.Min(2 * connected + side, LastNode);
            if (connected < 1) continue;
            var line = fillLines[side];
            float full = TalentBranchLine.FillOf(connected);
            Tweens.Sequence().Unscaled().Id(this).Append(line.FillTo(full - TalentBranchLine.ItemFill, LineTime)).Call(() =>
            {
                // The line stops one ItemFill short and jumps to its full length as the talent
                // lights up. Line, length and node are declared inside the loop, so each callback
                // keeps those of its own side.
                line.FillAmount = full;
                ShowConnected(passiveSkillItems[node]);
            });
        }
        CloseSkillInfoObject();
        // The last talent lies below the button that was just tapped.
        PopUpManager.AwaitRest();
    }

    void ShowConnected(HeroPassiveSkillItem node)
    {
        // With only one branch finished the last talent gets its half look and returns early,
        // without the unlock flash or its sound.
        if (node == passiveSkillItems[LastNode] && !node.AssignedPassiveSkill!.IsConnected)
        {
            node.HalfConnectedSkillUIUpdate(Hero.CompleteBranch ?? true);
            return;
        }
        node.PlaySkillUnlock(Hero.PassiveSkillPoints, useLatestAvailablePoint: true, null);
        AudioManager.Instance.PlayAudio(AudioItem.UI_SKILL_GALLERY_P2);
    }

    /// After a point went into `raised`.
    void UpdateNodes(HeroData.PassiveSkill raised)
    {
        for (int i = 0; i < passiveSkillItems.Length; i++)
        {
            var node = passiveSkillItems[i];
            // The first two talents have nothing before them, and HasNewConnection would read a
            // negative index for them. A node with a new link skips the plain refresh below,
            // because the animation brings it up to date.
            if (i >= 2 && !node.IsConnected && HasNewConnection(i))
            {
                TriggerConnectSkill();
                continue;
            }
            if (node.AssignedPassiveSkill == raised) node.UpdateUI();
            if (node.IsUnlocked) node.UpdateLevelUpIcon(Hero.PassiveSkillPoints, false);
        }
    }

    /// <summary>
    /// Expects a place of 2 or more. An inner talent counts as newly linked only while the one
    /// before it on its branch stands at exactly level 1, so later levels there do not start the
    /// animation again.
    /// </summary>
    bool HasNewConnection(int node)
    {
        int LevelOf(int index) => Hero.AllPassiveSkillData[index].Level;
        if (node < LastNode) return LevelOf(node - 2) == 1 && !Hero.AllPassiveSkillData[node].IsLock;
        int half = LastNode / 2;
        bool left = Hero.LeftConnectedPassiveSkillsCount == half && LevelOf(node - 2) > 0, right = Hero.RightConnectedPassiveSkillsCount == half && LevelOf(node - 1) > 0;
        // Both branches complete always count; a single one counts only until the node has its
        // half look, or each further point would replay it.
        return left && right || left != right && !passiveSkillItems[node].IsHalfConnected;
    }

    void UpdateAvailableSkillPoints()
    {
        Util.SetTextWithSprite(availableSkillPointsText, Util.SpriteType.TalentPoint, Hero.PassiveSkillPoints.ToString());
        availableSkillPointsText.Color = Hero.PassiveSkillPoints < 1 ? Palette.Soft : Palette.Gold;
        resetSkillsButton.IsEnabled = Hero.SpentPassiveSkillPoints > 0;
        PlayUpgradeIconEffects();
    }

    /// All arrows that ask for a point bob in step.
    void PlayUpgradeIconEffects()
    {
        foreach (var node in passiveSkillItems) node.availableIconEffect.Replay();
    }

    void ResetSkillButton_OnClick() =>
        ((ResetSkillPopUp)PopUpManager.Show(PopupWindowType.HERO_TALENT_RESET, Hero)).OnReset = OnSkillReset;

    /// The points fly back; the tree follows when the first has landed.
    void OnSkillReset(int points)
    {
        // Taking the handler off first keeps it from being added twice when a second reset comes
        // before the first effect is done.
        CurrencyManager.Instance.OnHeroTalentPointEffectDone -= UIUpdate;
        CurrencyManager.Instance.OnHeroTalentPointEffectDone += UIUpdate;
        CurrencyManager.Instance.CreateHeroTalentPointExplosion(points, TalentPointsShown, Transform.Position, new(Transform.Position, 800, 300),
            Util.ConvertIconPosInTextToWorldPos(availableSkillPointsText, true), true);
        foreach (var line in fillLines) line.FillTo(0, LineTime).Unscaled().Id(this);
        AudioManager.Instance.PlayAudio(AudioItem.UI_HERO_SKILL_RESET);
    }

    void UIUpdate()
    {
        CurrencyManager.Instance.OnHeroTalentPointEffectDone -= UIUpdate;
        // The lines may still be shrinking; ending those tweens first keeps them from overwriting
        // the fill that BindTalents sets.
        Tweens.Complete(this);
        BindTalents();
    }
}
