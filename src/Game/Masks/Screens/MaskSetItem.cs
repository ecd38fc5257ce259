/*
 * Shows one mask set as a card or as a row. BuildCard and BuildRow lay out the parts through
 * Create and AddMarks, but leave them without content; Init then fills them from a set and a hero
 * and may be called again for another. Bonus is null until then, so Init comes before
 * SetFoundationSprite and ToggleNotification. TurnOffCraftImages and CraftEffect change the look
 * of one mark only, not the set, and the next Init paints over them.
 */
namespace Trovanites.Game;

/// One set of a hero's masks: what it collects, and what of that has been found.
public sealed class MaskSetItem : Component
{
    const float CraftTime = 0.25f, CraftScale = 1.5f;

    static readonly Color Missing = new(0.72f, 0.68f, 0.9f, 0.8f), Faint = Color.White.WithAlpha(0.12f);

    Image icon = null!, ground = null!;
    GameObject completeFrame = null!, notification = null!;
    /// <summary>
    /// Null on a card; only a row has words.
    /// </summary>
    Text? titleText, descText;
    /// A light and a picture for each thing that it collects.
    (Image Light, Image Picture)[] marks = [];

    public MaskSetBonus Bonus { get; private set; } = null!;
    public bool IsNotificationOn => notification.ActiveSelf;
    public event Action<MaskSetItem>? OnTipsButtonClicked;

    public void Init(MaskSetBonus set, HeroData hero)
    {
        Bonus = set;
        var rarity = Palette.Of(set.maskSetSettings.IsLegend ? RarityType.Legendary : RarityType.Epic);
        icon.Sprite = set.GetIcon(hero.HeroSettings);
        // The icon is dimmed only for a set of looks of which nothing has been found yet.
        icon.Color = set.collection.Count > 0 || !set.IsOfLook ? Color.White : Missing;
        ground.Color = Color.Lerp(Palette.Ground, rarity, set.HasBuff ? 0.55f : 0.22f);
        completeFrame.SetActive(set.HasBuff);
        // Runs over the marks that were built, not over the set, so the number of entries given at
        // building has to fit the set. The index is also the entry's number in the collection.
        for (int i = 0; i < marks.Length; i++)
        {
            marks[i].Picture.Sprite = set.GetEntrySprite(hero.HeroSettings, i);
            Light(i, set.collection.Contains(i));
        }
        if (titleText != null) (titleText.Value, titleText.Color) = (set.GetSetTypeWithNameString(hero.HeroSettings), hero.HeroSettings.LinkColor);
        if (descText != null) set.Describe(descText, hero.HeroSettings);
        notification.SetActive(set.HasNotification);
    }

    /// Other pictures of the set, complete or not, until the next `Init`.
    public void SetFoundationSprite(Sprite? enabled, Sprite? disabled) => icon.Sprite = Bonus.HasBuff ? enabled : disabled;

    /// <summary>
    /// `entry` counts from 0 and must be below the number of marks, or the array access throws.
    /// </summary>
    void Light(int entry, bool on)
    {
        marks[entry].Light.Color = on ? Color.White.WithAlpha(0.45f) : Faint;
        marks[entry].Picture.Color = on ? Color.White : Missing;
    }

    /// <summary>
    /// Turning it on shows the badge only if the set has something to notify; turning it off always
    /// hides it.
    /// </summary>
    public void ToggleNotification(bool on) => notification.SetActive(on && Bonus.HasNotification);

    /// Until the show of the new mask.
    public void TurnOffCraftImages(int entry) => Light(entry, false);

    public void CraftEffect(int entry)
    {
        // Undoes TurnOffCraftImages, so the mark already has its found colours while it shrinks
        // into place.
        Light(entry, true);
        foreach (var mark in (ReadOnlySpan<Image>)[marks[entry].Light, marks[entry].Picture])
        {
            // Each image is its own tween id, so a repeat ends the earlier run of this mark alone
            // and leaves the other marks moving.
            Tweens.Complete(mark);
            mark.Transform.LocalScale = new(CraftScale);
            mark.Transform.ScaleTo(1, CraftTime).Ease(Ease.OutSine).Id(mark);
        }
    }

    static MaskSetItem Create(Transform parent, float x, float y, float width, float height)
    {
        var ground = parent.Plate(Color.White, x, y, width, height);
        var item = ground.GameObject.Add<MaskSetItem>();
        item.ground = ground;
        // The frame stands out 4 on each side of the ground.
        item.completeFrame = ground.Transform.Picture("kit/frame", 0, 0, width + 8, height + 8).GameObject;
        item.notification = ground.Transform.Badge(width / 2 - 12, height / 2 - 12, out _).GameObject;
        return item;
    }

    /// <summary>
    /// The light is 8 larger than the picture and so leaves a rim of 4 around it. In a row `size`
    /// is 54: light 58, picture 50, and a step of 62 leaves 4 between neighbouring lights.
    /// </summary>
    void AddMarks(int count, float x, float y, float size, float step) => marks = Transform.Line(count, x, y, step, (card, at, line) =>
        (card.Plate(Faint, at, line, size + 4, size + 4), card.Place(at, line, size - 4, size - 4)));

    /// The picture above, what it collects below. A tap asks for more.
    public static MaskSetItem BuildCard(Transform parent, float x, float y, float width, float height, int entries)
    {
        var item = Create(parent, x, y, width, height);
        item.ground.TakesInput = true;
        var button = item.GameObject.Add<BaseButton>();
        (button.enablePressEffect, button.findScrollRect) = (true, true);
        button.OnClick += () => item.OnTipsButtonClicked.Raise(item);
        // The marks share the width less 16, and the icon gets the height that remains. With 316
        // by 300 and 3 entries the step is 100 and the icon 170, reaching from -31 to 139, while
        // the lights below reach from -141 to -43. A height of step + 30 or less would leave no
        // icon.
        float step = (width - 16) / entries, size = height - step - 30;
        item.icon = item.Transform.Place(0, (step + 8) / 2, size, size);
        item.AddMarks(entries, 0, (step - height) / 2 + 8, step - 6, step);
        return item;
    }

    /// One below the other, with words.
    public static MaskSetItem BuildRow(Transform parent, float x, float y, float width, float height, int entries)
    {
        const float MarkSize = 62, Margin = 22;
        var item = Create(parent, x, y, width, height);
        // `left` is where the words begin, 20 right of the icon. With 900 by 150 and 4 entries,
        // the icon is 130 wide and ends at -298, and the words start at -278.
        float marksWidth = entries * MarkSize, iconSize = height - 20, left = Margin + iconSize + 20 - width / 2;
        item.icon = item.Transform.Place(Margin + (iconSize - width) / 2, 0, iconSize, iconSize);
        item.titleText = item.Transform.Label("", left, height * 0.26f, TextKind.Number, align: TextAlign.Left, width: width / 2);
        // Takes what lies between icon and marks, less 16. In the same example it is 442 wide and
        // ends at 164, and the marks start at 180.
        item.descText = item.Transform.Label("", left, height * -0.16f, TextKind.Note, align: TextAlign.Left, width: width / 2 - left - marksWidth - Margin - 16, height: height * 0.56f);
        item.AddMarks(entries, width / 2 - Margin - marksWidth / 2, 0, MarkSize - 8, MarkSize);
        return item;
    }
}
