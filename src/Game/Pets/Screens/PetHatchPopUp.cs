/*
 * Shows hatched eggs in two columns and lets the player close the pop-up once they have played.
 * ReadyThePop makes the pool, and CreateHatchPet places a tile per record with the level that
 * LevelsOf works out. LevelsOf reads the pets as they stand after the hatch, so the result must be
 * booked before this opens. While isPlayingEffect is set, closing is ignored; EndEffect lifts that
 * and shows the hint.
 */
namespace Trovanites.Game;

/// Eggs that hatch before the player's eyes. What is in them has been booked before.
public sealed partial class PetHatchPopUp : PopUp<PetHatchPopUp.Data>
{
    /// `isStack`: each entry stands for as many copies of its kind as it has levels.
    public sealed record Data(HatchPetReturnData hatchPetReturnData, bool isStack = false);

    const float ROW_GAP = 440, COLUMN_GAP = 255, HintBelow = 260, HintTime = 0.3f;
    const int Eggs = 8;

    GameObjectPool<HatchPetItem> hatchPetItemPool = null!;
    Text hint = null!;
    readonly List<HatchPetItem> newHatchedPetItem = [];
    bool isPlayingEffect;

    /// With the eggs in the order shown.
    public event Action<IReadOnlyList<HatchPetItem>>? OnClosePopUp;

    public static PetHatchPopUp Build() => PopUpFrame.FullScreen<PetHatchPopUp>(static pop =>
    {
        pop.Darken();
        pop.hint = pop.popMain.Label(Language.Get("UI_TAP_TO_CONTINUE", "game"), 0, 0, TextKind.Words, Palette.Soft.WithAlpha(0));
    });

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        hatchPetItemPool = new(HatchPetItem.Template, Eggs, popMain);
        CreateHatchPet(PopUpData.hatchPetReturnData.newPets);
    }

    void CreateHatchPet(IReadOnlyList<PetReturnData> pets)
    {
        // Centres the rows: 5 eggs make 3 rows, so top is 440 and the rows lie at 440, 0 and -440.
        float top = ((pets.Count + 1) / 2 - 1) * ROW_GAP / 2;
        var levels = LevelsOf(pets, PopUpData.isStack);
        for (int i = 0; i < pets.Count; i++)
        {
            var item = hatchPetItemPool.GetObject();
            // There is one level per record of a kind, so the queue runs out just with the last of
            // them.
            item.AssignPetData(pets[i], levels[pets[i].id].Dequeue(), PopUpData.isStack);
            // A last egg without a neighbour goes to the middle.
            bool isAlone = i == pets.Count - 1 && i % 2 == 0;
            item.Rectangle.AnchoredPosition = new(isAlone ? 0 : i % 2 == 0 ? -COLUMN_GAP : COLUMN_GAP, top - i / 2 * ROW_GAP);
            item.GameObject.SetActive(true);
            newHatchedPetItem.Add(item);
        }
        hint.Rectangle.SetAnchoredPositionY(-top - HintBelow);
        isPlayingEffect = true;
        // The pool serves as the id, so OnDestroyed can cancel the timer before it touches a
        // destroyed hint.
        Tweens.AfterReal(HatchPetItem.TimeOf(newHatchedPetItem), EndEffect).Id(hatchPetItemPool);
    }

    void EndEffect()
    {
        isPlayingEffect = false;
        hint.FadeTo(1, HintTime).Unscaled();
    }

    /// The level that each egg tells of, by kind: pets have all their levels already, the eggs show them one by one.
    internal static Dictionary<int, Queue<int>> LevelsOf(IReadOnlyList<PetReturnData> pets, bool isStack)
    {
        var levels = new Dictionary<int, Queue<int>>();
        foreach (var kind in pets.GroupBy(static p => p.id))
        {
            var first = kind.First();
            int copies = kind.Count() - 1 + (isStack ? first.level : 1);
            int reached = PetsManager.Instance.AllPets.TryGetValue(kind.Key, out var pet) ? pet.Level : 0;
            // Three single eggs of a pet now at level 5 start at 5 + 1 - 3 and tell 3, 4, 5. If it
            // only has those three, 3 - 3 is below 1 and the count starts at the record's own
            // level. A stack of 3 for a pet at level 5 has one entry, which tells the level
            // reached, 5.
            int start = reached - copies < 1 ? first.level : isStack ? reached : reached + 1 - copies;
            levels[kind.Key] = new(Enumerable.Range(start, kind.Count()));
        }
        return levels;
    }

    public override void PlaySoundSfx() => AudioManager.Instance.PlayAudio(AudioItem.UI_WISP_HATCHING);

    public override void CloseThePop()
    {
        if (isPlayingEffect) return;
        // Raised before the base closes, while the tiles still stand where the player saw them.
        OnClosePopUp.Raise(newHatchedPetItem);
        base.CloseThePop();
    }

    protected override void OnDestroyed() => Tweens.Kill(hatchPetItemPool);
}
