/*
 * Shows how many free eggs are ready and leads a hatch from the button to the grid.
 * HatchButton_OnClick notes which pets are known and asks for the hatch; ShowHatched opens the
 * pop-up and redraws the cells as they were before. When the pop-up closes, OnClosePopUp lays
 * pictures over its eggs and scrolls to the cells, then Reveal sends the pictures home and plays
 * the level-ups. `isRevealing` holds back the refresh in OnUpdate meanwhile, since that would draw
 * the outcome too early.
 */
namespace Trovanites.Game;

/// Free eggs, and how what was in them comes into the grid.
partial class PetMenuUI
{
    const float FlightTime = 0.2f, EggSwell = 1.5f, EggTime = 0.5f;

    /// New pets fly into their cells and colour them.
    bool isRevealing;

    public void UpdateEggs()
    {
        for (int i = 0; i < eggSprites.Length; i++)
        {
            // With one core the first egg is lit and the second dark; cores beyond the number of
            // eggs change nothing here.
            bool isReady = i < Pets.CoreCount;
            eggSprites[i].IsEnabled = isReady;
            eggShake[i].playOnEnable = isReady;
            // An egg that already shakes is left alone, so repeated calls don't start its shake
            // over.
            if (!isReady) eggShake[i].StopEffect();
            else if (!eggShake[i].IsPlaying) eggShake[i].PlayEffect();
        }
        bool isFull = Pets.CoreCount >= eggSprites.Length;
        hatchButton.IsEnabled = Pets.CoreCount > 0;
        timerTitleText.Value = Language.Get(isFull ? "UI_PET_EGGS_FULL" : "UI_PET_NEXT_EGG", "game");
        timerText.GameObject.SetActive(!isFull);
        TutorialHatchButtonNotify();
    }

    protected override void OnUpdate()
    {
        // Refresh clears `isStale`, so this runs once for each batch of news, and not under a
        // pop-up or during a reveal.
        if (isStale && !isRevealing && !PopUpManager.Instance.HasPopStack()) Refresh();
        if (IsMenuActive && timerText.GameObject.ActiveSelf) timerText.Value = DateTimeEx.SecondsToHourMinutesString(Pets.CoreTimer);
    }

    public void TutorialHatchButtonNotify() => notifyIcon.Toggle(hatchButton.IsEnabled);

    /// One egg for the lesson, or none any more. The player may have scrolled away from it.
    public void ShowLessonEgg(bool isThere)
    {
        scrollRect.NormalizedPosition = 1;
        for (int i = 0; i < eggSprites.Length; i++) eggSprites[i].IsEnabled = isThere && i == 0;
        timerTitleText.Value = "";
        hatchButton.IsEnabled = isThere;
        TutorialHatchButtonNotify();
    }

    /// The lesson is over: eggs drop into their places.
    public void UpdateEggsSpecial()
    {
        scrollRect.ScrollTo(1, ScrollTime).Unscaled();
        foreach (var egg in eggSprites)
        {
            egg.IsEnabled = false;
            egg.Transform.LocalScale = new(EggSwell);
            // UpdateEggs runs once for each egg that lands. It sets everything from CoreCount, so
            // the repeats do no harm.
            egg.Transform.ScaleTo(1, EggTime).Unscaled().OnComplete(UpdateEggs);
        }
    }

    void HatchButton_OnClick()
    {
        // Raised before the check, so listeners hear of the tap even while there is no first pet
        // and nothing is hatched.
        OnTutorialHatch.Raise();
        if (!TutorialManager.Instance.HasFirstPet) return;
        CloseSelectedPet();
        CloseInfoBox();
        // Stops a second request while the first is pending. UpdateEggs sets the button again,
        // whether the request succeeds or fails.
        hatchButton.IsEnabled = false;
        // Taken before the request, because afterwards AllPets may hold the new pets too and
        // couldn't tell them from the old.
        HashSet<int> known = [.. Pets.AllPets.Keys];
        this.Ask(done => Pets.HatchFree(done), result => ShowHatched(result.Read<HatchPetReturnData>(), known), _ => UpdateEggs());
    }

