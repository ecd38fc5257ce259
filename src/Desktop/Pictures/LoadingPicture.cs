/*
 * Keeps the window alive while the first art loads, presenting a pulsing emblem until `Pictures`
 * can begin or the window closes. The loop itself calls `pictures.Update`, without which no page
 * would be placed and `CanBegin` would stay false.
 */
namespace Trovanites.Desktop;

/// A breathing mask, shown while the first pictures are drawn. It is the window's icon too.
static class LoadingPicture
{
    const string Emblem = "masks/dog-mask1";
    const float Size = 420;

    public static void Show(Window window, WindowEvents events, DesktopHost host, Pictures pictures)
    {
        var page = pictures.Alone(Emblem, window.Box.Scale * Size);
        window.SetIcon(page);
        var size = new Vector2(page.Width, page.Height) / window.Box.Scale;
        var list = new DrawList();
        var dusk = new Ink(Color.Hex("#1F1842").Packed);
        while (!pictures.CanBegin && !events.Closed)
        {
            // Swings between 0.96 and 1.04, once in about 2.1 seconds.
            float breath = 1 + 0.04f * MathF.Sin((float)Window.Now * 3);
            list.Begin();
            list.Sprite(Sprite.White, Affine.Identity, Screen.DefaultSize, new(0.5f), dusk);
            list.Quad(page, Affine.Identity, Rect.Around(default, size * breath), 0, 0, 1, 1, Ink.Plain);
            list.End();
            host.Draw(list);
            window.Present();
            events.Poll(null);
            pictures.Update(window.Box.Scale, Window.Now);
        }
        // `Pictures` keeps no hold of this page, so its texture is deleted here.
        Gl.Delete(page.Texture);
    }
}
