/*
 * Shows a hero's birthday and backstory, with the title and a side stripe in his colour. Build
 * lays out empty texts inside a scroll list; SetData fills them and fits the list to the length of
 * the story.
 */
namespace Trovanites.Game;

/// Where a hero comes from.
public sealed class HeroBackstoryPopUp : PopUp<HeroData>
{
    const float BelowText = 125, ListHeight = 760;

    Text heroBirthday = null!, heroBackstory = null!;
    Image sideImage = null!;
    RectTransform contentRect = null!;

    protected override void OnDestroyed() => Tweens.Kill(this);

    public override void SetData(HeroData popUpData)
    {
        base.SetData(popUpData);
        var color = popUpData.HeroSettings.LinkColor;
        (TitleText!.Value, TitleText.Color, sideImage.Color) = (popUpData.Name, color, color);
        heroBirthday.Value = popUpData.HeroSettings.GetBirthday();
        heroBackstory.Value = popUpData.HeroSettings.GetBackstory();
        // Measured only after the new text is in place, since the label's height and position and
        // the length of the list all follow from it.
        float height = heroBackstory.PreferredHeight;
        heroBackstory.Rectangle.SetHeight(height);
        // The pivot is in the middle, so the label is lowered by half its height to keep its top
        // at the list's top. A height of 600 gives y -300 and a list of 725.
        heroBackstory.Rectangle.AnchoredPosition = new(30, -height / 2);
        contentRect.SetHeight(height + BelowText);
    }

    public static HeroBackstoryPopUp Build() => PopUpFrame.Middle<HeroBackstoryPopUp>("", static pop =>
    {
        // On the usual band hardly anybody could read some of the names.
        pop.AddBand().Color = Palette.Ink;
        pop.heroBirthday = pop.Panel.Label("", 0, -266, TextKind.Label, width: 820);
        pop.sideImage = pop.Panel.Plate(Color.White, -404, -320 - ListHeight / 2, 14, ListHeight);
        pop.Panel.ScrollList(0, -320, 840, ListHeight, out pop.contentRect);
        pop.heroBackstory = pop.contentRect.Label("", 30, 0, new(38, Font.Bold, Color.White), align: TextAlign.TopLeft, width: 760, height: 100);
        pop.heroBackstory.Rectangle.Anchor(0.5f, 1).Pivot = new(0.5f, 0.5f);
    }, 1140);
}
