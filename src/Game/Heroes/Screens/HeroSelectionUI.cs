/*
 * Lets the player fill up to four places with unlocked heroes and starts the run with them.
 * BeginHeroSelection has to come first, as it fills the items and empties the places. A tap on an
 * item goes to HeroListItem_OnClicked, which calls Choose or TakeBack and then renews the
 * instruction and the start button. Items, places and selectedHeroesCount describe the same choice
 * and must change together.
 */
namespace Trovanites.Game;

/// After a prestige: who fights in the new run. The chosen drop onto the battle ground at once.
public sealed partial class HeroSelectionUI : Component
{
    public const int MAX_HERO_COUNT = 4;

    HeroSelectionUIItem[] listItems = [];
    ImageButton startButton = null!;
    Text instructionTextObject = null!;
    internal BaseButton infoButton = null!;
    GameObject blockerObject = null!;
    /// <summary>
    /// The index is the place on the ground and null marks a free one. Gaps may lie between heroes,
    /// and selectedHeroesCount is the number of entries that aren't null.
    /// </summary>
    internal readonly Hero?[] selectedHeroes = new Hero?[MAX_HERO_COUNT];
    int selectedHeroesCount;

    /// Who has fewer heroes takes them all.
    public static int HeroesToChoose => Math.Min(MAX_HERO_COUNT, HeroesManager.Instance.AllHeroDatas.Count(static d => d.IsUnlocked));
    /// <summary>
    /// With 3 unlocked heroes 3 are needed, with 6 only 4. The debug switch accepts any number
    /// above zero.
    /// </summary>
    bool IsReady => selectedHeroesCount == HeroesToChoose || DebugTools.PrestigeAnyHeroCount && selectedHeroesCount > 0;

    public IReadOnlyList<HeroSelectionUIItem> ListItems => listItems;
    public ImageButton StartButton => startButton;

    protected override void OnStart()
    {
        startButton.OnClick += StartButton_OnClick;
        infoButton.OnClick += InfoButton_OnClick;
        foreach (var item in listItems) item.OnClick += HeroListItem_OnClicked;
    }

    public void BeginHeroSelection()
    {
        ResetListItems();
        LoadHeroes();
        // Only the references go here; TakeBack is what destroys a hero.
        Array.Clear(selectedHeroes);
        selectedHeroesCount = 0;
        GameViewManager.Instance.ToggleHeroSelectCirclesLight(toggle: false, updateAll: true, -1);
        instructionTextObject.Value = Language.Format("UI_HERO_PICK", "game", HeroesToChoose);
        blockerObject.SetActive(false);
        ShowWhatIsMissing();
    }

    public void LoadHeroes()
    {
        var heroes = HeroesManager.Instance.AllHeroDatas;
        // Items past the end of the hero list get null and show no figure: with 6 heroes, items 6
        // and 7.
        for (int i = 0; i < listItems.Length; i++) listItems[i].AssignHeroData(heroes.ElementAtOrDefault(i));
    }

    public void ResetListItems()
    {
        foreach (var item in listItems) item.ResetState();
    }

    public HeroSelectionUIItem? FindUIItemByHeroSettings(HeroSettings heroSettings) => Array.Find(listItems, i => i.AssignedHero == heroSettings);

    void HeroListItem_OnClicked(HeroSelectionUIItem item)
    {
        // Asked before the count, so that a chosen hero can be taken back even when the team is
        // full.
        if (item.IsSelected) TakeBack(item);
        else if (selectedHeroesCount < MAX_HERO_COUNT) Choose(item);
        else PopUpManager.Alert("UI_HERO_FULL");
        ShowWhatIsMissing();
    }

    void Choose(HeroSelectionUIItem item)
    {
        // The first free place is taken: with places 0 and 2 filled, the hero goes to 1. The
        // caller has checked the count, so there is one.
        int place = Array.IndexOf(selectedHeroes, null);
        // The item raises its click only for an unlocked hero, so its data isn't null.
        var hero = HeroesManager.Instance.CreateHeroForSelection(item.AssignedHeroData!);
        hero.RelocatePosition(GameViewManager.Instance.GetHeroPosition(place));
        hero.PlayAnimationAndIdle(hero.HeroSettings.DropAnimationAsset, true);
        EffectManager.Instance.CreatePrestigeSelectHeroEffect(hero.Transform.Position);
        GameViewManager.Instance.ToggleHeroSelectCirclesLight(toggle: true, updateAll: false, place);
        selectedHeroes[place] = hero;
        item.SetSelectedState(true);
        selectedHeroesCount++;
        AudioManager.Instance.PlayAudio(AudioItem.SFX_PRESTIGE_SELECT);
    }

    void TakeBack(HeroSelectionUIItem item)
    {
        // The hero is found by his data, as the item doesn't know his place. The others keep
        // theirs, and the gap is filled by the next Choose.
        int place = Array.FindIndex(selectedHeroes, h => h?.Data == item.AssignedHeroData);
        selectedHeroes[place]!.GameObject.Destroy();
        GameViewManager.Instance.ToggleHeroSelectCirclesLight(toggle: false, updateAll: false, place);
        selectedHeroes[place] = null;
        item.SetSelectedState(false);
        selectedHeroesCount--;
    }

    void ShowWhatIsMissing()
    {
        instructionTextObject.GameObject.SetActive(!IsReady);
        startButton.GameObject.SetActive(IsReady);
    }

    void StartButton_OnClick()
    {
        if (!IsReady) return;
        // Blocks the panel before the heroes are handed over, so that the choice can't change any
        // more.
        blockerObject.SetActive(true);
        GameViewManager.Instance.HideHeroSelectCircles();
        HUDUIManager.Instance.ToggleHeroBirthdayButton(false);
        // The array is passed with its gaps, so entries may be null when fewer than four heroes
        // were chosen.
        HeroesManager.Instance.AddHeroFromSelection(selectedHeroes);
        GameManager.Instance.ReturnFromHeroSelection();
        AnalyticsManager.TrackHeroesSelection([.. selectedHeroes.Select(static h => h?.HeroSettings)]);
    }

    /// There the player may dress them anew.
    void InfoButton_OnClick() => PopUpManager.Instance.OpenPop(PopupWindowType.ALL_HEROES).onCloseCallback += () =>
    {
        // Both the figures in the list and the heroes already on the ground have to follow a
        // change of dress.
        foreach (var item in listItems) item.Dress();
        foreach (var hero in selectedHeroes) hero?.Dress();
    };
}
