/*
 * Stores boot data for song 5 in the user data, adds the loading screen and reports progress for
 * the other four seats half a second later.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The party loads a song. It never begins.</summary>
public sealed class MultiLiveLoadingPage() : PartyPage(MenuScreenType.MultiLiveLoading)
{
    protected override void OnPartyReady()
    {
        UserDataManager.Instance.MultiLiveBootData = new MultiLiveBootData(
            Controller.GetPartyInfo(), 5, "expert", 5, 1, MultiLiveUtility.CreateFormationDatas(Controller), MultiLiveUtility.GetLiveType());
        UserDataManager.Instance.MultiLiveBootData.SetLiveMode(LiveSettingData.LiveModeType.Low);
        ScreenManager.Instance.AddScreen(MenuScreenType.MultiLiveLoading);
        // Users -1 to -4 get 0.33, 0.53, 0.73 and 0.93, so none reaches 1.
        for (int i = 1; i < 5; i++)
        {
            (string user, float progress) = ($"{-i}", 0.2f * i + 0.13f);
            // The callback is looked up only when the delay ends, so one set meanwhile is still
            // called.
            SystemUtility.DelayCall(this, () => Controller.OnUpdateLoadingProgress?.Invoke(user, progress), 0.5f);
        }
    }
}
