namespace Trovanites.Game.Tests;

/// A hero's birthday that the player has joined, on the server and in the game.
static class Birthday
{
    public static EventsManager.Event Event => EventsManager.Instance.GetEvent(EventCode.HeroBirthday)!;

    public static void Join(EmbeddedServer server, double hours = 100)
    {
        JoinedEvent.Join(server, EventCode.HeroBirthday, hours);
        Samples.OfferPromotion(HERO_BIRTHDAY_PRODUCT_ID);
        MissionManager.Instance.ResetEventQuest();
        MissionManager.Instance.CheckEventMission();
        HUDUIManager.Instance.UpdateEventButton(EventCode.HeroBirthday, playAppear: false);
    }
}
