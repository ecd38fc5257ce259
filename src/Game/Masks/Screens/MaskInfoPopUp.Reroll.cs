/*
 * Rerolls one bonus line: asks with the price, sends the request and then plays the change.
 * RerollButton_OnClick opens the question, and its Answer either asks again at a higher price or
 * goes on to PlayReroll. PlayReroll folds the line and hands over to Unfold, which puts in the new
 * words and opens it.
 */
namespace Trovanites.Game;

/// Another bonus for dust, dearer each time.
partial class MaskInfoPopUp
{
    const float FoldDelay = 0.2f, FoldTime = 0.1f, FadeTime = 0.4f;

    void RerollButton_OnClick(int line)
    {
        long cost = MasksManager.GetRerollCost(PopUpData, out float discount);
        HideDustBelow(PopUpManager.Show(PopupWindowType.MASK_STAT_REROLL, new MaskStatRerollPopUp.Data(cost, Answer, discount)));
        void Answer(bool isAgreed)
        {
            if (!isAgreed) return;
            // An event that made it cheaper has ended meanwhile.
            if (MasksManager.GetRerollCost(PopUpData, out _) > cost) RerollButton_OnClick(line);
            else this.Ask(done => MasksManager.Instance.RerollMask(PopUpData, line, done), _ => PlayReroll(line));
        }
    }

    /// The line folds flat and opens with its new words.
    void PlayReroll(int line)
    {
        // Hidden until Unfold, so the line can't be rerolled again while it folds.
        rerollButton[line].GameObject.SetActive(false);
        AudioManager.Instance.PlayAudio(AudioItem.UI_MASK_REROLL);
        allBonusBackground[line].Transform.ScaleYTo(0, FoldTime).Delay(FoldDelay).Unscaled().Id(this).OnComplete(() => Unfold(line));
    }

    void Unfold(int line)
    {
        var light = allBonusWhiteLayer[line];
        light.Color = Color.White;
        // Runs while the line is flat, so the words are not seen to change.
        ShowBonuses();
        rerollButton[line].GameObject.SetActive(true);
        OnReroll.Raise();
        Tweens.Sequence().Append(allBonusBackground[line].Transform.ScaleYTo(1, FoldTime)).Append(light.FadeTo(0, FadeTime)).Unscaled().Id(this);
    }
}
