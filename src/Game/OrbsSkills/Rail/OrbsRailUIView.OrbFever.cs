/*
 * The rail's side of orb fever: its event data, its running flag and the calls through which
 * others start, score and end it. Listeners learn of the end through events raised here.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    public OrbTournamentEventData? OrbFeverData { get; private set; }
    public bool OrbFeverStarted { get; private set; }
    public Transform OrbFeverScoreText => Transform;

    public void InitOrbFeverData() { }
    public void InitOrbFever() { }
    public void Expand() { }
    public void Shrink() { }
    public void ToggleOrbFeverOverlay(bool on) { }
    public IEnumerator<Wait> RunOrbFever()
    {
        // Being an iterator, the method raises this at the first step, not at the call.
        OnOrbFeverFlowEnded.Raise();
        yield break;
    }
    public void AddOrbFeverScore(int score) { }
    public int CalculateOrbChainTournamentScore(OrbChain orbChain) => 0;
    public void ActivateOrbFeverButton() { }
    public void TriggerOrbTournamentPopUpClosed() => OnOrbTournamentPopUpClosed.Raise();
}
