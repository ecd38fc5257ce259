/*
 * Lets the player choose one of the relics that the server has drawn. ReadyThePop hides cards and
 * buttons, OpenThePop scales the window up, and only then does Reveal deal the cards and bring the
 * buttons in. A tapped card becomes currentSelectedItem and enables the select button, which buys
 * that relic and closes the window. A reroll asks for gems first and then runs Reveal again with
 * the new draw.
 */
using static Trovanites.Game.ArtifactsManager;

namespace Trovanites.Game;

/// Three relics have come; one of them stays.
public sealed partial class ArtifactDiscoverPopUp : PopUp<DiscoverArtifactReturnData>
{
    const float popUpScaleTime = 0.2f, CardStep = 0.15f, ButtonTime = 0.1f;

    ArtifactDiscoverListItem? currentSelectedItem;

    static ArtifactsManager Relics => ArtifactsManager.Instance;

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var card in artifactDiscoverListItems) card.OnSelected += ListItem_OnSelected;
        selectButton.OnClick += SelectButton_OnClick;
        rerollButton.OnClick += RerollButton_OnClick;
        rerollButton.OnRefused += static () => PopUpManager.Alert("UI_POPUP_ARTIFACT_DISCOVER_UNABLE_REROLL");
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        bool isLesson = TutorialManager.Instance.TutorialArcana;
        tutorialDiscoverObj.SetActive(isLesson);
        // With three left, a new draw could only bring the same relics, so it takes at least four.
        rerollButton.IsEnabled = Relics.TotalArtifactLeftToRoll > artifactDiscoverListItems.Length;
        foreach (var card in artifactDiscoverListItems) card.GameObject.SetActive(false);
        HideButtons();
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        Tweens.Complete(this);
        popMain.LocalScale = Vector3.Zero;
        // The cards wait until the window has its full size. PopUpData must hold the draw by then.
        popMain.ScaleTo(1, popUpScaleTime).Unscaled().Id(this).OnComplete(() => Reveal(PopUpData));
    }

    void HideButtons()
    {
        ToggleSelectButton(false);
        selectButton.Transform.LocalScale = rerollButton.Transform.LocalScale = Vector3.Zero;
    }

    void ToggleSelectButton(bool isEnabled)
    {
        selectButton.IsEnabled = isEnabled;
        selectButton.LabelOf().Value = Language.Get(isEnabled ? "UI_OK" : "UI_SELECT", "game");
    }

    void Reveal(DiscoverArtifactReturnData found)
    {
        // After a reroll the old choice would point to a card that now shows another relic.
        currentSelectedItem = null;
        HideButtons();
        int shown = 0;
        for (int i = 0; i < artifactDiscoverListItems.Length; i++)
        {
            var card = artifactDiscoverListItems[i];
            // A draw may hold fewer than three ids. A card without one, or with an id that isn't
            // known, stays hidden.
            var artifact = i < found.discoverList.Length ? Relics.GetArtifactById(found.discoverList[i]) : null;
            card.GameObject.SetActive(artifact != null);
            if (artifact == null) continue;
            card.AssignArtifact(artifact);
            card.PlayDiscoverEffect(i * CardStep);
            artifact.Track("Shown");
            shown++;
        }
        // The buttons wait for the cards: with three shown they start at 0.45 seconds, just when
        // the last card, begun at 0.3, has unfolded.
        Tweens.Sequence().Unscaled().Id(this).Interval(shown * CardStep).Append(selectButton.Transform.ScaleTo(1, ButtonTime)).Join(rerollButton.Transform.ScaleTo(1, ButtonTime));
    }

    void ListItem_OnSelected(ArtifactDiscoverListItem card)
    {
        // Null at the first choice after a draw.
        currentSelectedItem?.Deselect();
        currentSelectedItem = card;
        ToggleSelectButton(true);
    }

    /// Bought or refused, the choice is over.
    void SelectButton_OnClick()
    {
        // Locked before the request goes out, so a second tap can't buy again. Nothing needs to
        // unlock it, since both answers close the window.
        selectButton.IsEnabled = false;
        // A card is sure to be selected here, because only ListItem_OnSelected enables this
        // button.
        this.Ask(done => Relics.BuyArtifact(currentSelectedItem!.AssignedArtifact, done), _ =>
        {
            CloseThePop();
            TutorialManager.Instance.StartRelicTutorial();
        }, _ => CloseThePop());
    }

    void RerollButton_OnClick()
    {
        // Declared ahead because the callback closes the very window that Show returns. It relies
        // on being called only after Show has returned.
        PopUp? question = null;
        question = PopUpManager.Show(PopupWindowType.ARTIFACT_REROLL_CONFIRM, new GemConfirmPopUp.Data(REROLL_COST, isConfirmed =>
        {
            if (!isConfirmed) return;
            // The new draw goes straight to Reveal and not through PopUpData. The gems are booked
            // in DiscoverArtifact; a refusal ends the whole choice.
            this.Ask(static done => DiscoverArtifact(true, done), result => Reveal(result.Read<DiscoverArtifactReturnData>()), _ => CloseThePop());
            question!.CloseThePop();
        }));
    }
}
