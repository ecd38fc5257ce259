/*
 * Lists the points that each sort of orb brings in the tournament. Build makes only the title and
 * an empty description; ReadyThePop fills in the description and adds the rows, since the numbers
 * come from the event's data. Without an event or its data the pop-up stays without rows.
 */
namespace Trovanites.Game;

/// What brings how many points.
public sealed class EventOrbTournamentInfoPopUp : PopUp
{
    const float Top = -390, Step = 80, Width = 760;

    Text descText = null!;

    static string Words(string key, params object[] values) => Language.Format("UI_POPUP_POINT_GUIDE_" + key, "live_ops", values);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        if (EventsManager.Instance.GetEvent(EventCode.OrbTournament)?.GetData<OrbTournamentEventData>() is not { } data) return;
        var (fever, score) = (data.OrbFever, data.Score);
        // The multiplier is told as a percentage without decimals: 1.5 becomes 150%.
        descText.Value = Words("DESC", $"{fever.ScoreMultiplier * 100:0}%".WrapWithColorTag(Palette.Gold), fever.ScoreMultiplierUpgrades);
        // The place in OrbChain is the length of the chain less one: the first entry is the single
        // orb, the second a chain of 2.
        List<(string Words, string Points)> rows = [.. score.OrbChain.Select(static (points, i) => (i == 0 ? Words("SINGLE_ORB") : Words("ORB_CHAIN", i + 1), $"{points}"))];
        rows.AddRange([(Words("POWER_ORB"), $"+{score.PowerOrb}"), (Words("SOUL_ORB"), $"+{score.SoulOrb}"), (Words("PET_ORB"), $"{score.PetOrb}"), (Words("SPECIAL_ORB"), $"{score.SpecialOrb}")]);
        // Rows stand 80 apart, so the third is at -550. Their number grows with OrbChain, but
        // nothing scrolls and the height given in Build is fixed.
        for (int i = 0; i < rows.Count; i++) AddRow(Top - i * Step, rows[i].Words, rows[i].Points);
    }

    void AddRow(float y, string words, string points)
    {
        var row = Panel.Plate(Palette.Ground, 0, y, Width, Step - 10).Transform;
        // The two labels sit at -350 and 350, 30 inside the plate's edges. Their widths of 560 and
        // 140 just fill the 700 between, so widening one makes them overlap.
        row.Label(words, 30 - Width / 2, 0, TextKind.Words, align: TextAlign.Left, width: Width - 200);
        row.Label(points, Width / 2 - 30, 0, TextKind.Value, Palette.Gold, TextAlign.Right, 140);
    }

    public static EventOrbTournamentInfoPopUp Build() =>
        PopUpFrame.Small<EventOrbTournamentInfoPopUp>(Words("TITLE"), static pop => pop.descText = pop.Panel.Label("", 0, -284, TextKind.Words, width: Width, height: 100), 1120);
}