    internal void ShowHatched(HatchPetReturnData hatched, HashSet<int> known) => ScreenHold.Instance.ShowWhenFree(() =>
    {
        // Splits the kinds by whether they were known. With 3 known and 3, 7, 7 hatched,
        // `kinds[false]` holds 7 and `kinds[true]` holds 3; a side without pets is an empty
        // sequence.
        var kinds = hatched.newPets.Select(static p => p.id).Distinct().ToLookup(known.Contains);
        var pop = (PetHatchPopUp)PopUpManager.Show(PopupWindowType.PET_HATCH, new PetHatchPopUp.Data(hatched));
        pop.OnClosePopUp += OnClosePopUp;
        UpdateEggs();
        UpdateUnequipPets([.. kinds[false]], [.. kinds[true]]);
    }, isAsked: true);

    void OnClosePopUp(IReadOnlyList<HatchPetItem> eggs)
    {
        isRevealing = true;
        (int Id, bool IsNew)[] hatched = [.. eggs.Select(static e => (e.PetId, e.IsNewPet))];
        int flying = 0;
        // New pets beyond the number of pictures get none; Reveal shows them without a flight.
        foreach (var egg in eggs.Where(static e => e.IsNewPet).Take(newPetsImage.Length))
        {
            var picture = newPetsImage[flying++];
            picture.Sprite = PetsManager.GetPetSettingByPetId(egg.PetId)?.Sprite;
            (picture.Transform.Position, picture.Transform.LocalScale) = (egg.PetIconPosition, new(HatchPetItem.PetSize / FlyingSize));
            picture.GameObject.SetActive(true);
        }
        // The lowest row that gets a new pet. It is null when nothing new was hatched, and then
        // there is no scrolling.
        var last = eggs.Where(static e => e.IsNewPet).Select(e => CellOf(e.PetId)?.rowParent).MaxBy(static r => r?.Index ?? -1);
        if (last != null) ShowUntil(petItemRowParent.AnchoredPosition.Y - (last.Index + 1) * RowHeight);
        // Waits for the scrolling to end, because FlyHome reads the cell's position only once, at
        // the start of the flight.
        Tweens.AfterReal(Tweens.IsTweening(scrollRect) ? ScrollTime : 0, () => Reveal(hatched)).Id(this);
    }

    void Reveal((int Id, bool IsNew)[] hatched)
    {
        // Counts new pets in the same order as OnClosePopUp, so each picture meets the egg it was
        // laid over.
        int flying = 0;
        foreach (var (id, isNew) in hatched)
        {
            var picture = isNew && flying < newPetsImage.Length ? newPetsImage[flying++] : null;
            var cell = CellOf(id);
            // A second egg of a new kind finds its cell unlocking already and plays no level-up
            // over the flight. A pet without a cell is looked for among the three places.
            if (isNew && cell != null && picture != null) FlyHome(picture, cell, id);
            else if (cell is { IsUnlocking: false }) cell.PlayPetLevelUpEffect();
            else if (cell == null) Array.Find(equipPets, s => s.AssignedPet?.PetId == id)?.PlayPetLevelUpEffect();
        }
        UpdateTotalStatText();
        // Flight and colouring take 0.2 s each, so refreshing is held back for 0.4 s.
        Tweens.AfterReal(FlightTime + PetItem.ColorTime, () => isRevealing = false).Id(this);
    }

    void FlyHome(Image picture, PetItem cell, int id)
    {
        cell.IsUnlocking = true;
        picture.Transform.ScaleTo(1, FlightTime).Unscaled();
        picture.Transform.MoveTo(cell.petImage.Transform.Position, FlightTime).Unscaled().OnComplete(() =>
        {
            picture.GameObject.SetActive(false);
            // Another pet may have been put on meanwhile, and the others have moved up.
            if (CellOf(id) is not { } home) return;
            // AssignPet comes first, as PlayBlackToColorPlatform takes the colours it finds as its
            // goal.
            home.AssignPet(Pets.AllPets[id]);
            home.PlayBlackToColorPlatform();
        });
    }
}
