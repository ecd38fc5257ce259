/*
 * Keeps the row of debuff icons over a fighter in step with its buffs. Two lists work together:
 * one has an entry for each buff counted, the other an icon for each group, in the order they are
 * shown. ApplyBuff and the handler for removed buffs call UpdateBuffIcons with the group from
 * IconOf. Icons come from a pool and return to it when their count runs out.
 */
using IconType = Trovanites.Game.BuffIconItem.IconType;

namespace Trovanites.Game;

partial class Character
{
    const int BuffIconsAtFirst = 10;

    /// One entry for each buff that shows an icon.
    readonly List<BuffType> buffIconList = [];
    /// <summary>
    /// An icon's index is also its place in the row.
    /// </summary>
    readonly List<BuffIconItem> buffIconItemList = [];
    /// <summary>
    /// Null when there is no prefab. Buffs are still counted then, without icons.
    /// </summary>
    GameObjectPool<BuffIconItem>? buffIconPool;

    /// Null for what is no debuff.
    static IconType? IconOf(BuffType type) => type switch
    {
        BuffType.Stun => IconType.Stun,
        BuffType.Weaken => IconType.DamageDebuff,
        BuffType.Blind => IconType.Blind,
        BuffType.Cripple => IconType.DefenseDebuff,
        BuffType.Burn => IconType.Burn,
        BuffType.Frost => IconType.Frost,
        BuffType.Static => IconType.Static,
        BuffType.SlowAttack => IconType.SpeedDebuff,
        BuffType.Marked => IconType.Marked,
        _ => null,
    };

    void ResetBuffIcons()
    {
        // Goes before the new pool is made, so that the icons return to the pool they came from.
        if (buffIconPool != null) foreach (var item in buffIconItemList) buffIconPool.ReturnObject(item);
        buffIconItemList.Clear();
        buffIconPool = buffItemPrefab == null ? null : new(buffItemPrefab, BuffIconsAtFirst, buffIconParent);
    }

    /// Buffs of a group share one icon with their number.
    public void UpdateBuffIcons(BuffType type, IconType groupType, bool isRemove)
    {
        bool isShown = buffIconList.Contains(type);
        if (isRemove)
        {
            // A buff that isn't in the list must not lower the count of others in its group.
            if (isShown) RemoveBuffIcon(type, groupType);
            return;
        }
        // A repeat of a buff counts again only if the container allows duplicates of it.
        bool isNew = !isShown || statContainer.CheckBuffDuplicateEnabled(type);
        if (isNew) buffIconList.Add(type);
        // Adding 0 updates the icon without raising its number.
        if (FindIcon(groupType) is var i and >= 0) buffIconItemList[i].UpdateItem(groupType, isNew ? 1 : 0);
        else if (buffIconPool != null)
        {
            var item = buffIconPool.GetObject();
            item.MoveItem(buffIconItemList.Count);
            item.UpdateItem(groupType, 1);
            buffIconItemList.Add(item);
        }
    }

    void RemoveBuffIcon(BuffType type, IconType groupType)
    {
        // Takes out one entry; duplicates of the same buff stay.
        buffIconList.Remove(type);
        int index = FindIcon(groupType);
        if (index < 0) return;
        var item = buffIconItemList[index];
        item.UpdateItem(groupType, -1);
        // An icon still active after the count went down stands for other buffs of its group.
        if (item.GameObject.ActiveSelf) return;
        buffIconItemList.RemoveAt(index);
        // The pool can't be null here: an icon gets into the list only from a pool, and a reset
        // empties the list.
        buffIconPool!.ReturnObject(item);
        // Closes the gap: when the second of three icons goes, the third moves from index 2 to 1.
        for (int i = index; i < buffIconItemList.Count; i++) buffIconItemList[i].MoveItem(i);
    }

    int FindIcon(IconType groupType)
    {
        for (int i = 0; i < buffIconItemList.Count; i++) if (buffIconItemList[i].GroupType == groupType) return i;
        return -1;
    }
}
