using System.Numerics;

namespace Trovanites.Engine;

enum InputKind { Down, Move, Up, Lost, Wheel, KeyDown, KeyUp, Text }

struct InputEvent
{
    public InputKind What;
    public Vector2 At;
    public float Amount;
    public Key Key;
    public KeyModifiers Modifiers;
    public string? Text;
}

/// What takes keys and typed text.
interface ITextTarget
{
    bool IsInEffect { get; }
    void OnKey(Key key, KeyModifiers modifiers);
    void OnText(string typed);
    void OnFocusLost();
}

sealed class InputState
{
    readonly List<InputEvent> events = [];
    public readonly HashSet<Key> Held = [];
    public readonly HitTest Hits = new();
    public readonly Pointer Pointer;
    ITextTarget? focus;
    public Action? OnBack;

    public InputState()
    {
        Pointer = new(this);
        GameEngine.Current.OnFrameBegin += Deliver;
    }

    public ITextTarget? Focus
    {
        get => focus is { IsInEffect: true } ? focus : null;
        set
        {
            if (focus == value) return;
            var before = focus;
            focus = value;
            before?.OnFocusLost();
        }
    }

    public void Post(InputEvent e) => events.Add(e);

    void Deliver()
    {
        int count = events.Count;
        for (int i = 0; i < count; i++) Deliver(events[i]);
        events.RemoveRange(0, count);
    }

    void Deliver(in InputEvent e)
    {
        switch (e.What)
        {
            case InputKind.Down: Pointer.Down(e.At); break;
            case InputKind.Move: Pointer.Move(e.At); break;
            case InputKind.Up: Pointer.Up(e.At); break;
            case InputKind.Lost: Pointer.Lose(); break;
            case InputKind.Wheel: Pointer.Turn(e.At, e.Amount); break;
            case InputKind.KeyDown: KeyDown(e.Key, e.Modifiers); break;
            case InputKind.KeyUp: Held.Remove(e.Key); break;
            case InputKind.Text: Tell(e); break;
        }
    }

    void KeyDown(Key key, KeyModifiers modifiers)
    {
        bool first = Held.Add(key);
        if (Focus != null) Tell(new() { Key = key, Modifiers = modifiers });
        else if (key == Key.Escape && first) OnBack.Raise();
    }

    void Tell(in InputEvent e)
    {
        if (Focus is not { } target) return;
        try
        {
            if (e.Text != null) target.OnText(e.Text);
            else target.OnKey(e.Key, e.Modifiers);
        }
        catch (Exception x) { Log.Fault(x, target); }
    }
}
