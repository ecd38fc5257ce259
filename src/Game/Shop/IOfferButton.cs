namespace Trovanites.Game;

/// A button beside the battle that its offer flies to.
public interface IOfferButton
{
    GameObject GameObject { get; }
    Sprite? PromoSprite { get; }
    /// From now on it folds to its half after a while.
    void SetButtonTimer();
}
