/*
 * Adds the notification layer, then waits in a detached task until that layer plays, puts achieved
 * missions into the user data and lets the layer execute.
 */
namespace Velmo;

/// <summary>Five missions that the player has just achieved.</summary>
public sealed class InsertNotiPage : MenuPage
{
    private static ScreenLayerInsertNoti? Notices => ScreenManager.Instance.GetLayerComponent<ScreenLayerInsertNoti>(MenuScreenType.InsertNoti);

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.InsertNoti);
        Tell().Forget();
    }

    private static async Task Tell()
    {
        // Notices is null while the layer is missing, so this waits for both its arrival and its
        // playing state.
        await Frames.Until(static () => Notices is { ScreenLayerState: ScreenLayer.State.Playing });
        // Without master missions the list is empty.
        int[] achieved = [.. MasterDataManager.Instance.GetMasterNormalMissions()?.Keys.TakeLast(5) ?? []];
        UserDataManager.Instance.UpdateAll(new UserDataAll { userNormalMissions = [new UserNormalMission { normalMissionType = "", achievedMissionIds = achieved }] });
        Notices!.Execute();
    }
}
