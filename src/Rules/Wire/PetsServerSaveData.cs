/*
 * Holds pets by the number of their kind, so each kind stands in `data` once, with one level.
 */
namespace Trovanites.Rules;

public sealed class PetsServerSaveData
{
    public class Pet
    {
        public int level;
    }

    public Dictionary<int, Pet>? data;
    public int[]? owned;
    public DateTime lastFreeCore;
}
