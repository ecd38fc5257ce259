/*
 * Keeps the list of all masks, the lists by hero and the lookup by id in step; `AddMask` and
 * `RemoveMask` are the pair that changes all three. Masks granted by the server also count for
 * sets, career statistics and the next id. The default mask and the lesson's mask have ids of
 * their own and skip those steps.
 */
namespace Trovanites.Game;

/// Masks come and go.
partial class MasksManager
{
    void AddMask(MaskData mask)
    {
        // A mask of an unknown hero enters none of the collections and raises nothing. Ids aren't
        // compared here: callers look the id up first, since a second mask with the same id would
        // stand twice in the lists but once in the lookup.
        if (!maskDataByHero.TryGetValue(mask.HeroId, out var ofHero)) return;
        allMasks.Add(mask);
        ofHero.Add(mask);
        maskDataById[mask.MaskId] = mask;
        OnMaskUpdated.Raise();
    }

    void RemoveMask(MaskData mask)
    {
        if (!maskDataByHero.TryGetValue(mask.HeroId, out var ofHero)) return;
        allMasks.Remove(mask);
        ofHero.Remove(mask);
        maskDataById.Remove(mask.MaskId);
        OnMaskUpdated.Raise();
    }

    /// <summary>
    /// The mask stays owned and saved, but the filtered lists leave it out. An unknown id is
    /// ignored.
    /// </summary>
    public void HideMask(long id) => GetMaskDataByMaskId(id)?.IsHidden = true;

    /// Every mask that the server grants. One that came early, with the player's data, is only revealed.
    public MaskData AddMaskFromServerReturnData(MaskReturnData record)
    {
        // A grant that arrives twice returns the same mask and counts nothing again.
        if (GetMaskDataByMaskId(record.id) is { } known)
        {
            if (known.IsHidden) (known.IsHidden, known.IsNew) = (false, true);
            return known;
        }
        var mask = new MaskData(record) { IsNew = true };
        // Before `AddMask`, so listeners to `OnMaskUpdated` find the set's progress already up to
        // date.
        CountForSets(mask);
        AddMask(mask);
        // Never goes back: with 50 next, id 57 makes it 58, while id 12 leaves it at 50.
        NextMaskId = Math.Max(NextMaskId, record.id + 1);
        CountArrival();
        return mask;
    }

    /// For quests and statistics.
    void CountArrival()
    {
        OnNewMaskObtained.Raise();
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.MasksEarnedL, 1L);
    }

    public MaskData GenerateDefaultMaskData(HeroSettings heroSettings)
    {
        // Repeated calls return the same mask. A fresh one isn't marked new and raises no
        // `OnNewMaskObtained`.
        if (GetMaskDataByMaskId(heroSettings.DefaultMaskId) is { } known) return known;
        var made = new MaskData(heroSettings.DefaultMaskId, new()
        {
            heroId = heroSettings.HeroId,
            skin = HeroSettings.HeroMaskSkins.IndexOf(heroSettings.DefaultMaskSkin),
            iLevel = 1,
            rollable = [Content.Masks.DefaultMaskRollableBonus.Stat],
            runeBonuses = RandomColors(),
        });
        AddMask(made);
        return made;
    }

    /// The mask of the masks' lesson.
    public void AddTutorialDefaultMask()
    {
        var known = GetMaskDataByMaskId(LessonItems.Id);
        if (known != null)
        {
            known.IsHidden = false;
            return;
        }
        AddMask(new(LessonItems.Id, new()
        {
            heroId = LessonItems.MaskHero,
            skin = LessonItems.MaskSkin,
            rarity = RarityType.Rare,
            iLevel = 1,
            rollable = RandomEx.ChoiceN(Content.Masks.RollableFor(Element.Neutral), 2),
            runeBonuses = RandomColors(),
        })
        { IsNew = true });
        OnNewMaskObtained.Raise();
    }

    static ColorType[] RandomColors()
    {
        var colors = new ColorType[GameRandom.Range(2, 4)];
        // Each colour is drawn by itself, so one can come twice.
        for (int i = 0; i < colors.Length; i++) colors[i] = RandomEx.EnumChoice<ColorType>();
        return colors;
    }

    /// The lesson has nothing to show: there is no such mask, or its hero wears it or a better one.
    public bool CheckTutorialMask() => GetMaskDataByMaskId(LessonItems.Id) is not { IsBetterThanWorn: true };
    public bool CheckMaskUpgradeTutorial() => allMasks.Exists(static m => m.EnhancementLevel > 0);
}
