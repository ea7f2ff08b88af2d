namespace Velmo;

/// <summary>The gauge beyond the last rank of a unit is full again, and brings something.</summary>
public sealed class UnitRankExGageMaxDialog : Common1ButtonDialog
{
    private const int Reward = 1, RewardCount = 50;

    [Part] private readonly UIPartsItemThumbnail rewardItem = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        rewardItem.SetUp(new UserResource(Reward, UserResource.RESOURCE_TYPE_MATERIAL, 0, RewardCount));
    }
}
