/*
 * Builds a monster's card from the shared BattleCard pieces and fills the fields of the view. A
 * boss's card is taller and gets a timer bar at the bottom; on other cards the timer fields stay
 * null.
 */
namespace Trovanites.Game;

partial class EnemyUIView
{
    const float Width = 126, Height = 168, BossHeight = 198, Portrait = 110;

    /// The lower edge is at its place. The boss's card also shows his time.
    public static EnemyUIView Build(Transform parent, bool isBoss)
    {
        // A boss's card is 198 high, so `below` is 30 and the health bar moves from 26 up to 56,
        // which leaves room for the timer bar at 22.
        float height = isBoss ? BossHeight : Height, below = height - Height;
        var root = BattleCard.Frame("Monster card", parent, Width, height);
        var view = root.Add<EnemyUIView>();
        BattleCard.Picture(root.Transform, "kit/portrait", Portrait, Portrait, height - 8 - Portrait / 2);
        view.enemyImage = BattleCard.Picture(root.Transform, null, 96, 96, height - 8 - Portrait / 2);
        view.healthBar = BattleCard.Bar(root.Transform, "kit/bar-boss", 114, 36, 26 + below);
        view.healthText = BattleCard.Number(root.Transform, 26 + below);
        if (!isBoss) return view;
        view.timerObject = BattleCard.Group("Timer", root.Transform);
        view.bossTimerBar = BattleCard.Bar(view.timerObject.Transform, "kit/bar-charge", 114, 26, 22);
        return view;
    }
}
