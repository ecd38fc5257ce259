namespace Trovanites.Game;

partial class EventButton
{
    protected const float Size = 110;

    internal static string PictureOf(EventCode code) => "events/" + code switch
    {
        EventCode.KoiBonus => "fairy-fever",
        EventCode.TranscendBonus => "soul-fever",
        EventCode.MaskWraith => "mask-fever",
        EventCode.ChestPoint => "chest-points",
        EventCode.MaskReroll => "mask-reroll",
        EventCode.OrbTournament => "orb-tournament",
        EventCode.GemPot => "gem-pot",
        EventCode.CrystalDance => "crystal-dance",
        EventCode.HeroBirthday => "birthday",
        _ => "pick-up",
    };

    /// What slides out from under the icon.
    protected virtual void AddBehind() { }
    /// What stands on the icon.
    protected virtual void AddInFront() { }

    /// Hidden until its event shows it.
    public static T Build<T>(Transform parent, EventButtonSettings settings) where T : EventButton, new()
    {
        var button = parent.Button<T>("kit/round", Home, 0, Size, Size);
        (button.settings, button.EvtCode) = (settings, settings.EventCode);
        button.AddBehind();
        button.Icon = button.Transform.Picture(PictureOf(settings.EventCode), 0, 0, Size * 0.86f, Size * 0.86f);
        button.timerBar = button.Transform.Bar(0, -Size / 2, Size, 20);
        button.timerBackground = button.timerBar.Transform.Parent!.GameObject;
        button.AddInFront();
        button.notification = button.Transform.BobbingBadge(-42, 42, out _);
        return button.Hidden();
    }
}
