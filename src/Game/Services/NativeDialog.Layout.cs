namespace Trovanites.Game;

public partial class NativeDialog
{
    const int Order = 1000, Width = 880, Margin = 70;

    public static NativeDialog Build(string title, string body, string okStr, string? cancelStr) => Templates.Build(() =>
    {
        var canvas = Canvas.Create("Dialog", Order);
        canvas.GameObject.KeepAcrossScenes();
        var shade = canvas.GameObject.Add<Image>();
        (shade.Color, shade.TakesInput) = (new(0, 0, 0, 0.7f), true);
        var dialog = canvas.GameObject.Add<NativeDialog>();

        var panel = GameObject.Rect("Panel", canvas.Transform).Add<Image>();
        (panel.Sprite, panel.TakesInput) = (Art.Sprite("kit/panel"), true);
        panel.GameObject.Add<Button>().OnClick = static () => { };

        var question = GameObject.Rect("Question", panel.Transform).Add<Text>();
        question.Rectangle.SetWidth(Width - 2 * Margin);
        (question.Wrap, question.Size) = (true, 44);
        question.Value = title == "" ? body : $"<size=56>{title}</size>\n\n{body}";
        float height = question.PreferredHeight;
        question.Rectangle.SetHeight(height);
        question.Rectangle.AnchoredPosition = new(0, 110);
        panel.Rectangle.SetSize(Width, height + 360);

        dialog.AddButton(panel.Rectangle, okStr, "kit/button-primary", cancelStr == null ? 0 : 200, true);
        if (cancelStr != null) dialog.AddButton(panel.Rectangle, cancelStr, "kit/button-secondary", -200, false);
        return dialog;
    });

    void AddButton(RectTransform panel, string label, string look, float x, bool isYes)
    {
        var face = GameObject.Rect(label, panel).Add<Image>();
        (face.Sprite, face.TakesInput) = (Art.Sprite(look), true);
        face.Rectangle.Anchor(0.5f, 0).SetSize(360, 140);
        face.Rectangle.AnchoredPosition = new(x, Margin + 70);
        face.GameObject.Add<Button>().OnClick = () => Answer(isYes);
        var text = GameObject.Rect("Label", face.Transform).Add<Text>();
        text.Rectangle.Fill(20, 0, 20, 0);
        (text.Value, text.Size, text.MinSize) = (label, 50, 24);
    }
}
