namespace Velmo;

/// <summary>Lies between the square and the screens that open over it, and goes with the last of them.</summary>
public sealed class ScreenLayerVirtualLiveLobbyCoverBackground : ScreenLayer
{
    private static readonly MenuScreenType[] usedScreenTypes =
        [MenuScreenType.CardDetail, MenuScreenType.VirtualLiveCheerRanking, MenuScreenType.OtherProfile, MenuScreenType.VirtualLiveShop];

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>To be called by screens that may be opened over the square. Elsewhere it does nothing.</summary>
    public static void Cover()
    {
        if (VirtualLiveLobbyController.Instance is not null) Manager.AddScreen(MenuScreenType.VirtualLiveLobbyCoverBackground);
    }

    protected override void OnBoot()
    {
        Manager.OnChangeUILayer += OnChangeUILayer;
        ScreenBootDone();
    }

    protected override void OnExitStart() => Manager.OnChangeUILayer -= OnChangeUILayer;

    private static void OnChangeUILayer(MenuScreenType screenType)
    {
        if (!usedScreenTypes.Contains(screenType)) Manager.RemoveScreen(MenuScreenType.VirtualLiveLobbyCoverBackground);
    }
}
