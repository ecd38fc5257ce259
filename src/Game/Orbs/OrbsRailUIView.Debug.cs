/*
 * Gives tests and debugging a hand on the rail: it empties the rail, finds the bottom cover again,
 * draws the path and logs chains and orbs.
 */
using System.Text;

namespace Trovanites.Game;

partial class OrbsRailUIView
{
    public void DebugClearOrbs()
    {
        // Tweens and routines stop first, since they could still move or add orbs while the rail
        // is being emptied.
        Tweens.Kill(this);
        StopRoutines();
        waitingOrbs = thrownOrbs = 0;
        while (orbChainsList.Count > 0) PutBack(orbChainsList[^1]);
        foreach (var orb in orbsList)
        {
            // Its orb goes without being used, so the pet must not go on counting it as spawned.
            if (orb.Owner is Pet pet) pet.IsOrbSpawned = false;
            PutBack(orb);
        }
        orbsList.Clear();
    }

    public void FindBottomCover_Merge() => bottomCoverRectTransform = Scenes.Find("BottomCover")!.Rectangle;

    /// From where orbs come in to where they end.
    public void DrawRailPath()
    {
        // Starts at 1 because each strip joins a point to the one before it.
        for (int i = 1; i < railPath.Length; i++)
        {
            var (from, to) = (railPath[i - 1], railPath[i]);
            var (middle, length) = ((from + to) / 2, Vector3.Distance(from, to));
            Transform.Surface(Palette.Harm, middle.X, middle.Y, length, 6).Transform.LookAtX2D(Transform.ToWorld(to));
        }
    }

    public void DebugOrbs(string text)
    {
        var report = new StringBuilder($"[f={Clock.Frame}] Debugging Orbs for [{text}]\n=== Orb Chains ===\n");
        for (int i = 0; i < orbChainsList.Count; i++)
            report.Append($"[i={i}] CSI: {orbChainsList[i].ChainStartIndex}, L: {orbChainsList[i].ChainLength}, A: {orbChainsList[i].OrbSkillActivated}\n");
        // PI is the slot an orb belongs to, CI the one it is shown at, which may lie between two
        // slots during a move.
        report.Append("=== Orbs ===\n");
        for (int i = 0; i < orbsList.Count; i++)
            report.Append($"[i={i}] PI: {orbsList[i].PositionIndex}, CI: {orbsList[i].CurrentPositionIndex}, T: {orbsList[i].AlreadyTapped}\n");
        Log.Info(report.ToString());
    }
}
