using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game;

/// What opens for each window type.
static class PopUpTemplates
{
    static readonly (PopUpManager.PopupWindowType Type, Func<PopUp> Build)[] Shell =
    [
    ];

    static readonly (PopUpManager.PopupWindowType Type, Func<PopUp> Build)[] Heroes =
    [
    ];

    static readonly (PopUpManager.PopupWindowType Type, Func<PopUp> Build)[] Masks =
    [
    ];

    public static void Add()
    {
        foreach (var part in (ReadOnlySpan<(PopUpManager.PopupWindowType, Func<PopUp>)[]>)[Shell, Heroes, Masks])
            foreach (var (type, build) in part) Templates.Add(new Template<PopUp>(PopUpManager.PathOf(type), build));
    }
}
