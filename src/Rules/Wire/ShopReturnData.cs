namespace Trovanites.Rules;

/// What the server has granted. Each list holds a thing once.
public class ShopReturnData
{
    public const string Empress = "empress";

    public long gemCost, gemsQuantity;
    public List<MaskReturnData> newMasksWithId = [];
    public List<RuneReturnData> newRunesWithId = [];
    public List<PetReturnData> newPetsWithId = [];
    public List<PerkReturnData> newPerksWithIndex = [];
    public long maskDustQuantity, soulQuantity;
    /// `Empress` is the only one so far.
    public string[] specialItems = [];
    public ShopReturnExtraData? extraReturnData;
    public int vipPointsReward, vipLevelIncrease;
    public List<SkinReturnData> newSkins = [];
    public int tokenQuantity;
    public List<RuneReturnData> newFortuneRunesWithId = [];
    public int eventCurrency;
    public List<MaskSkinReturnData> newMaskSkins = [];
}
