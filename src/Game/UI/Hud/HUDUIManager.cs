namespace Trovanites.Game;

/// What lies over the battle: gold, stage, wave, buttons at the sides.
public sealed partial class HUDUIManager : MonoSingleton<HUDUIManager>
{
    /// Gold flies to the picture that begins this text.
    public Text GoldText { get; private set; } = null!;

    public void UpdateWaveTextWithAnimation(int from, float duration, float delay, bool addStage) { }
    public void UpdateStageTextWithAnimation(int from, float duration, float delay) { }
    public void UpdateWaveButtons() { }
    public void PlayBossMessage() { }
    public void CloseDialogues() { }
    public void ChangeBossIcon(int stages, MonsterType type, float delay) { }
    public void PlayGoldTextBounceEffect() { }
    public void ShowGoldAddedAmount(BigFloat amount, bool isTenfold) { }
    public void ToggleNewMaskClaimButton(bool on, bool isAnimated) { }
    /// The souls won since the prestige.
    public void ToggleShowInventoryArcana(bool on) { }
    public BaseButton? NewMaskButton => null;
    /// Dropped masks fly there.
    public Vector3 NewMaskButtonPos => new(-465, 700, 0);
}
