namespace Trovanites.Robot;

/// What a player would miss. `MaskWork`: levels and rolls that dust has paid for.
sealed record Progress(
    long Prestiges, int Stage, int Wave, BigFloat Gold, string Team, string Talents, int Milestone, string Lessons, int UnknownMasks, int Masks, int MaskWork,
    long Gems, long Dust, long Souls)
{
    public static Progress Now
    {
        get
        {
            var player = PlayerManager.Instance;
            var run = ((ILocalSaveDataHandler)player).GetSaveData()!.To<PlayerLocalSaveData>()!;
            return new(
                player.Prestige, run.stage, run.wave, run.gold,
                string.Join(' ', HeroesManager.Instance.Heroes.Select(h => $"{h.HeroSettings.Key} {h.Level}+{h.Exp} {h.UltimateCharge}")),
                string.Join(' ', HeroesManager.Instance.AllHeroDatas.Where(h => h.IsUnlocked).Select(h => $"{h.HeroSettings.Key} {string.Concat(h.AllPassiveSkillData.Select(t => t.Level))}")),
                MilestoneManager.Instance.LastClaim, GivenLessons,
                run.unidentifiedMasks, MasksManager.Instance.GetAllMasks().Count,
                MasksManager.Instance.GetAllMasks().Sum(static m => m.EnhancementLevel + m.RerollCount), player.Gem + player.InventoryGem, player.MaskDust,
                player.Souls + Math.Max(player.TranscendingSouls, player.InventorySouls) + SoulsInRelics);
        }
    }

    /// Without the one that also ends when the server alone has kept its purchase.
    static string GivenLessons
    {
        get
        {
            var flags = ((ILocalSaveDataHandler)TutorialManager.Instance).GetSaveData()!.AsObject();
            flags.Remove("fakeArcana");
            return flags.ToJsonString();
        }
    }

    static long SoulsInRelics
    {
        get
        {
            var relics = ArtifactsManager.Instance;
            return relics.AllArtifactSets.SelectMany(static s => s.Artifacts).Sum(static a => a.SoulsUsed)
                + Enumerable.Range(0, relics.ArtifactsCount).Sum(FormulaCalculations.CalculateArtifactDiscoverCost);
        }
    }

    /// The first difference that takes something from the player after he has saved. Masks become dust, and dust becomes work.
    public string? Lost(Progress later) =>
        this with { Masks = later.Masks, MaskWork = later.MaskWork, Gems = later.Gems, Dust = later.Dust, Souls = later.Souls } != later ? "a part of the save"
        : later.Masks < Masks && later.Dust <= Dust ? "masks" : later.Gems < Gems ? "gems" : later.Dust < Dust && later.MaskWork <= MaskWork ? "dust" : later.Souls < Souls ? "souls" : null;

    /// More than there was when the game went on. A prestige may have been granted in the last moment.
    public string? Doubled(Progress later) => later.Prestiges > Prestiges ? null : later.Masks + later.UnknownMasks > Masks + UnknownMasks ? "masks" : later.Souls > Souls ? "souls" : null;
}
