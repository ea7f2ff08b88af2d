namespace Velmo;

/// <summary>What a live has brought, in words.</summary>
public sealed class DialogRewardsPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        UserResource[] rewards = [new(1, "jewel", 0, 50), new(1, "coin", 0, 1200), new(1, "material", 0, 3)];
        UIUtility.ShowRewardDialog(rewards, "WORD_REWARDS", null, null);
    }
}
