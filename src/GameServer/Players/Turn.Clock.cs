namespace Trovanites.GameServer;

sealed partial class Turn
{
    /// Moments in the future mean that the clock was ahead, or has been put back. What waits from them on waits from now on.
    public void SettleTheClock()
    {
        void Settle(ref DateTime moment) => moment = moment > Now ? Now : moment;
        Settle(ref Player.lastFreeChest);
        Settle(ref Player.lastFreeCore);
        Settle(ref Player.superTranscendTime);
        Settle(ref Player.dailyDate);
        if (Player.slotResetTime > NextMidnight) Player.slotResetTime = Now;
        if (Player.dailyPickUpResetTime > NextMidnight) Player.dailyPickUpResetTime = Now;
    }
}
