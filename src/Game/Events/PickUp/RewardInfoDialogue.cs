/*
 * Shows one reward of the tree in a bubble beside its button, with icon, description and price,
 * and sells it. Show stores the chosen button in `node`, and the refresh and the click handlers
 * read the reward from there, so it has to run before a purchase. A click on the price goes to
 * BuyButton_OnClick, which asks the server through EventsManager; a refused one goes to
 * BuyButton_OnRefused, which tells the reason. After the answer the price button is refreshed, the
 * goods are revealed and the two events tell the listeners.
 */
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game;

/// Tells of one reward of the season's tree, and sells it.
public sealed class RewardInfoDialogue : InfoBubble
{
    const float Width = 540, Height = 250, Away = 40;

    SeasonalEventRewardButton? node;
    SeasonalRewardIcon icon = null!;
    Text descText = null!;
    internal PriceButton buyButton = null!;
    GameObject obtainedButton = null!;

    static EventsManager Events => EventsManager.Instance;
    static string Words(string key, params object[] values) => Language.Format(key, "seasonal", values);

    /// At once, and when what was bought has been looked at.
    public event Action? OnPurchasedReward, OnPurchasedRewardClosePop;

    /// `hangs`: below it, where there is no room above.
    public void Show(SeasonalEventRewardButton chosen, bool hangs)
    {
        // Comes first: UpdateBuyButton does nothing without a node and would otherwise draw the
        // one chosen before.
        node = chosen;
        icon.Assign(chosen.RewardData!);
        descText.Value = Describe(chosen.RewardData!);
        UpdateBuyButton();
        PointAt(chosen.Transform.ToWorld(new(0, hangs ? -Away : Away, 0)), hangs);
        Toggle(true);
        // The shift goes against the sign of X: a button at 320 moves the field by -40, one at
        // -400 by +142, and one at 299 leaves it at 0.
        UpdateInfoXPos(chosen.Rectangle.AnchoredPosition.X);
    }

    /// Near an edge of the screen the field moves towards the middle.
    void UpdateInfoXPos(float x) => field.Rectangle.SetAnchoredPositionX(-MathF.CopySign(MathF.Abs(x) switch { >= 400 => 142, >= 300 => 40, _ => 0 }, x));

    /// <summary>
    /// Chests are told apart first, so that Items[0] is read only for other rewards, which need at
    /// least one item. The text is empty for a kind without a case, for a mask that is neither rare
    /// nor epic, and for a skin whose hero isn't found.
    /// </summary>
    static string Describe(PickUpShopRewardData reward)
    {
        if (reward.IsChest) return ChestPopUp.NameOf(Content.Server.Chests[reward.ChestIndex]) + " x1";
        var item = reward.Items[0];
        return reward.Kind switch
        {
            ItemType.Gems => Words("UI_EVENT_REWARD_GEM", item.Quantity),
            ItemType.Runes => Words("UI_EVENT_REWARD_RUNE", item.Quantity),
            ItemType.FortuneRune => Words("UI_EVENT_REWARD_FORTUNE_RUNE", item.Quantity),
            ItemType.Masks when item.MaskData?.Rarity is RarityType.Rare or RarityType.Epic => Words($"UI_EVENT_REWARD_{item.MaskData.Rarity.ToString()!.ToUpperInvariant()}_MASK", item.Quantity),
            ItemType.Perks => Words("UI_EVENT_REWARD_PERK", item.Quantity),
            ItemType.Pets => Words("UI_EVENT_REWARD_PET", item.Quantity),
            ItemType.MaskDust => Words("UI_EVENT_REWARD_DUST", item.Quantity),
            ItemType.MaskSkin when item.SkinData is { HeroId: { } id, MaskIndex: { } mask } && HeroesManager.Instance.GetHeroDataByHeroId(id) is { } hero =>
                $"{hero.CosmeticMaskSkinName(mask)}\n{Language.Format("UI_HERO_MASK_SKIN", "game", hero.Name)}".WrapWithColorTag(hero.HeroSettings.LinkColor),
            _ => "",
        };
    }

    public void UpdateBuyButton()
    {
        // There is nothing to refresh until Show has chosen a button with a reward.
        if (node?.RewardData is not { } reward) return;
        obtainedButton.SetActive(node.IsBought);
        buyButton.GameObject.SetActive(!node.IsBought);
        // The button counts as payable only if the reward is linked, the currency suffices and the
        // shop is still open. BuyButton_OnRefused sorts out which of the three failed.
        buyButton.Show(Util.SpriteType.EventCurrency, $"{reward.Cost}", !node.IsNotLinked && node.IsAffordable && IsShopOpen);
    }

