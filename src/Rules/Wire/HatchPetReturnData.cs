/*
 * Lists hatched pets, whose `level` is added for kinds already owned, and the new free core date.
 */
namespace Trovanites.Rules;

public sealed class HatchPetReturnData
{
    public PetReturnData[] newPets = [];
    public DateTime newLastFreeCoreDate;
}
