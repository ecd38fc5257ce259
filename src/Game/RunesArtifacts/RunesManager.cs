namespace Trovanites.Game;

public partial class RunesManager : MonoSingleton<RunesManager>
{
    /// Two runes chosen to become one.
    public partial struct RunePair
    {
        public long runeId1, runeId2;
    }
}
