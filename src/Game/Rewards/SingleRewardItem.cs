/*
 * A large tile that can show any kind of reward. `Build` creates a picture, a rune face and a pet
 * tile on top of each other, and `AssignReward` stores what was given and switches on the parts
 * that fit it. `PictureOfType` picks the picture from those stored values. Colour and size of the
 * glow, the name and the bounce are set separately by the pop-up that owns the tile.
 */
namespace Trovanites.Game;

/// One reward of any kind, large. A new kind of reward gets its picture here.
public sealed class SingleRewardItem : Component
{
    /// <summary>
    /// Order matters: `PictureOfType` tests the range from `Mask` (3) to `LegendaryMask` (7), and
    /// `RewardLook.OfMask` adds a rarity to `NormalMask`. A new kind must not go in between.
    /// </summary>
    public enum SingleRewardType { None, Rune, Pet, Mask, NormalMask, RareMask, EpicMask, LegendaryMask, LegendaryMaskContainer, Gem, Dust, FortuneRune, Perk, HeroMaskSkin, Token }

    public const float Size = 330;
    const float PictureSize = 240, BounceScale = 1.2f;

    Image icon = null!;
    RuneFace runeItem = null!;
    HatchPetItem petItem = null!;
    Text descText = null!, nameText = null!;
    Image[] glowImages = [];

    public RuneData? AssignedRuneData { get; private set; }
    public MaskData? AssignedMaskData { get; private set; }
    /// <summary>
    /// Null also when a pet was given that `AllPets` doesn't hold; the tile then still shows it
    /// from the granted data.
    /// </summary>
    public Pet? AssignedPet { get; private set; }
    public Perk? AssignedPerk { get; private set; }
    public HeroData? AssignedHero { get; private set; }
    public int MaskSkinIndex { get; private set; }
    /// Of what is counted.
    public int Amount { get; private set; }
    public SingleRewardType Type { get; private set; }
    public GameObject GlowObject { get; private set; } = null!;

    public event Action<SingleRewardItem>? ItemOnClick;

    /// Nothing is shown for a kind without its thing.
    public void AssignReward(SingleRewardType type, int amount = 0, RuneData? rune = null, MaskData? mask = null, PetReturnData? pet = null, Perk? perk = null, HeroData? hero = null,
        int cosmeticMaskSkinIndex = 0)
    {
        (Type, Amount, AssignedRuneData, AssignedMaskData, AssignedPerk, AssignedHero, MaskSkinIndex) = (type, amount, rune, mask, perk, hero, cosmeticMaskSkinIndex);
        // Without a rune the face keeps its old content, but is hidden by the next line.
        if (rune != null) runeItem.Show(rune);
        runeItem.GameObject.SetActive(rune != null);
        AssignedPet = pet == null ? null : PetsManager.Instance.AllPets.GetValueOrDefault(pet.id);
        petItem.GameObject.SetActive(pet != null);
        // The owned level wins over the granted one, which serves only when the pet isn't found
        // among the player's.
        if (pet != null) petItem.AssignPetData(pet, AssignedPet?.Level ?? pet.level, true);
        GlowObject.SetActive(pet == null);
        // Has to follow the assignments above, since the picture is chosen from `Type` and the
        // stored things.
        icon.Sprite = PictureOfType();
        // Runes and pets have no picture of their own and end up here with null, which leaves the
        // room to `runeItem` or `petItem`.
        icon.GameObject.SetActive(icon.Sprite != null);
        // 0, the default, means not counted and leaves the text empty; an amount of 5 is written
        // with an "x" before it.
        descText.Value = amount > 0 ? "x" + NumberUtils.ToGameDisplayString(amount, true) : "";
    }

    Sprite? PictureOfType() => Type switch
    {
        >= SingleRewardType.Mask and <= SingleRewardType.LegendaryMask => AssignedMaskData?.UiIconSprite,
        SingleRewardType.LegendaryMaskContainer => Art.Sprite("shop/container-legendary"),
        SingleRewardType.Gem => ItemPictures.Of(ItemType.Gems),
        SingleRewardType.Dust => ItemPictures.Of(ItemType.MaskDust),
        SingleRewardType.Token => ItemPictures.Of(ItemType.Token),
        SingleRewardType.Perk => AssignedPerk?.IconSprite,
        SingleRewardType.HeroMaskSkin => AssignedHero?.GetMaskSkinSprite(MaskSkinIndex, false),
        _ => null,
    };

    public void UpdateNameText(string name) => nameText.Value = name;

    public void UpdateGlowImages(Color color, float scale)
    {
        foreach (var glow in glowImages) glow.Color = color;
        // Replaces the former scale, so repeated calls don't add up.
        GlowObject.Transform.LocalScale = new(scale);
    }

    /// <summary>
    /// Ends at scale 1 from wherever it starts, after 0.3 seconds, so it also brings in a tile that
    /// was shrunk to 0.
    /// </summary>
    public void BounceEffect() => Tweens.Sequence().Unscaled().Id(this).Append(Transform.ScaleTo(BounceScale, 0.2f)).Append(Transform.ScaleTo(1, 0.1f));

    public static SingleRewardItem Build(Transform parent, float x = 0, float y = 0)
    {
        var item = parent.TapArea<SingleRewardItem>(x, y, Size, Size);
        var glow = item.Transform.Group("Glow");
        item.GlowObject = glow.GameObject;
        item.glowImages = [glow.Glow("reveal/rays", 0, 0, 400, 400)];
        glow.Turning(24);
        item.icon = item.Transform.Place(0, 0, PictureSize, PictureSize);
        item.runeItem = RuneFace.Build(item.Transform, 0, 0, PictureSize);
        item.petItem = HatchPetItem.Template.Create(item.Transform);
        item.petItem.Transform.LocalScale = new(0.8f);
        item.descText = item.Transform.Label("", 96, -108, TextKind.Heading, width: 200);
        item.nameText = item.Transform.Label("", 0, -150, TextKind.Number, width: Size);
        item.GameObject.Add<BaseButton>().OnClick += () => item.ItemOnClick.Raise(item);
        // Starts the tile empty: rune, pet and picture are hidden and the count is blank until a
        // reward is assigned.
        item.AssignReward(SingleRewardType.None);
        return item;
    }
}
