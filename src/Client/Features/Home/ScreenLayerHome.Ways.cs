namespace Velmo;

/// <content>The signs.</content>
public sealed partial class ScreenLayerHome
{
    public void OnClickLive() => Manager.PushUIScreen(MenuScreenType.LiveTop);

    /// <summary>The jacket on the live sign.</summary>
    public void OnClickLastSong() => OpenOverLiveTop(MenuScreenType.FreeLiveMusicSelect);

    public void OnClickMember() => Manager.PushUIScreen(MenuScreenType.MemberTop);

    public void OnClickStory() => Manager.PushUIScreen(MenuScreenType.StoryTop);

    public void OnClickGacha() => Manager.PushUIScreen(MenuScreenType.GachaSelect);

    /// <summary>Leaves out the live top on the way there, but not on the way back.</summary>
    internal static void OpenOverLiveTop(MenuScreenType screen)
    {
        if (Manager.IsUILayerWorking || !Manager.ExistsScreen(screen)) return;
        Manager.ClearScreenStack();
        Manager.PushScreenStack(MenuScreenType.Home);
        Manager.PushScreenStack(MenuScreenType.LiveTop);
        Manager.ChangeUIScreen(screen, isWaitExitAnimation: true);
    }
}
