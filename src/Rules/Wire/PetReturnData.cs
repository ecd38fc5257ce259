namespace Trovanites.Rules;

/// For a kind already owned `level` is the number of levels to add.
public sealed class PetReturnData : PetsServerSaveData.Pet
{
    public int id;
}
