/*
 * Shows one started set in the artifact tab as a title, a row for each owned artifact and a lock
 * line for each missing one. Build makes both a row and a lock line for every artifact, so later
 * changes only switch them on or off. UpdateArtifactOrder does that switching and sorts the rows,
 * while UpdateArtifacts redraws the contents of the visible rows.
 */
using static Trovanites.Game.ArtifactsManager;

namespace Trovanites.Game;

/// A set that the player has begun: his relics, the latest first, and the names of those that are missing.
public sealed class ArtifactSetUIListItem : Component
{
    const float TitleHeight = 66, MissingHeight = 62;

    static readonly Color Open = Palette.Raised, Complete = Color.Hex("#8A5A1E");

    ArtifactSet assignedArtifactSet = null!;
    ArtifactUpgradeUIListItem[] artifactItems = [];
    GameObject[] lockItems = [];
    Image titleGround = null!;
    Text artifactNumText = null!;
    GameObject star = null!;

    /// <summary>
    /// An artifact of another set gives null in spite of the return type, so pass one that belongs
    /// to this set.
    /// </summary>
    public ArtifactUpgradeUIListItem RowOf(Artifact artifact) => Array.Find(artifactItems, i => i.AssignedArtifact == artifact)!;

    /// <summary>
    /// Run this when ownership changes. In its last loop each pass moves a row to index 1 and
    /// pushes the earlier ones down, so OrderedArtifacts A, B, C ends as C, B, A under the title.
    /// </summary>
    public void UpdateArtifactOrder()
    {
        var set = assignedArtifactSet;
        artifactNumText.Value = $"{set.GetObtainedArtifactsCount}/{set.Artifacts.Count}";
        artifactNumText.GameObject.SetActive(!set.IsSetComplete);
        star.SetActive(set.IsSetComplete);
        titleGround.Color = set.IsSetComplete ? Complete : Open;
        for (int i = 0; i < lockItems.Length; i++)
        {
            artifactItems[i].GameObject.SetActive(set.Artifacts[i].IsOwned);
            lockItems[^(i + 1)].SetActive(!set.Artifacts[i].IsOwned);
        }
        // Below the title.
        foreach (var artifact in set.OrderedArtifacts) RowOf(artifact).Transform.SiblingIndex = 1;
    }

    public void UpdateArtifacts()
    {
        // Hidden rows belong to artifacts not owned yet, so there is nothing to redraw in them.
        foreach (var item in artifactItems) if (item.GameObject.ActiveSelf) item.UpdateDisplay();
    }

    public static ArtifactSetUIListItem Build(Transform list, ArtifactsMenuUI tab, ArtifactSet set)
    {
        var root = list.Group(set.Name, 0, 0, ArtifactsMenuUI.RowWidth);
        root.Pivot = new(0.5f, 1);
        var rows = root.GameObject.Add<Stack>();
        (rows.Spacing, rows.FitSize) = (ArtifactsMenuUI.Gap, true);
        var item = root.GameObject.Add<ArtifactSetUIListItem>();
        item.assignedArtifactSet = set;
        // Built before the rows, so the title is child 0 and index 1 lies right below it.
        item.titleGround = root.Plate(Open, 0, 0, ArtifactsMenuUI.RowWidth, TitleHeight);
        var title = item.titleGround.Transform;
        if (set.IsSpecial) title.Picture("kit/tile-gold", 0, 0, ArtifactsMenuUI.RowWidth, TitleHeight);
        title.Label(set.Name, -496, 0, TextKind.Value, align: TextAlign.Left, width: 700);
        item.artifactNumText = title.Label("", 496, 0, TextKind.Value, Palette.Gold, TextAlign.Right, 200);
        item.star = title.Picture("icons/star", 470, 0, 50, 50).GameObject;
        // These keep the order of the set's artifacts, because UpdateArtifactOrder pairs the two
        // by index.
        item.artifactItems = [.. set.Artifacts.Select(a => ArtifactUpgradeUIListItem.Build(root, tab, a))];
        // The later one first.
        item.lockItems = [.. set.Artifacts.Reverse().Select(a => Missing(root, a))];
        return item;
    }

    static GameObject Missing(Transform parent, Artifact artifact)
    {
        var line = parent.Plate(Palette.Ground, 0, 0, ArtifactsMenuUI.RowWidth, MissingHeight).Transform;
        line.Picture("kit/lock", -470, 0, 32, 36);
        line.Label(artifact.Name, -430, 0, TextKind.Words, artifact.IsSpecial ? Palette.Gold : Palette.Soft, TextAlign.Left, 700);
        return line.GameObject;
    }
}
