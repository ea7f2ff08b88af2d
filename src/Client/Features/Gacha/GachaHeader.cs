namespace Velmo;

/// <summary>The panels of the draws in the header, in place of the player's.</summary>
internal static class GachaHeader
{
    private static ScreenLayerHeader? Header => ScreenManager.Instance.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);

    /// <summary>Shows the panel of this template, filled anew.</summary>
    public static void Show<T>(string template, Action<T> fill) where T : HeaderExtensionBase
    {
        if (Header is not { } header) return;
        header.CreateExtension(template, it => fill((T)it));
        header.SetHeaderType(ScreenLayerHeader.HeaderType.Extension, true);
        header.ShowExtention(true);
        header.InitializeExtension();
    }

    public static void Refresh() => Header?.InitializeExtension();

    /// <summary>Who goes on to a screen without such a panel finds the player's there.</summary>
    public static void Leave()
    {
        MenuScreenType next = ScreenManager.Instance.GetNextUIScreenType();
        if (next is not (MenuScreenType.GachaSelect or MenuScreenType.GachaAnimation or MenuScreenType.GachaResult or MenuScreenType.GachaItemExchange))
            Header?.SetHeaderType(ScreenLayerHeader.HeaderType.PlayerInfo, true);
    }
}
