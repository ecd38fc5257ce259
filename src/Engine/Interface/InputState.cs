/*
 * Collects what the host reports in a queue and deals it out in order when a frame begins. Pointer
 * events go to Pointer, which finds their targets through Hits. Keys and text go to the one target
 * that has the focus, and Escape without a focus becomes OnBack. Input reads Held, LastUsed and
 * the pointer from here.
 */
using System.Numerics;

namespace Trovanites.Engine;

enum InputKind { Down, Move, Up, Lost, Wheel, KeyDown, KeyUp, Text, Close }

/// <summary>
/// Each kind fills only the fields it needs. Tell relies on it: Text is null for keys.
/// </summary>
struct InputEvent
{
    public InputKind What;
    public Vector2 At;
    public float Amount;
    public Key Key;
    public bool Command, Shift, Repeats;
    public string? Text;
}

/// What takes keys and typed text.
interface ITextTarget
{
    bool IsInEffect { get; }
    void OnKey(Key key, bool command, bool shift);
    void OnText(string typed);
    void OnFocusLost();
}

/// Keeps what hosts, tests and the player robot tell until the next frame begins.
sealed class InputState : IInputSink
{
    readonly Queue<InputEvent> events = [];
    public readonly HashSet<Key> Held = [];
    public readonly HitTest Hits = new();
    public readonly Pointer Pointer;
    ITextTarget? focus;
    public Action? OnBack, OnClose;
    public double LastUsed { get; private set; }

    public InputState()
    {
        Pointer = new(this);
        // The engine must be current by the time this is made, as the queue is emptied only by its
        // frames.
        GameEngine.Current.OnFrameBegin += Deliver;
    }

    public ITextTarget? Focus
    {
        // A target out of effect counts as no focus, yet stays in the field. Leave compares the
        // field itself, so such a target can still be let go properly.
        get => focus is { IsInEffect: true } ? focus : null;
        set
        {
            if (focus == value) return;
            var before = focus;
            // Set before the old target is told, so that whatever it asks in OnFocusLost already
            // sees the new focus.
            focus = value;
            before?.OnFocusLost();
        }
    }

    public void Leave(ITextTarget target)
    {
        if (focus == target) Focus = null;
    }

    public bool WantsText => Focus != null;
    public void PointerMoved(Vector2 at) => events.Enqueue(new() { What = InputKind.Move, At = at });
    public void PointerPressed(Vector2 at) => events.Enqueue(new() { What = InputKind.Down, At = at });
    public void PointerReleased(Vector2 at) => events.Enqueue(new() { What = InputKind.Up, At = at });
    public void PointerLost() => events.Enqueue(new() { What = InputKind.Lost });
    public void WheelTurned(Vector2 at, float notches) => events.Enqueue(new() { What = InputKind.Wheel, At = at, Amount = notches });
    public void KeyPressed(Key key, bool command, bool shift, bool repeats) =>
        events.Enqueue(new() { What = InputKind.KeyDown, Key = key, Command = command, Shift = shift, Repeats = repeats });
    public void KeyReleased(Key key) => events.Enqueue(new() { What = InputKind.KeyUp, Key = key });
    public void TextTyped(string text) => events.Enqueue(new() { What = InputKind.Text, Text = text });

    public void CloseAsked() => events.Enqueue(new() { What = InputKind.Close });

    void Deliver()
    {
        // The count is taken once: what a handler posts meanwhile waits for the next frame instead
        // of prolonging this one.
        for (int count = events.Count; count > 0; count--) Deliver(events.Dequeue());
    }

    void Deliver(in InputEvent e)
    {
        LastUsed = Clock.Real;
        switch (e.What)
        {
            case InputKind.Down: Pointer.Down(e.At); break;
            case InputKind.Move: Pointer.Move(e.At); break;
            case InputKind.Up: Pointer.Up(e.At); break;
            case InputKind.Lost: Pointer.Lose(); break;
            case InputKind.Wheel: Pointer.Turn(e.At, e.Amount); break;
            case InputKind.KeyDown: KeyDown(e); break;
            case InputKind.KeyUp: Held.Remove(e.Key); break;
            case InputKind.Text: Tell(e); break;
            // With a listener the decision is left to it; without one the application quits.
            case InputKind.Close when OnClose != null: OnClose.Raise(); break;
            case InputKind.Close: Application.Quit(); break;
        }
    }

    void KeyDown(in InputEvent e)
    {
        // Noted even when a text field takes the key, so IsDown is true for it as well.
        Held.Add(e.Key);
        if (Focus != null) Tell(e);
        else if (e.Key == Key.Escape && !e.Repeats) OnBack.Raise();
    }

    void Tell(in InputEvent e)
    {
        if (Focus is not { } target) return;
        try
        {
            // A fault in the target is logged and stays here, so the rest of the queue is still
            // delivered.
            if (e.Text != null) target.OnText(e.Text);
            else target.OnKey(e.Key, e.Command, e.Shift);
        }
        catch (Exception x) { Log.Fault(x, target); }
    }
}
