namespace Trovanites.Game;

/// Two pictures, the lower one a moment later.
sealed class ComicPage : Component
{
    const float PageIn = 1, PageOut = 0.5f, SecondAfter = 0.8f;

    Image upper = null!, lower = null!;

    public void Show(int page)
    {
        Tweens.Kill(this);
        (upper.Sprite, lower.Sprite) = (Art.Sprite($"comic/{page}a"), Art.Sprite($"comic/{page}b"));
        upper.SetAlpha(0);
        lower.SetAlpha(0);
        GameObject.SetActive(true);
        upper.FadeTo(1, PageIn).Unscaled().Id(this);
        lower.FadeTo(1, PageIn).Delay(SecondAfter).Unscaled().Id(this);
    }

    public void Hide()
    {
        Tweens.Kill(this);
        lower.FadeTo(0, PageOut).Unscaled().Id(this);
        upper.FadeTo(0, PageOut).Unscaled().Id(this).OnComplete(() => GameObject.SetActive(false));
    }

    public static ComicPage Build(Transform parent)
    {
        var page = parent.Group("Page").GameObject.Add<ComicPage>();
        page.upper = page.Transform.Place(0, 480, 1040, 867);
        page.lower = page.Transform.Place(0, -410, 1040, 867);
        page.GameObject.SetActive(false);
        return page;
    }
}
