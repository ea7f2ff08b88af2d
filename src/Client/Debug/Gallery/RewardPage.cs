/*
 * Opens the mission screen and then runs Take in a timed loop: it closes the dialogs left from the
 * last round, makes one achieved row leave, and shows its reward from the callback of Leave.
 */
namespace Velmo;

/// <summary>How a reward is taken, again and again, without a server that gives it.</summary>
public sealed class RewardPage : MenuPage
{
    private const float UntilTouch = 2, UntilNext = 4;

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        Open(MenuScreenType.Mission);
        Motion.Call(UntilTouch, Take).On(this);
    }

    private void Take()
    {
        foreach (DialogBase open in ScreenManager.Instance.SceneObject.GetComponentsInChildren<DialogBase>()) open.Close();
        RewardMissionCell? row = ScreenManager.Instance.SceneObject.GetComponentsInChildren<RewardMissionCell>()
            .Find(static it => it.Mission?.IsAchieved == true && it.GetComponentInParent<ListView>() is not null);
        // No further call is scheduled here, so the loop ends once no achieved row is left in a
        // list.
        if (row is null) return;
        row.Leave(() =>
        {
            UIUtility.ShowRewardDialog(MissionRewards.Open(row.Mission!.Boxes), "WORD_GET_REWARD", [], null);
            RewardLeap.Play(row.Reward.Position);
        });
        Motion.Call(UntilNext, Take).On(this);
    }
}
