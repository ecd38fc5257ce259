/*
 * Celebrates a rise in VIP level, with the bonuses of the new level compared to those of the old
 * one. SetData writes the texts, builds the lines and puts the moving parts into their hidden
 * starting state; OpenThePop then plays them in one after another, so it needs SetData to have
 * run. Only at the end does ShowCloseButton let the player leave. The tweens carry this pop-up as
 * their id, so OnDestroyed can stop them.
 */
namespace Trovanites.Game;

/// Tells what a new VIP level brings: the badge drops in, then the bonuses unfold one by one.
public sealed class VipRankUpPopUp : PopUp<VipRankUpPopUp.Data>
{
    public readonly record struct Data(int previousLevel, int newLevel);

    const float LineSpacing = 8, BadgeHeight = 440, RoomAround = 100 + 120;

    Transform vipRankUpParent = null!;
    RectTransform itemRect = null!;
    Image vipIcon = null!, arrowImage = null!;
    Text titleObject = null!, oldVipLevelText = null!, newVipLevelText = null!;
    readonly List<VipRankUpItem> items = [];

    /// <summary>
    /// Can't be cancelled until ShowCloseButton is done, so the player sees the whole list.
    /// </summary>
    public VipRankUpPopUp() => (appearAudio, isCancellable, popUpMethod) = (AudioItem.UI_VIP_RANKUP, false, PopUpMethod.DIRECT);

    /// Of levels that the player has just risen.
    public static PopUp Tell(int levels, PopInsertType insertType = PopInsertType.IMMEDIATE)
    {
        // The shop's level already includes the rise: at level 5 with levels = 2 the pop-up tells
        // of 3 to 5.
        int level = ShopManager.Instance.VipLevel;
        return PopUpManager.Instance.OpenPop(PopupWindowType.VIP_RANK_UP, new Data(level - levels, level), insertType);
    }

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        titleObject.Hidden().Transform.LocalScale = new(2);
        itemRect.LocalScale = Vector3.Zero;
        foreach (var part in (ReadOnlySpan<Renderer>)[arrowImage, oldVipLevelText, newVipLevelText]) part.Color = part.Color.WithAlpha(0);
        closeButton!.Hidden().Transform.LocalScale = Vector3.Zero;
        vipIcon.Sprite = ShopManager.GetVipSetting(popUpData.newLevel)?.vipIcon;
        oldVipLevelText.Value = ShopManager.GetVipLevelName(popUpData.previousLevel);
        newVipLevelText.Value = ShopManager.GetVipLevelName(popUpData.newLevel);
        InitVipBonus();
    }

    /// Badge, lines and button stand around the middle of the screen, however many lines there are.
    void InitVipBonus()
    {
        var now = VipBonuses.GetVipStats(PopUpData.newLevel);
        var before = VipBonuses.GetVipStats(PopUpData.previousLevel).ToDictionary(static b => b.ModifierType, static b => b.Amount);
        const float Step = VipRankUpItem.Height + LineSpacing;
        // Places are middles. Five lines give middle = (5 * 68 - 8 + 220) / 2 = 276, and the first
        // line stands at 276 - 220 - 30 = 26, right below the badge.
        float middle = (now.Count * Step - LineSpacing + RoomAround) / 2, y = middle - BadgeHeight / 2 - VipRankUpItem.Height / 2;
        itemRect.SetAnchoredPositionY(middle);
        foreach (var (type, amount) in now)
        {
            // 0 for a bonus that the old level lacked. Such a bonus, or one whose amount hasn't
            // changed, is shown without old amount and arrow.
            float old = before.GetValueOrDefault(type);
            var item = VipRankUpItem.Build(vipRankUpParent, y);
            item.Assign(ShopManager.GetVipBonusName(type, amount),
                old > 0 && !old.IsNear(amount) ? ShopManager.GetVipBonusAmount(type, old) : "", ShopManager.GetVipBonusAmount(type, amount),
                type == StatModifier.Type.ShinyName ? amount : 0);
            // Folded flat; OpenThePop unfolds it by its y scale.
            item.Transform.LocalScale = new(1, 0, 1);
            items.Add(item);
            y -= Step;
        }
        // y is one step past the last line, so a step is added back. With five lines the last
        // stands at -246 and the button at -246 - 30 - 160 = -436.
        closeButton!.Rectangle.SetAnchoredPositionY(y + Step - VipRankUpItem.Height / 2 - 160);
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        var appearSequence = Tweens.Sequence().Unscaled().Id(this)
            .Append(itemRect.ScaleTo(2, 0.2f).Ease(Ease.InQuad)).Append(itemRect.ScaleTo(1, 0.2f).Ease(Ease.OutQuad))
            .Call(() => titleObject.GameObject.SetActive(true)).Append(titleObject.Transform.ScaleTo(1, 0.2f).Ease(Ease.InQuart))
            .Append(arrowImage.FadeTo(1, 0.2f)).Join(oldVipLevelText.FadeTo(1, 0.2f)).Join(newVipLevelText.FadeTo(1, 0.2f));
        float duration = 0.15f;
        foreach (var item in items)
        {
            appearSequence.Append(item.Transform.ScaleYTo(1, duration));
            // Each line unfolds a little faster than the one before: 0.15, 0.135, 0.12 seconds and
            // so on. A long list would bring this below zero, hence the floor.
            duration = MathF.Max(0, duration - 0.015f);
        }
        appearSequence.Interval(1).OnComplete(ShowCloseButton);
    }

    void ShowCloseButton()
    {
        closeButton!.GameObject.SetActive(true);
        // Cancelling is allowed only when the button has grown to full size.
        closeButton.Transform.ScaleTo(1, 0.15f).Unscaled().Id(this).OnComplete(() => isCancellable = true);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public static VipRankUpPopUp Build() => PopUpFrame.FullScreen<VipRankUpPopUp>(static pop =>
    {
        pop.Darken();
        var main = pop.popMain;
        var item = main.Group("Badge", 0, 0, 900, BadgeHeight);
        // Title, badge, arrow and level names are children of this group, so scaling it drops them
        // in together. The bonus lines have a group of their own and aren't scaled with it.
        pop.itemRect = item;
        item.Glow("reveal/rays", 0, 30, 900, 900).Turning(36).Color = Palette.Gold.WithAlpha(0.35f);
        pop.vipIcon = item.Place(0, 30, 230, 230);
        pop.titleObject = item.Label(Language.Get("UI_VIP_RANKUP", "vip"), 0, 200, 90, Palette.Gold, width: 1000);
        pop.oldVipLevelText = item.Label("", -170, -145, TextKind.Title, Palette.Soft, width: 280);
        pop.arrowImage = item.Picture("kit/arrow", 0, -145, 56, 56);
        pop.newVipLevelText = item.Label("", 170, -145, TextKind.Title, width: 280);
        pop.vipRankUpParent = main.Group("Bonuses");
        // Its place here is provisional, as InitVipBonus moves it below the last line.
        pop.closeButton = main.TextButton(Language.Get("UI_OK", "game"), 0, 0, 420, 140);
    });
}
