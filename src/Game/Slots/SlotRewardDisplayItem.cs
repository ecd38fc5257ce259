/*
 * Keeps and draws one prize. Assign stores the values, picks picture, ground and count, and leaves
 * the tile at scale zero until BounceEffect brings it up. Both events pass the tile itself, so a
 * listener can read from its properties what was won, even where the tile shows no amount.
 */
namespace Trovanites.Game;

/// Shows what a reel, or a jackpot, has won.
public sealed partial class SlotRewardDisplayItem : Component
{
    /// <summary>
    /// Each Assign overwrites all of these, with null or zero for what it isn't given, so nothing
    /// of an earlier prize remains.
    /// </summary>
    public RuneData? AssignedRuneData { get; private set; }
    public MaskData? AssignedMaskData { get; private set; }
    public Perk? AssignedPerk { get; private set; }
    public long Gem { get; private set; }
    public double Arcana { get; private set; }
    public HeroSettings? HeroSetting { get; private set; }
    public double HeroBuff { get; private set; }
    public double AllBuff { get; private set; }
    public int EventCurrency { get; private set; }
    public BigFloat Gold { get; private set; }
    public double GoldBuff { get; private set; }
    public double AttackHPBuff { get; private set; }

    public event Action<bool, SlotRewardDisplayItem>? OnItemHold;
    public event Action<SlotRewardDisplayItem>? OnItemClick;

    protected override void OnStart()
    {
        imgBtn.AddTip(isShown => OnItemHold.Raise(isShown, this));
        imgBtn.OnClick += () => OnItemClick.Raise(this);
    }

    /// One prize; it stays invisible until it bounces. `gold` counts in monsters of the present stage.
    public void Assign(
        long gemCount = 0, double arcanaAmount = 0, Perk? perk = null, int perkCount = 0, RuneData? rune = null, MaskData? mask = null, bool isChest = false,
        HeroSettings? hero = null, double heroBuffAmount = 0, double allBuffAmount = 0, int eventCurrency = 0, double gold = 0, double goldBuff = 0,
        double attackHpBuff = 0, SlotType slotType = default)
    {
        GameObject.SetActive(true);
        Transform.LocalScale = Vector3.Zero;
        (AssignedRuneData, AssignedMaskData, AssignedPerk, Gem, Arcana) = (rune, mask, perk, gemCount, arcanaAmount);
        (HeroSetting, HeroBuff, AllBuff, EventCurrency, GoldBuff, AttackHPBuff) = (hero, heroBuffAmount, allBuffAmount, eventCurrency, goldBuff, attackHpBuff);
        // If a monster of this stage gives 50, a `gold` of 3 becomes 150. It is worked out now, so
        // a later change of stage doesn't alter the tile.
        Gold = gold > 0 ? PlayerManager.Instance.GetCurrentStageMonsterGold() * gold : 0;

        // Rune before chest before everything else: the same order as in the chain below. If the
        // two differed, a picture would be filled that isn't shown.
        ShowOnly(rune != null ? runeItem : isChest ? chestImg : img);
        // A mask's rarity decides the ground even in a jackpot; the golden tile is for its other
        // prizes.
        ground.Sprite = Art.Sprite(mask != null ? Kit.TileOf(mask.Rarity) : isJackpot ? "kit/tile-gold" : "kit/tile");
        // Cleared first, because runes, chests, masks, heroes and buffs write no count and would
        // keep the last one.
        descTxt.Value = "";
        // The first match wins. Given 5 gems and 20 arcana, the tile shows "x5", though both
        // amounts are stored.
        if (rune != null) runeItem.Show(rune);
        else if (isChest) return;
        else if (mask != null) img.Show(mask.UiIconSprite);
        else if (perk != null)
        {
            img.Show(perk.IconSprite);
            descTxt.Value = "x" + perkCount;
        }
        else if (gemCount >= 1) Show(SlotType.Gem, gemCount.ToString());
        else if (arcanaAmount > 0) Show(SlotType.Arcana, NumberUtils.ToGameDisplayString(arcanaAmount));
        else if (hero != null) img.ShowHero(hero);
        else if (allBuffAmount > 0) img.Show(SlotType.AllBuff);
        else if (eventCurrency >= 1) Show(slotType, eventCurrency.ToString());
        else if (goldBuff > 0) img.Show(SlotType.GoldBuff);
        else if (attackHpBuff > 0) img.Show(SlotType.AttackHpBuff);
        else if (Gold > 0) Show(SlotType.Gold, NumberUtils.ToGameDisplayString(Gold, true));
    }

    void Show(SlotType type, string count)
    {
        img.Show(type);
        descTxt.Value = "x" + count;
    }

    /// <summary>
    /// Up to 1.2 in 0.2 s, back to 1 in 0.1 s. Only after Assign does it start from nothing.
    /// </summary>
    public void BounceEffect() => Tweens.Sequence().Unscaled().Id(this).Append(Transform.ScaleTo(1.2f, 0.2f)).Append(Transform.ScaleTo(1, 0.1f));

    protected override void OnDestroyed() => Tweens.Kill(this);
}