    /// <summary>
    /// Asked anew at each use, so an event that ends while the bubble is open changes the next
    /// refresh and the next refusal.
    /// </summary>
    static bool IsShopOpen => Events.CheckIsEventActive(EventCode.PickUpShop);

    void BuyButton_OnRefused()
    {
        // The missing link is named before the price, because more currency wouldn't help yet.
        // Once the shop has closed the link no longer matters, and TellWhyNot says that the event
        // is over.
        if (node!.IsNotLinked && IsShopOpen) PopUpManager.Instance.PlayAlertMessage(new(Words("UI_UNLOCK_PREVIOUS_REWARD")));
        else TellWhyNot();
    }

    /// Too dear, or too late.
    public static void TellWhyNot() =>
        PopUpManager.Instance.PlayAlertMessage(new(IsShopOpen ? Language.Get("UI_NOTENOUGH_EVENTCURRENCY", "seasonal_reuse") : Language.Get("UI_EVENT_END", "live_ops")));

    void BuyButton_OnClick()
    {
        var reward = node!.RewardData!;
        // One mask among the items is enough to need room. The check stands before the request, so
        // nothing is paid when there is no room.
        if (reward.Items.Any(static i => i.Type == ItemType.Masks) && !MaskFullPopUp.HasRoom()) return;
        // Kept in a local, as `reward` is: another Show may change `node` before the answer comes,
        // and what is bought and revealed must stay the same.
        int nextCost = node.NextCost;
        this.Ask(done => Events.BuyPickUpReward(reward, nextCost, done), result =>
        {
            UpdateBuyButton();
            // OnPurchasedRewardClosePop hangs on the closing of the revealing pop-up. An answer
            // without goods reveals nothing, so only OnPurchasedReward is raised then.
            if (result.Read<EventShopReturnData>().shopReturnData is { } given) Reveal(reward, given).onCloseCallback += () => OnPurchasedRewardClosePop.Raise();
            OnPurchasedReward.Raise();
        });
    }

    /// <summary>
    /// A chest is opened by its index. Other goods share one pop-up, which gets its type from
    /// RevealedAs.
    /// </summary>
    static PopUp Reveal(PickUpShopRewardData reward, ShopReturnData given) => reward.IsChest ? OpenChestPopUp.OpenWon(given, reward.ChestIndex)
        : PopUpManager.Show(PopupWindowType.MULTIPLE_REWARD, new MultipleRewardPopUp.Data(RevealedAs(reward.Kind), given));

    static SingleRewardType RevealedAs(ItemType kind) => kind switch
    {
        ItemType.Gems => SingleRewardType.Gem,
        ItemType.Runes => SingleRewardType.Rune,
        ItemType.FortuneRune => SingleRewardType.FortuneRune,
        ItemType.Masks => SingleRewardType.Mask,
        ItemType.Perks => SingleRewardType.Perk,
        ItemType.Pets => SingleRewardType.Pet,
        ItemType.MaskDust => SingleRewardType.Dust,
        ItemType.MaskSkin => SingleRewardType.HeroMaskSkin,
        _ => SingleRewardType.None,
    };

    public new static RewardInfoDialogue Build(Transform parent)
    {
        var bubble = Build<RewardInfoDialogue>(parent, "kit/row", new(Width, Height));
        var ground = bubble.field;
        ground.TakesInput = true;
        bubble.icon = SeasonalRewardIcon.Build(ground.Transform, -175, 0, 140);
        bubble.descText = ground.Transform.Label("", 85, 62, TextKind.Number, width: 330, height: 100);
        bubble.buyButton = ground.Transform.PriceButton("", Util.SpriteType.EventCurrency, "", 85, -50, 300, 110);
        // A label in the same place as the price button. UpdateBuyButton shows one of the two,
        // depending on whether the reward is bought.
        bubble.obtainedButton = ground.Transform.Label(Words("UI_EVENT_REWARD_OBTAINED"), 85, -50, TextKind.Name, Palette.Good, width: 300).GameObject;
        // Hooked up once for the bubble's whole life. The handlers look at `node` when they run,
        // so one bubble can serve many buttons.
        bubble.buyButton.OnClick += bubble.BuyButton_OnClick;
        bubble.buyButton.OnRefused += bubble.BuyButton_OnRefused;
        return bubble;
    }
}
