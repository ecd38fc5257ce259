/*
 * Adds to a rune its id, which `RunesServerSaveData` holds as the dictionary key instead.
 */
namespace Trovanites.Rules;

public sealed class RuneReturnData : RunesServerSaveData.Rune
{
    public long id;
}
