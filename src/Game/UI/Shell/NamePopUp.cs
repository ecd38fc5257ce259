/*
 * Shared base of the pop-ups in which a player types a name. A derived Build calls AddInput to
 * create the field, the refusal text and the button; SetData then fills them, and OnUpdate keeps
 * the button in step with CanConfirm. Confirming goes through ChangeName_OnClick to the derived
 * Submit, whose answer ends in NameChanged or NameRefused.
 */
using System.Text.RegularExpressions;

namespace Trovanites.Game;

/// Asks for the name that other players see.
public abstract class NamePopUp<T> : PopUp<T>
{
    protected const float Half = 390, HalfX = 206, Whole = 790;

    internal InputField userNameInput = null!;
    internal ImageButton okayButton = null!;
    internal Text nameTakenText = null!;

    /// What one character must match to be typed.
    protected abstract Regex rgxNameInput { get; }

    public event Action? OnNameChanged;

    protected static PlayerManager Player => PlayerManager.Instance;
    protected virtual bool CanConfirm => !string.IsNullOrWhiteSpace(userNameInput.Text) && userNameInput.Text != Player.PlayerName;

    protected override void OnStart()
    {
        base.OnStart();
        userNameInput.Validator = UserNameInput_ValidateInput;
        // Submitting from the field doesn't pass through the button, so its disabled state can't
        // help here and CanConfirm is asked again.
        userNameInput.OnSubmit += _ => { if (CanConfirm) ChangeName_OnClick(); };
        userNameInput.HasFocus = true;
    }

    /// <summary>
    /// Judges one character at a time and answers '\0' to drop it, so the pattern can't rule on the
    /// whole name; length is held by CharacterLimit.
    /// </summary>
    public char UserNameInput_ValidateInput(string text, int charIndex, char addedChar) => rgxNameInput.IsMatch(addedChar.ToString()) ? addedChar : '\0';

    public override void SetData(T popUpData)
    {
        base.SetData(popUpData);
        userNameInput.Text = Player.PlayerName;
        userNameInput.Placeholder!.Value = Text.Escape(Player.GetPlayerName);
        // Each call adds the handler, so SetData belongs to one showing of one pop-up.
        okayButton.OnClick += ChangeName_OnClick;
        nameTakenText.GameObject.SetActive(false);
        okayButton.IsEnabled = CanConfirm;
    }

    protected override void OnUpdate() => okayButton.IsEnabled = CanConfirm;

    protected virtual void ChangeName_OnClick()
    {
        nameTakenText.GameObject.SetActive(false);
        this.Ask(done => Submit(userNameInput.Text.Trim(), done), NameChanged, NameRefused, explained: PlayerActionStatus.ACTION_INVALID);
    }

    /// Who has to choose a name goes on without one while the server can't be reached.
    void NameRefused(ServerManager.PlayerActionResult result)
    {
        // The text appears for ACTION_INVALID alone; another refusal leaves it hidden.
        nameTakenText.GameObject.SetActive(result.status == PlayerActionStatus.ACTION_INVALID);
        if (result.error != null && !isCancellable) CloseThePop();
    }

    protected abstract void Submit(string name, Action<ServerManager.PlayerActionResult> callback);

    void NameChanged(ServerManager.PlayerActionResult result)
    {
        AudioManager.Instance.PlayAudio(AudioItem.UI_SUCCESS);
        // Listeners hear of the new name before the pop-up closes.
        OnNameChanged.Raise();
        CloseThePop();
    }

    /// <summary>
    /// Alone, the button fills the row round x 0. Otherwise it is 390 wide round x 206, from 11 to
    /// 401, which leaves the left half free.
    /// </summary>
    protected void PlaceOkay(bool isAlone)
    {
        okayButton.Rectangle.SetWidth(isAlone ? Whole : Half);
        okayButton.Rectangle.SetAnchoredPositionX(isAlone ? 0 : HalfX);
    }

    protected static void AddInput(NamePopUp<T> pop, float y)
    {
        var frame = pop.Panel.Picture("kit/pill", 0, y, Whole, 110);
        pop.userNameInput = InputField.Create("Name", frame.Transform, 40);
        pop.userNameInput.Rectangle.Fill();
        pop.userNameInput.CharacterLimit = Content.Game.MaxNameLength;
        pop.userNameInput.Label.Size = pop.userNameInput.Placeholder!.Size = TextKind.Name.Size;
        pop.nameTakenText = pop.Panel.Label(Language.Get("UI_POPUP_NAME_TAKEN", "game"), 0, y - 90, TextKind.Words, Palette.TooDear, width: Whole);
        pop.okayButton = pop.Panel.TextButton(Language.Get("UI_POPUP_BUTTON_OKAY", "game"), 0, y - 200, Whole);
    }
}
