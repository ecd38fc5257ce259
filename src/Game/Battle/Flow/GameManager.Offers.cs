namespace Trovanites.Game;

partial class GameManager
{
    const int PacksFromStage = 45;

    public static bool IsItemPackAvailable => PlayerManager.Instance.MaxStage >= PacksFromStage && ShopManager.Instance is { IsRotatingPromotionAvailable: true, FirstPackIsOffered: true };

    /// The shop has a new pack for the button beside the battle.
    public void RefreshItemPackButton() { }
}
