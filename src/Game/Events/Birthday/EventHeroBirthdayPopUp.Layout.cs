/*
 * Lays out the birthday pop-up from top to bottom: the hero in front of rays, glow and confetti, a
 * plate with three texts, and the gift with its button. Build fills the fields and leaves the
 * texts empty and the figure without a hero, for the rest of the class to set. AddGift runs last
 * and keeps the gift in a group of its own, so that it can be hidden as a whole.
 */
namespace Trovanites.Game;

partial class EventHeroBirthdayPopUp
{
    const float Height = 1370, GiftHeight = 330, FeetY = -655, GiftY = -1180;

    Text birthdayText = null!, buffText = null!;
    Image light = null!;
    Rig figure = null!;
    internal ImageButton claimButton = null!;
    FloatEffect notification = null!;
    GiftItem giftItem = null!;
    GameObject giftPanel = null!;

    public static EventHeroBirthdayPopUp Build() => PopUpFrame.Middle<EventHeroBirthdayPopUp>(Words("UI_POPUP_HERO_BIRTHDAY_EVENT_TITLE"), static pop =>
    {
        pop.EventCode = EventCode.HeroBirthday;
        pop.Panel.Glow("reveal/rays", 0, FeetY + 190, 800, 560).Color = Palette.Gold.WithAlpha(0.5f);
        pop.light = pop.Panel.Glow("effects/glow", -110, FeetY + 190, 640, 640);
        foreach (string paper in (string[])["gold", "pink", "blue"]) pop.Panel.Effect("confetti-" + paper, 0, PopUpFrame.ContentY - 20, playsWhenShown: true);
        pop.Panel.Picture("effects/shadow", -110, FeetY, 320, 74);
        // Stands left of the middle, over its shadow and light, to leave room for the event's
        // picture at 210.
        pop.figure = pop.Panel.Figure(-110, FeetY, 1.12f);
        pop.Panel.Picture(EventKind.Of(EventCode.HeroBirthday).Picture, 210, FeetY + 96, 250, 250);
        // Reaches from -700 to -1000 and holds the three texts below; the gift's plate begins at
        // -1035, which leaves a gap of 35.
        pop.Panel.Plate(Palette.Ground, 0, -850, PanelWidth, 300);
        pop.birthdayText = pop.Panel.Label("", 0, -755, TextKind.Name, Palette.Gold, width: PanelWidth - 60);
        pop.buffText = pop.Panel.Label("", 0, -850, TextKind.Words, width: PanelWidth - 80, height: 110);
        pop.countdownText = pop.Panel.Label("", 0, -950, TextKind.Note, width: PanelWidth - 80);
        pop.AddGift();
    }, Height);

    void AddGift()
    {
        var gift = Panel.Group("Gift", 0, GiftY);
        giftPanel = gift.GameObject;
        gift.Plate(Palette.Ground, 0, 0, PanelWidth, 290);
        giftItem = GiftItem.Build(gift, -310, 0, 190, 220);
        // The item and the text beside it take their amount from the same constant, so they cannot
        // disagree.
        giftItem.AssignGiftItem(ItemType.Token, (int)HERO_BIRTHDAY_TOKEN_GIFT);
        gift.Label(Words("UI_POPUP_HERO_BIRTHDAY_EVENT_GIFT_DESC", HERO_BIRTHDAY_TOKEN_GIFT), 100, 72, TextKind.Words, width: 560, height: 100);
        claimButton = gift.TextButton("", 100, -58, 520).WayOut();
        // Hangs on the button, 244 from its middle and so just inside the right end at 260, and is
        // hidden along with it.
        notification = claimButton.Transform.BobbingBadge(244, 52, out _);
    }
}
