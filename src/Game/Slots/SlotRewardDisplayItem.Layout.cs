/*
 * Builds the tile for one prize and switches between its three pictures: a general one, a rune and
 * a chest. Build fills the fields that Assign draws into and returns the tile hidden; Assign
 * brings it back. isJackpot is fixed here, and later also decides the tile's ground.
 */
namespace Trovanites.Game;

partial class SlotRewardDisplayItem
{
    public const float Size = 210;
    const float PictureSize = 148, PictureY = 18, CountY = -72;

    bool isJackpot;
    Image ground = null!;
    BaseButton imgBtn = null!;
    PrizePicture img = null!;
    RuneFace runeItem = null!;
    RectTransform chestImg = null!;
    Text descTxt = null!;

    /// Where it flies off, so that its count stays readable.
    public Transform Prize => img.Transform;

    void ShowOnly(Component shown)
    {
        // Compares by reference, so just the one passed is active and the other two go off.
        foreach (var kind in (ReadOnlySpan<Component>)[img, runeItem, chestImg]) kind.GameObject.SetActive(kind == shown);
    }

    /// Of a reel's prize its bubble is a tip. Of a jackpot it stays until the next tap.
    internal static SlotRewardDisplayItem Build(Transform parent, float x, float y, bool isJackpot)
    {
        var ground = parent.Picture("kit/tile", x, y, Size, Size);
        // The button sits on the ground's own object, so the ground has to take the input for the
        // whole tile.
        ground.TakesInput = true;
        var tile = ground.GameObject.Add<SlotRewardDisplayItem>();
        tile.ground = ground;
        tile.imgBtn = ground.GameObject.Add<BaseButton>();
        (tile.imgBtn.enableHoldInvoke, tile.imgBtn.skipHoldInvokePopUpChecking) = (!isJackpot, true);
        tile.isJackpot = isJackpot;
        tile.img = PrizePicture.Build(tile.Transform, 0, PictureY, PictureSize);
        tile.runeItem = RuneFace.Build(tile.Transform, 0, 0, PictureSize);
        tile.chestImg = tile.Transform.Group("Chest", 0, 0, PictureSize, PictureSize);
        // The chest is drawn once and for all here, which is why Assign has nothing to draw for
        // it.
        tile.chestImg.Chest(ChestsSettings.Imperial, 0, 0, PictureSize);
        tile.descTxt = tile.Transform.Label("", 0, CountY, TextKind.Value, width: Size - 20);
        return tile.Hidden();
    }
}
