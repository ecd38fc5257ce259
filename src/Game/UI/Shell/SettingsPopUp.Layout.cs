namespace Trovanites.Game;

partial class SettingsPopUp
{
    const float RowWidth = 800, PartX = 206, PartWidth = 394;

    public static SettingsPopUp Build() => PopUpFrame.Middle<SettingsPopUp>(Language.Get("UI_SETTINGS", "game"), static pop =>
    {
        var at = pop.Panel;
        pop.bgm = ChannelSwitch.Build(at, AudioManager.ChannelType.BGM, Language.Get("UI_MUSIC", "game"), -PartX, -345);
        pop.sfx = ChannelSwitch.Build(at, AudioManager.ChannelType.SFX, Language.Get("UI_SOUNDS", "game"), PartX, -345);
        (pop.userNameText, pop.changeNameButton) = Line(at, -480, TextKind.Name, "UI_RENAME");
        (pop.userIdText, pop.copyButton) = Line(at, -616, TextKind.Label, "UI_COPY");
        pop.supportButton = Part(at, "UI_SUPPORT", -PartX, -760);
        pop.restoreButton = Part(at, "UI_RESTORE", PartX, -760);
        pop.privacyButton = Part(at, "UI_PRIVACY", -PartX, -878);
        pop.termsButton = Part(at, "UI_TERMS", PartX, -878);
    }, 980);

    static (Text, ImageButton) Line(Transform at, float y, TextKind kind, string button)
    {
        var row = at.Picture("kit/row", 0, y, RowWidth, 126).Transform;
        return (row.Label("", -368, 0, kind, align: TextAlign.Left, width: 500), row.TextButton(Language.Get(button, "game"), 272, 0, 220, 92, "secondary"));
    }

    static ImageButton Part(Transform at, string words, float x, float y) => at.TextButton(Language.Get(words, "game"), x, y, PartWidth, 108, "secondary");
}
