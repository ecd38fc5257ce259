namespace Trovanites.GameServer;

sealed partial class Turn
{
    const string LastPrestige = "prestige";

    public void KeepRun(string text) => RunStore.Add(server.Store.Database, State.User, text);
    public (string Text, RunDocument Document)? NewestRun() => RunStore.Newest(server.Store.Database, State.User, Content.Game.VersionCode);
    RunDocument? OldestRun() => RunStore.Oldest(server.Store.Database, State.User);

    public void KeepPrestige(PrestigeFormer former) => State.Claims.Put(new() { kind = LastPrestige, request = request, former = former });

    /// The game still is where it was before the last prestige.
    public void TakeBackPrestige(RunDocument run)
    {
        if (run.Prestige != Player.prestige - 1 || State.Claims.Find((LastPrestige, ""))?.former is not { } former) return;
        TakeBack(Player.slotDatas);
        Player.souls = Math.Max(0, Player.souls - former.souls);
        Player.gems += former.gemCost;
        Player.prestige--;
        (Player.lastSouls, Player.maskDropStages, Player.superTranscendTime) = (former.lastSouls, former.maskDropStages, former.superTranscendTime);
        (Player.slotDatas, Player.iapSlotDatas, Player.adsSlotData) = (former.slotDatas, former.iapSlotDatas, former.adsSlotData);
        State.Claims.Remove((LastPrestige, ""));
    }
}
