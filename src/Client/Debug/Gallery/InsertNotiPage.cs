namespace Velmo;

/// <summary>Five missions that the player has just achieved.</summary>
public sealed class InsertNotiPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.InsertNoti);
        Tell().Forget();
    }

    private static async Task Tell()
    {
        await Frames.Until(static () => ScreenManager.Instance.IsActiveScreen(MenuScreenType.InsertNoti));
        int[] achieved = [.. MasterDataManager.Instance.GetMasterNormalMissions()?.Keys.TakeLast(5) ?? []];
        UserDataManager.Instance.UpdateAll(new UserDataAll { userNormalMissions = [new UserNormalMission { normalMissionType = "", achievedMissionIds = achieved }] });
        ScreenManager.Instance.GetLayerComponent<ScreenLayerInsertNoti>(MenuScreenType.InsertNoti)?.Execute();
    }
}
