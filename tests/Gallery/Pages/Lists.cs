/*
 * Builds a scrolling list of forty rows, each with a button that counts its own taps, and a text
 * field below it. The frame carries the ScrollRect and takes the input, the port inside it is the
 * viewport, and the stack of rows is the content that moves.
 */
namespace Trovanites.Gallery;

/// A list to drag, turn and tap, and a field to type into.
static class Lists
{
    public static void Build(Transform page)
    {
        var frame = Kit.Picture(page, "kit/panel", new(0, 60), new(1000, 1300));
        frame.TakesInput = true;
        var list = frame.GameObject.Add<ScrollRect>();
        var port = GameObject.Rect("port", frame.Transform).Add<Viewport>();
        port.Rectangle.Fill(20, 20, 20, 20);
        var rows = GameObject.Rect("rows", port.Transform).Add<Stack>();
        (rows.Spacing, rows.FitSize) = (6, true);
        // Anchor and pivot both sit at the top centre, so the stack lengthens downwards from the
        // port's upper edge.
        rows.Rectangle.Anchor(0.5f, 1).Pivot = new(0.5f, 1);
        rows.Rectangle.SetWidth(960);
        (list.Content, list.Viewport) = (rows.Rectangle, port.Rectangle);
        for (int i = 1; i <= 40; i++)
        {
            var row = Kit.Picture(rows.Transform, "kit/row", default, new(960, 140));
            Kit.Picture(row.Transform, "icons/gold", new(-400, 0), new(90, 90));
            var label = Kit.Label(row.Transform, $"Row {i}", default);
            // Declared inside the loop, so that each button's lambda captures a count of its own.
            int taps = 0;
            Kit.Button(row.Transform, "Tap", new(340, 0), 220, () => label.Value = $"{++taps} taps");
        }
        var ground = Kit.Picture(page, "kit/pill", new(0, -700), new(800, 100));
        ground.TakesInput = true;
        var field = ground.GameObject.Add<InputField>();
        field.Label = Kit.Label(ground.Transform, "", default, 44, 740);
        field.CharacterLimit = 20;
        Kit.Label(page, "Tap and type a name", new(0, -790), 28);
    }
}
