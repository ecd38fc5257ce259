/*
 * Shows one artifact set as a list row with its icons, name, bonus and a badge. Build creates the
 * row with empty texts; SetArtifactSetInfo fills it and can be called again, since it sets each
 * look for both the complete and the incomplete case. Listeners to OnCloseCallback are told when
 * the row is destroyed.
 */
using static Trovanites.Game.ArtifactsManager;

namespace Trovanites.Game;

public sealed class ArtifactSetInfoItem : Component
{
    Image ground = null!;
    Image[] artifactImages = [];
    Text descText = null!, bonusDescText = null!;
    GameObject notification = null!;

    /// It is gone.
    public event Action? OnCloseCallback;

    protected override void OnDestroyed() => OnCloseCallback.Raise();

    public void SetArtifactSetInfo(ArtifactSet set)
    {
        bool isComplete = set.IsSetComplete;
        ground.Sprite = Art.Sprite(isComplete ? Kit.TileOf(set.Rarity) : "kit/row");
        // The row has three icons, so a set with fewer artifacts would run out of range.
        for (int i = 0; i < artifactImages.Length; i++)
        {
            artifactImages[i].Sprite = set.Artifacts[i].Icon;
            artifactImages[i].SetGrey(!set.Artifacts[i].IsOwned);
        }
        // With two of three owned this reads the name and 2/3 in white; a complete set shows its
        // name alone in gold.
        descText.Value = isComplete ? set.Name : $"{set.Name} {set.GetObtainedArtifactsCount}/{set.Artifacts.Count}";
        descText.Color = isComplete ? Palette.Gold : Color.White;
        bonusDescText.Value = set.BonusDesc;
        bonusDescText.Color = isComplete ? Color.White : Palette.Soft;
        notification.SetActive(set.IsNewCompleted);
    }

    public static ArtifactSetInfoItem Build(Transform list, float width, float height)
    {
        var ground = list.Picture("kit/row", 0, 0, width, height);
        var (line, item) = (ground.Transform, ground.GameObject.Add<ArtifactSetInfoItem>());
        item.ground = ground;
        item.artifactImages = line.Line(3, -262, 0, 124, static (parent, x, y) => parent.Place(x, y, 116, 116));
        item.descText = line.Label("", -58, 48, TextKind.Value, align: TextAlign.Left, width: 480);
        item.bonusDescText = line.Label("", -58, -34, TextKind.Words, align: TextAlign.Left, width: 490, height: 100);
        // Offsets run from the row's centre, so a row of 1000 by 200 has its badge at 474, 74,
        // just inside the corner.
        item.notification = line.Badge(width / 2 - 26, height / 2 - 26, out _).GameObject;
        return item;
    }
}
