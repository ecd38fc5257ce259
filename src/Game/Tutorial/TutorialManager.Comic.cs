namespace Trovanites.Game;

partial class TutorialManager
{
    const float NextAfter = 2, LoopStops = 10, MixerTime = 2;

    const int Pages = 4;

    GameObject comicOverlay = null!;
    ComicPage[] comicItems = [];
    BaseButton comicNextButton = null!;
    int comicIndex;

    public event Action? OnComicFinish;

    /// While the comic runs no ultimate charges.
    public bool HasStartComic { get; set; } = true;

    ComicPage Page => comicItems[comicIndex % comicItems.Length];

    public void SpawnComic(int index)
    {
        comicIndex = index;
        if (index == 0)
        {
            AudioManager.Instance.TransitionToSnapshot(AudioSnapshot.COMIC);
            AudioManager.Instance.PlayAudio(AudioItem.SFX_COMIC_LOOP);
            comicNextButton.OnClick += ComicNextButtonOnClick;
        }
        if (index >= Pages)
        {
            EndComic();
            return;
        }
        comicOverlay.SetActive(true);
        Tweens.AfterReal(NextAfter, () => comicNextButton.GameObject.SetActive(true)).Id(comicOverlay);
        Page.Show(index + 1);
    }

    void ComicNextButtonOnClick()
    {
        comicNextButton.GameObject.SetActive(false);
        Page.Hide();
        SpawnComic(comicIndex + 1);
    }

    void EndComic()
    {
        AudioManager.Instance.TransitionToSnapshot(AudioSnapshot.BATTLE, MixerTime);
        Tweens.AfterReal(LoopStops, static () => AudioManager.Instance.StopAudio(AudioItem.SFX_COMIC_LOOP));
        Tweens.Kill(comicOverlay);
        comicOverlay.SetActive(false);
        comicNextButton.OnClick -= ComicNextButtonOnClick;
        OnComicFinish.Raise();
    }

    void AddComic(Transform parent)
    {
        var ground = parent.Surface(Palette.Ink);
        ground.Rectangle.Fill(-200, -200, -200, -200);
        ground.TakesInput = true;
        comicOverlay = ground.GameObject;
        comicItems = [ComicPage.Build(ground.Transform), ComicPage.Build(ground.Transform)];
        comicNextButton = ground.Transform.TextButton(Language.Get("UI_NEXT", "game"), 300, -840, 360, 120);
        comicNextButton.GameObject.SetActive(false);
        comicOverlay.SetActive(false);
    }
}
