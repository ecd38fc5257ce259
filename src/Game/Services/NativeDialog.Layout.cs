/*
 * Builds the dialog from the top down and measures its text on the way, so that the panel grows
 * with the question. The buttons hang from the panel's lower edge and hand their answer to
 * NativeDialog.Answer, which closes the dialog.
 */
namespace Trovanites.Game;

public partial class NativeDialog
{
    const int Order = 1000, Width = 880, Margin = 70, PictureHeight = 250;

    public static NativeDialog Build(string title, string body, string okStr, string? cancelStr, string? picture = null) => Templates.Build(() =>
    {
        var canvas = Canvas.Create("Dialog", Order);
        canvas.GameObject.KeepAcrossScenes();
        var shade = canvas.GameObject.Add<Image>();
        (shade.Color, shade.TakesInput) = (new(0, 0, 0, 0.7f), true);
        var dialog = canvas.GameObject.Add<NativeDialog>();

        // A question may bring its title along.
        if (title == "" && body.Split('\n', 2) is [var first, var rest]) (title, body) = (first, rest);
        // The height taken above the text: 70 without a title, else what the frame's title bar
        // needs.
        float head = title == "" ? Margin : -PopUpFrame.ContentY + 30, space = picture == null ? 0 : PictureHeight;

        var panel = GameObject.Rect("Panel", canvas.Transform).Add<Image>();
        (dialog.shade, dialog.panel) = (shade, panel);
        (panel.Sprite, panel.TakesInput) = (Art.Sprite(title == "" ? "kit/panel" : "kit/popup"), true);
        // Does nothing on purpose: it catches taps on the panel, which would otherwise count as
        // taps beside it and cancel.
        panel.GameObject.Add<Button>().OnClick = static () => { };
        var top = panel.Rectangle.Top();
        if (title != "") top.Label(title, 0, PopUpFrame.TitleY, TextKind.Title, width: Width - 2 * Margin);
        if (picture != null) top.Picture(picture, 0, -head - PictureHeight / 2 + 20);

        var question = top.Label(body, 0, 0, 44, width: Width - 2 * Margin, height: 100);
        // Can be measured only now that the text and its width are set; the height of 100 above is
        // just a start.
        float height = question.PreferredHeight;
        question.Rectangle.SetHeight(height);
        question.Rectangle.AnchoredPosition = new(0, -head - space - height / 2);
        // The 280 holds the margin of 70, the button's 140 and a gap of 70. A text 100 high
        // without title or picture gives 70 + 0 + 100 + 280 = 450.
        panel.Rectangle.SetSize(Width, head + space + height + 280);

        // A single button stands in the middle. Two stand at 200 and -200, which leaves 40 between
        // them at a width of 360.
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
        var button = face.GameObject.Add<Button>();
        (button.OnClick, button.IsDear) = (() => Answer(isYes), isYes);
        var text = GameObject.Rect("Label", face.Transform).Add<Text>();
        text.Rectangle.Fill(20, 0, 20, 0);
        (text.Value, text.Size, text.MinSize) = (label, 50, 24);
    }
}
