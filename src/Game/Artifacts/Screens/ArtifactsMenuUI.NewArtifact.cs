/*
 * Plays the arrival of a new artifact: the screen darkens, the list scrolls to its row and a large
 * icon drops onto it. AddNewArtifactEffect must run first, as it makes the hidden images that the
 * later steps reuse. ShowNewArtifact starts the show when the list is refreshed or the menu opens,
 * and hands over to Fall after a short wait. The sequences carry the tab as their id, so a new
 * arrival can complete the one before it.
 */
namespace Trovanites.Game;

/// A relic that has just been found falls into its row.
partial class ArtifactsMenuUI
{
    const float Dark = 0.6f, Wait = 0.4f, FallTime = 0.3f, Rest = 0.2f, SetAfter = 0.4f, High = 4, Landed = 0.7f;

    Image blackOverlay = null!, halo = null!, artifactIconEffect = null!;

    public ArtifactUpgradeUIListItem? NewArtifactRow => Relics.NewArtifact is { IsOwned: true } artifact ? RowOf(artifact) : null;
    /// <summary>
    /// Throws if the set has no item yet, so UpdateList must have built it first.
    /// </summary>
    internal ArtifactUpgradeUIListItem RowOf(ArtifactsManager.Artifact owned) => setItems[owned.ParentSet].RowOf(owned);

    void AddNewArtifactEffect()
    {
        var layer = UIManager.Instance.topLayerUIParent;
        blackOverlay = layer.Surface(Color.Black.WithAlpha(Dark)).Hidden();
        blackOverlay.Rectangle.Fill(-200, -200, -200, -200);
        // Keeps touches off the tab until the show ends, 0.4 + 0.3 + 0.2 = 0.9 s after it began.
        blackOverlay.TakesInput = true;
        halo = layer.Glow("effects/halo", 0, 0, 300, 300).Hidden();
        artifactIconEffect = layer.Place(0, 0, 200, 200).Hidden();
    }

    /// One from the road waits until the player looks.
    void ShowNewArtifact()
    {
        if (Relics.NewArtifact is not { IsNew: true } artifact || NewArtifactRow is not { } row || !IsMenuActive || !UIManager.Instance.IsMenuOpen) return;
        // Cleared before the animation starts, so the other trigger does not play it again.
        artifact.IsNew = false;
        Tweens.Complete(this);
        // Rows may just have been added or moved, and their positions are read below.
        rows.Rebuild();
        artifactListScrollView.StopMoving();
        float room = rows.Rectangle.Size.Y - artifactListScrollView.Rectangle.Size.Y;
        // A row at -900 that is 200 high asks for 700; with 500 of room the list stops at 500. A
        // list shorter than its view has negative room, and the Max keeps Clamp's upper bound from
        // dropping below 0, which would throw.
        rows.Rectangle.SetAnchoredPositionY(Math.Clamp(-rows.Transform.ToLocal(row.Transform.Position).Y - row.Rectangle.Size.Y, 0, MathF.Max(0, room)));
        blackOverlay.GameObject.SetActive(true);
        Tweens.Sequence().Unscaled().Id(this).Interval(Wait).Call(() => Fall(row, artifact));
    }

    void Fall(ArtifactUpgradeUIListItem row, ArtifactsManager.Artifact artifact)
    {
        var body = artifactIconEffect.Transform;
        (artifactIconEffect.Sprite, body.Position, body.LocalScale) = (artifact.Icon, row.ArtifactIconPosition with { X = 0 }, new(High));
        // Above a low row, where all of it is seen.
        float lowest = UIManager.Instance.topLayerUIParent.Rect.Y + High * artifactIconEffect.Rectangle.Size.Y / 2;
        // At four times 200 the icon reaches 400 below its centre, so with a lower edge at -960
        // the centre is held at -560 or higher.
        body.LocalPosition = body.LocalPosition with { Y = MathF.Max(body.LocalPosition.Y, lowest) };
        body.GameObject.SetActive(true);
        AudioManager.Instance.PlayAudio(AudioItem.UI_RELIC_SELECT);
        Tweens.Sequence().Unscaled().Id(this).Append(body.ScaleTo(Landed, FallTime).Ease(Ease.InQuint)).Join(body.MoveTo(row.ArtifactIconPosition, FallTime).Ease(Ease.InQuint)).Call(() =>
        {
            (halo.Color, halo.Transform.Position, halo.Transform.LocalScale) = (Palette.Of(artifact.ParentSet.Rarity), row.ArtifactIconPosition, Vector3.One);
            // Colour and scale were set afresh above, because an earlier run leaves the halo faded
            // out and four times its size.
            halo.GameObject.SetActive(true);
            row.PlayLevelUpEffect();
        }).Append(halo.Transform.ScaleTo(4, Rest)).Join(halo.FadeTo(0, Rest)).OnComplete(() =>
        {
            foreach (var part in (ReadOnlySpan<Image>)[blackOverlay, halo, artifactIconEffect]) part.GameObject.SetActive(false);
            if (artifact.ParentSet.IsSetComplete)
            {
                // Rest has already passed, so the pop-up is asked for 0.4 s after the landing.
                Tweens.AfterReal(SetAfter - Rest, () => ScreenHold.Instance.ShowWhenFree(() => PopUpManager.Show(PopupWindowType.ARTIFACT_SET_COMPLETE, artifact.ParentSet)))
                    .Id(this);
            }
        });
    }
}
