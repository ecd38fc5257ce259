/*
 * Adds to a mask its id, which `MasksServerSaveData` holds as the dictionary key instead.
 */
namespace Trovanites.Rules;

public sealed class MaskReturnData : MasksServerSaveData.Mask
{
    public long id;
}
