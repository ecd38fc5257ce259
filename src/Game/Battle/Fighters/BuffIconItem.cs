namespace Trovanites.Game;

/// The small icon with a number that a fighter shows for each kind of buff.
public sealed partial class BuffIconItem : Component
{
    public enum IconType
    {
        Damage, Speed, Dodge, Critical, Heal, Gold, Taunt, Armor, OrbDamage, Deflect, CritDamage,
        DamageDebuff = 51, SpeedDebuff, DefenseDebuff, Blind, Burn, Frost, Static, Stun, Marked,
    }

    const int IconsInRow = 3;
    const float Distance = 50;

    SpriteRenderer icon = null!;
    Text numTxt = null!;
    GameObject debuffArrow = null!;
    int buffNum;

    public IconType GroupType { get; private set; }

    /// `num` is added to the number; at 0 the icon disappears.
    public void UpdateItem(IconType type, int num)
    {
        GroupType = type;
        icon.Sprite = Art.Sprite("icons/" + PictureOf(type));
        debuffArrow.SetActive(type is IconType.DamageDebuff or IconType.SpeedDebuff or IconType.DefenseDebuff);
        buffNum += num;
        GameObject.SetActive(buffNum > 0);
        if (buffNum < 1) return;
        Tweens.Kill(this);
        numTxt.Value = buffNum.ToString();
        numTxt.Transform.LocalScale = Vector3.One;
        Transform.LocalScale = new(1.5f);
        Tweens.Sequence().Id(this).Append(Transform.ScaleTo(1, 0.5f)).Append(numTxt.Transform.ScaleTo(1.5f, 0.25f)).Append(numTxt.Transform.ScaleTo(1, 0.25f));
    }

    /// Rows go up.
    public void MoveItem(int count) => Transform.LocalPosition = new(count % IconsInRow * Distance, count / IconsInRow * Distance, 0);
}
