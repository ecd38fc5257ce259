namespace Trovanites.Game;

/// One wooden tone for each length of a chain. Of those that form together, as on a rail that fills, one is heard.
partial class OrbsRailUIView
{
    static readonly string[] ChainTones = ["SFX_CHAIN_2", "SFX_CHAIN_3", "SFX_CHAIN_4", "SFX_CHAIN_5"];

    double nextTone;

    public void SoundChain(int length)
    {
        if (Clock.Real < nextTone) return;
        nextTone = Clock.Real + AudioManager.SameMoment;
        AudioManager.Instance.PlaySound(ChainTones[Math.Clamp(length - 2, 0, ChainTones.Length - 1)], AudioChannel.BATTLE_CENTER);
    }
}
