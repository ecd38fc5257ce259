/*
 * Builds the fairy's pop-up and fills it with the offer at hand. Build lays out the scene, the
 * gift box and the buttons once, with blank texts. UpdateFairyName and UpdateDescription then read
 * `PopUpData`, so they must run after it is set. The two position properties tell the claiming
 * code where the reward starts to fly.
 */
using System.Globalization;

namespace Trovanites.Game;

partial class FairyPopUp
{
    /// <summary>
    /// SceneY is the content's edge less half the height, 160 below it. EventLower is how far the
    /// gift sinks while the event's line stands over it.
    /// </summary>
    const float SceneHeight = 320, SceneY = PopUpFrame.ContentY - SceneHeight / 2, EventLower = 17;

    Text descText = null!, centreDescText = null!, centreEventText = null!;
    Image centreIcon = null!, centreBg = null!, glow = null!;
    RectTransform centreIconParent = null!;
    Rig fairyImageObject = null!;
    ParticleSystem dust = null!;
    internal ImageButton watchAdButton = null!, noAdsButton = null!;

    /// <summary>
    /// Taken from the dust, which lies 140 above the point where the figure is placed.
    /// </summary>
    Vector3 FairyImagePosition => dust.Transform.Position;
    Vector3 CentreIconPosition => centreIcon.Transform.Position;

    static string Words(string key, params ReadOnlySpan<object?> values) => Language.Format(key, FairyBonusData.Sheet, values);

    void UpdateFairyName()
    {
        TitleText!.Value = Content.Fairy.GetBonusData(PopUpData.bonus).AdTitle;
        Fairy.Carry(fairyImageObject, PopUpData.fairy);
        glow.Color = Fairy.ColorOf(PopUpData.fairy).WithAlpha(0.45f);
        dust.StartColor = Fairy.ColorOf(PopUpData.fairy);
    }

    /// The words tell what she brings on any day, the box what it is today.
    void UpdateDescription()
    {
        var bonus = PopUpData.bonus;
        bool isEvent = EventsManager.Instance.CheckIsEventActive(EventCode.KoiBonus);
        // The cast drops a fraction: a multiplier of 2.5 would be shown, and reckoned with below,
        // as 2.
        int times = (int)FairyManager.EventMultiplier;
        centreBg.Color = isEvent ? Palette.Of(RarityType.Epic) : Palette.Raised;
        centreDescText.Color = isEvent ? Palette.Gold : Color.White;
        centreIconParent.SetAnchoredPositionY(isEvent ? -EventLower : 0);
        centreEventText.GameObject.SetActive(isEvent);
        centreEventText.Value = Words("FAIRY_FEVER", times);
        centreIcon.Sprite = FairyManager.IconOf(bonus);

        BigFloat gold = FairyManager.CalculateFinalGoldAmount(false, true);
        int gems = Content.Fairy.LargeGemAmount;
        // Stays 0 for a bonus without a power-up; only the orb speed and golden monster cases use
        // it. 30 seconds at two times are told as 30 in the words and as 60 in the box.
        float seconds = FairyManager.PowerUpOf(bonus)?.Duration ?? 0;
        (object[] told, string today) = bonus switch
        {
            FairyBonus.Player_GoldLarge => ([NumberUtils.ToGameDisplayString(gold, true)], NumberUtils.ToGameDisplayString(gold * times, true)),
            FairyBonus.Player_GemLarge => ([gems], $"x{gems * times}"),
            FairyBonus.Skill_UltiCharge => ([FairyManager.ULTIMATE_CHARGE_BUFF], $"x{FairyManager.ULTIMATE_CHARGE_BUFF * times}"),
            FairyBonus.Skill_OrbSpeed => ([seconds], DateTimeEx.SecondsToMinutesString(seconds * times)),
            FairyBonus.Modifier_GoldenMonster => (new object[] { 100, 2, seconds }, DateTimeEx.SecondsToMinutesString(seconds * times)),
            _ => (Array.Empty<object>(), ""),
        };
        // The values in `told` must cover the placeholders of the bonus's format, in their order:
        // string.Format throws when the format asks for an index beyond them. A bonus without a
        // case above brings no values, so its format may hold no placeholder.
        descText.Value = UIManager.ParseTutorialTextFormatting(string.Format(CultureInfo.InvariantCulture, Content.Fairy.GetBonusData(bonus).AdDescriptionFormat, told));
        centreDescText.Value = today;
    }

    public static FairyPopUp Build() => PopUpFrame.Small<FairyPopUp>("", static pop =>
    {
        // A hurried tap beside it mustn't send her away.
        pop.clickableOuterArea = null;
        var scene = pop.Panel.Plate(Palette.Ground, 0, SceneY, 788, SceneHeight);
        scene.GameObject.Add<Viewport>();
        pop.glow = scene.Transform.Glow("effects/glow", -190, 0, 620, 520);
        pop.dust = scene.Transform.Effect("fairy-dust", -190, 0, playsWhenShown: true);
        pop.fairyImageObject = Fairy.AddFigure(scene.Transform, -190, -140, 1.05f);
        // Box, icon and texts hang on this group, so UpdateDescription can lower them together by
        // moving one parent.
        pop.centreIconParent = scene.Transform.Group("Gift", 195);
        pop.centreBg = pop.centreIconParent.Plate(Palette.Raised, 0, 0, 310, 240);
        pop.centreIcon = pop.centreIconParent.Place(0, 32, 130, 130);
        pop.centreDescText = pop.centreIconParent.Label("", 0, -74, TextKind.Heading, width: 280);
        pop.centreEventText = pop.centreIconParent.Label("", 0, 140, TextKind.Words, Palette.Gold, width: 330);
        pop.descText = pop.Panel.Label("", 0, -610, TextKind.Number, width: 740, height: 130);
        pop.watchAdButton = pop.Panel.TextButton(Util.InsertSprite(Util.SpriteType.WatchAd) + Words("FAIRY_WATCH"), 0, -755, 480);
        // Lies exactly over watchAdButton; ReadyThePop shows one of the two, so they must not both
        // be active.
        pop.noAdsButton = pop.Panel.TextButton(Words("FAIRY_TAKE"), 0, -755, 480);
    }, 865);
}
