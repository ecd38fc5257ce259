namespace Trovanites.Game;

/// On a button: the VIP points that a purchase or a video brings. Hidden until the player gets to know them.
public sealed class VipPointReward : Component
{
    GameObject vipRewardItem = null!;
    Text rewardAmountText = null!;

    public void UpdateVipPointReward(int points) => Util.SetTextWithSprite(rewardAmountText, Util.SpriteType.VipPoint, $"x{points}");

    protected override void OnUpdate() => vipRewardItem.SetActive(MilestoneManager.IsVipAvailable);

    public static VipPointReward Build(Transform parent, float x, float y, int points)
    {
        var reward = parent.Group("VipPoints", x, y).GameObject.Add<VipPointReward>();
        reward.rewardAmountText = reward.Transform.Label("", 0, 0, TextKind.Number);
        reward.rewardAmountText.PictureScale = 1.6f;
        reward.vipRewardItem = reward.rewardAmountText.GameObject;
        reward.vipRewardItem.SetActive(MilestoneManager.IsVipAvailable);
        reward.UpdateVipPointReward(points);
        return reward;
    }
}
