/*
 * A tile for choosing one hero. Build lays out the figure, name and lock; Assign fills them and
 * must run before HeroId, Settings or IsUnlocked is read, since all three go through the hero it
 * stores. The chosen state comes from ChoiceTile.
 */
namespace Trovanites.Game;

/// The hero whose mask is wanted, wearing one. The locked stand in the dark.
public sealed class CustomBundleHeroButton : ChoiceTile
{
    const float FeetY = -140, FigureSize = 0.68f;

    HeroData hero = null!;
    Rig figure = null!;
    Text nameText = null!;
    GameObject lockIcon = null!;

    public int HeroId => hero.HeroSettings.HeroId;
    public HeroSettings Settings => hero.HeroSettings;
    public bool IsUnlocked => hero.IsUnlocked;

    public void Assign(HeroData shown)
    {
        hero = shown;
        figure.ShowWithMask(hero);
        figure.ShowFound(IsUnlocked);
        // Name and lock share one place, so a locked hero's name is emptied to leave room for the
        // lock.
        nameText.Value = IsUnlocked ? hero.Name : "";
        lockIcon.SetActive(!IsUnlocked);
    }

    public static CustomBundleHeroButton Build(Transform parent, float x, float y, float width, float height) => Build<CustomBundleHeroButton>(parent, x, y, width, height, static button =>
    {
        button.figure = button.Transform.Figure(8, FeetY, FigureSize);
        button.nameText = button.Transform.Label("", 0, FeetY - 56, TextKind.Value, width: 220);
        button.lockIcon = button.Transform.Picture("kit/lock", 0, FeetY - 56, 64, 64).GameObject;
    });
}
