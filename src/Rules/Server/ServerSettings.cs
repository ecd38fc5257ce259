namespace Trovanites.Rules;

/// What the game server draws, grants and limits. The game shows odds and prices from the same tables.
public sealed record ServerSettings(
    ServerLimits Limits, DrawSettings Draws, ChestsSettings Chests, DailyDealSettings Deals, SlotsSettings Slots,
    GrantSettings Grants, OfferSettings Offers, NameSettings Names)
{
    /// Null when something was wrong.
    internal static ServerSettings? Read(SettingsReader reader)
    {
        var limits = reader.Read<ServerLimits>("server/limits");
        var draws = reader.Read<DrawSettings>("server/draws");
        var chests = reader.Read<ChestsSettings>("server/chests");
        var deals = reader.Read<DailyDealSettings>("server/deals");
        var slots = reader.Read<SlotsSettings>("server/slots");
        var grants = reader.Read<GrantSettings>("server/grants");
        var offers = reader.Read<OfferSettings>("server/offers");
        var names = reader.Read<NameSettings>("server/names");
        return reader.Faults.Count > 0 ? null : new(limits!, draws!, chests!, deals!, slots!, grants!, offers!, names!);
    }
}
