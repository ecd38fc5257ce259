/*
 * Shows one symbol of a reel by one of two pictures: the prize itself, or a smear while the reel
 * runs fast. Build makes both once for the Template; after that Assign only switches between them
 * and Init puts the symbol in its place.
 */
namespace Trovanites.Game;

/// One symbol on a reel.
public sealed class SlotReward : Component
{
    const float PictureSize = 134, FastWidth = 128, FastHeight = 224;
    /// <summary>
    /// The smears are numbered from 1, and the range's end is count + 1, so fast-1 to fast-6 can
    /// come up, or fast-event-1 to fast-event-3.
    /// </summary>
    const int FastPictures = 6, EventFastPictures = 3;

    public static readonly Template<SlotReward> Template = new("slots/symbol", Build);

    PrizePicture picture = null!;
    Image fastPicture = null!;

    public SlotType slotType { get; private set; }

    /// A reel that runs fast shows smears, whatever the symbol is.
    public void Assign(SlotType type, bool isFast, bool isEventFastSprites = false)
    {
        // Kept for a smear as well, so the type can be read while the picture doesn't show it.
        slotType = type;
        picture.GameObject.SetActive(!isFast);
        fastPicture.GameObject.SetActive(isFast);
        if (!isFast) picture.Show(type);
        else if (isEventFastSprites) fastPicture.Sprite = Art.Sprite($"slots/fast-event-{EffectRandom.Range(1, EventFastPictures + 1)}");
        else fastPicture.Sprite = Art.Sprite($"slots/fast-{EffectRandom.Range(1, FastPictures + 1)}");
    }

    /// Below the middle unless told.
    public void Init(float startPos = -SlotColumn.REWARD_SIZE_Y)
    {
        Rectangle.SetAnchoredPositionY(startPos);
        GameObject.SetActive(true);
    }

    static SlotReward Build()
    {
        var symbol = GameObject.Rect("Symbol").Add<SlotReward>();
        symbol.Rectangle.SizeDelta = new(SlotColumn.REWARD_SIZE_Y);
        symbol.picture = PrizePicture.Build(symbol.Transform, 0, 0, PictureSize);
        symbol.fastPicture = symbol.Transform.Place(0, 0, FastWidth, FastHeight);
        return symbol;
    }
}
