/*
 * Draws one wardrobe tile, which shows either a festive mask as a picture or a costume on a small
 * animated figure. Build leaves the tile empty and disabled, Assign fills and enables it, and
 * Refresh then matches its frame and badge to what the hero wears. A click only raises OnClicked;
 * the listener changes the hero and calls Refresh again.
 */
namespace Trovanites.Game;

/// A costume or festive mask that the hero may put on, or a free hook for one.
public sealed class CosmeticsItem : Component
{
    public const float Width = 230, Height = 270;
    const float FigureSize = 0.62f;
    static readonly Color Empty = Color.Hex("#4A4468");

    ImageButton button = null!;
    GameObject selectedFrame = null!;
    FloatEffect notification = null!;
    Image image = null!;
    Rig figure = null!;

    public bool IsMaskItem { get; private set; }
    /// Of the costume, or of the mask, which count from 1. -1 while it is empty.
    public int Index { get; private set; } = -1;
    /// <summary>
    /// Read from the frame itself, so it is only as current as the last Refresh.
    /// </summary>
    public bool IsSelected => selectedFrame.ActiveSelf;
    public event Action<CosmeticsItem>? OnClicked;

    protected override void OnStart() => button.OnClick += () => OnClicked.Raise(this);

    public void Assign(bool maskItem, HeroData hero, int index)
    {
        (IsMaskItem, Index, button.IsEnabled) = (maskItem, index, true);
        button.Get<Image>()!.Color = Color.White;
        if (maskItem)
        {
            image.Sprite = hero.GetMaskSkinSprite(index, true);
            image.GameObject.SetActive(true);
        }
        else
        {
            figure.Data = hero.HeroSettings.SkeletonDataAsset;
            if (hero.HeroSettings.IdleAnimationAsset is { } idle) figure.Set(0, idle, true);
            var skin = new RigSkin("Costume");
            skin.Add(hero.FindCostumeSkinByIndex(index));
            // The hero's equipped mask goes on top of the costume, so the tile shows him with
            // both.
            skin.Add(hero.FindMaskSkinByIndex(hero.EquippedMaskId, false));
            figure.Skin = skin;
            figure.ResetSlots();
            figure.GameObject.SetActive(true);
        }
        Refresh(hero);
    }

    /// What is put on has been seen.
    public void Refresh(HeroData hero)
    {
        // Tiles without an item keep Index -1 and are passed over, so a caller may refresh a whole
        // row.
        if (Index < 0) return;
        // A negative SkinIndex counts as 0, so the tile with costume 0 is framed. A mask index of
        // -1 matches no tile.
        bool isWorn = Index == (IsMaskItem ? hero.CosmeticMaskIndex : Math.Max(0, hero.SkinIndex));
        selectedFrame.SetActive(isWorn);
        var unseen = IsMaskItem ? hero.CosmeticMaskNotification : hero.SkinNotification;
        // Must come before the badge is set, or the worn item would keep its badge until the next
        // refresh.
        if (isWorn) unseen.Remove(Index);
        notification.Toggle(unseen.Contains(Index));
    }

    public static CosmeticsItem Build(Transform parent, float x, float y)
    {
        var button = parent.Button<ImageButton>("kit/tile", x, y, Width, Height);
        var item = button.GameObject.Add<CosmeticsItem>();
        item.button = button;
        item.image = button.Transform.Place(0, 0, Width - 50, Width - 50);
        item.figure = button.Transform.Figure(0, 24 - Height / 2, FigureSize);
        item.selectedFrame = button.Transform.Picture("kit/frame", 0, 0, Width + 10, Height + 10).Hidden().GameObject;
        item.notification = button.Transform.BobbingBadge(Width / 2 - 16, Height / 2 - 16, out _);
        item.notification.Toggle(false);
        item.image.Hidden();
        item.figure.Hidden();
        button.IsEnabled = false;
        button.Get<Image>()!.Color = Empty;
        return item;
    }
}
