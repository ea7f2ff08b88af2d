namespace Velmo;

/// <content>The signs.</content>
public sealed partial class ScreenLayerHome
{
    [Part] private readonly CustomButton memberButton = null!;
    [Part] private readonly CustomButton storyButton = null!;
    [Part] private readonly CustomButton gachaButton = null!;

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

    /// <summary>A sign is of no use as long as what it leads to has not been written.</summary>
    private void GreyOutWhatIsMissing()
    {
        memberButton.Enabled = Manager.ExistsScreen(MenuScreenType.MemberTop);
        storyButton.Enabled = Manager.ExistsScreen(MenuScreenType.StoryTop);
        gachaButton.Enabled = Manager.ExistsScreen(MenuScreenType.GachaSelect);
    }
}
