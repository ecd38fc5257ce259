/*
 * Draws a button whose picture, words, text colour and sound depend on a status. Build makes the
 * parts and one settings entry for each status; ApplyStatusSettings then puts the entry it is
 * given onto the image and the label.
 */
namespace Trovanites.Game;

/// Takes a hero into the team or out of it again, unless the team is full.
public sealed class HeroSelectionButton : MultiStatusButton<HeroSelectionButton.Status, HeroSelectionButton.StatusSettings>
{
    public enum Status { SELECT, DESELECT, FULL }

    public sealed class StatusSettings : StatusButtonSettings<Status>
    {
        public Sprite? buttonSprite;
        /// <summary>
        /// Entries that leave this out get white text; only FULL sets its own colour.
        /// </summary>
        public Color buttonTextTint = Color.White;
        public string stringTableKey = "", stringTableSheet = "game";
    }

    Image buttonImage = null!;
    Text buttonText = null!;

    protected override void ApplyStatusSettings(StatusSettings? settings)
    {
        // Without settings the button keeps the look it had.
        if (settings == null) return;
        base.ApplyStatusSettings(settings);
        buttonImage.Sprite = settings.buttonSprite;
        (buttonText.Value, buttonText.Color) = (Language.Get(settings.stringTableKey, settings.stringTableSheet), settings.buttonTextTint);
    }

    public static HeroSelectionButton Build(Transform parent, float x, float y, float width = 240, float height = 96)
    {
        var button = parent.Button<HeroSelectionButton>("kit/button-primary", x, y, width, height);
        button.buttonImage = button.Get<Image>()!;
        // The label starts empty and gets its words from ApplyStatusSettings. It is 40 narrower
        // than the button: 200 at the default width of 240.
        button.buttonText = button.Transform.Label("", 0, 3, TextKind.Words, width: width - 40);
        // A new Status needs an entry here to have a look of its own.
        button.statusSettingsList =
        [
            new() { status = Status.SELECT, buttonSprite = Art.Sprite("kit/button-primary"), stringTableKey = "UI_SELECT", statusAudio = AudioItem.UI_SELECT },
            new() { status = Status.DESELECT, buttonSprite = Art.Sprite("kit/button-secondary"), stringTableKey = "UI_HERO_DESELECT", statusAudio = AudioItem.UI_UNSELECT },
            new() { status = Status.FULL, buttonSprite = Art.Sprite("kit/button-disabled"), buttonTextTint = Palette.Soft, stringTableKey = "UI_HERO_TEAM_FULL", statusAudio = AudioItem.UI_FAIL },
        ];
        return button;
    }
}
