/*
 * Gives fighters one shared place to ask for rising numbers and words, by kind and with or without
 * an amount; the method bodies are empty, so nothing is shown.
 */
namespace Trovanites.Game;


/// Numbers and short words that rise from fighters.
public partial class FloatingTextManager : MonoSingleton<FloatingTextManager>
{
    public enum FloatingTextType
    {
        /// <summary>
        /// Counting starts at 1, so the default value 0 is none of these kinds.
        /// </summary>
        TakeDamage = 1, DamageIncrease, DamageDecrease, Critical, Freeze, Burn, Static, Heal, DodgeIncrease, Dodged, SpeedIncrease, Redirect, InstantKill,
        Cripple, CrippleAndBlind, ReceiveShield,
    }

    public void ShowFloatingText(Vector3 position, FloatingTextType floatingTextType, BigFloat displayAmount) { }
    public void ShowFloatingText(Vector3 position, FloatingTextType floatingTextType) { }
    public void Load() { }
}
