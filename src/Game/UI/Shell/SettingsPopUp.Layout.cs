/*
 * Builds the settings pop-up from top to bottom: two sound switches, the name and id lines, the
 * sign-in control and four page buttons. Build only creates the parts and stores them in the
 * fields; ReadyThePop in the other half of the class gives them texts and handlers.
 */
namespace Trovanites.Game;

partial class SettingsPopUp
{
    /// <summary>
    /// Two parts of 386 at -202 and 202 reach from -395 to 395, the full row, with a gap of 18
    /// between them.
    /// </summary>
    const float RowWidth = 790, PartX = 202, PartWidth = 386;

    public static SettingsPopUp Build() => PopUpFrame.Middle<SettingsPopUp>(Language.Get("UI_SETTINGS", "game"), static pop =>
    {
        var at = pop.Panel;
        pop.bgm = ChannelSwitch.Build(at, AudioManager.ChannelType.BGM, Language.Get("UI_MUSIC", "game"), -PartX, -345);
        pop.sfx = ChannelSwitch.Build(at, AudioManager.ChannelType.SFX, Language.Get("UI_SOUNDS", "game"), PartX, -345);
        (pop.userNameText, pop.changeNameButton) = Line(at, -480, TextKind.Name, "UI_RENAME");
        (pop.userIdText, pop.copyButton) = Line(at, -616, TextKind.Label, "UI_COPY");
        at.Label(Language.Get("UI_SETTINGS_LOGINS", "game"), 0, -716, TextKind.Note, width: RowWidth);
        pop.accountSignInControl = AccountSignInControl.Build(at, 0, -796);
        pop.supportButton = Part(at, "UI_SUPPORT", -PartX, -944);
        pop.restoreButton = Part(at, "UI_RESTORE", PartX, -944);
        pop.privacyButton = Part(at, "UI_PRIVACY", -PartX, -1062);
        pop.termsButton = Part(at, "UI_TERMS", PartX, -1062);
    }, 1164);

    static (Text, ImageButton) Line(Transform at, float y, TextKind kind, string button)
    {
        var row = at.Picture("kit/row", 0, y, RowWidth, 126).Transform;
        // The text starts 32 inside the row's left edge and may run to 137; the button begins at
        // 157.
        return (row.Label("", -363, 0, kind, align: TextAlign.Left, width: 500), row.TextButton(Language.Get(button, "game"), 267, 0, 220, 92, "secondary"));
    }

    static ImageButton Part(Transform at, string words, float x, float y) => at.TextButton(Language.Get(words, "game"), x, y, PartWidth, 108, "secondary");
}
