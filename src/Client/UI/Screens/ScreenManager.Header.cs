/*
 * Carries what a screen's description asks of the header over to the header overlay, each choice
 * through Apply, when a screen starts and again for the main screen when descriptions are renewed.
 */
namespace Velmo;

/// <summary>Gives the header the parts that a screen wants.</summary>
public sealed partial class ScreenManager
{
    private void ApplyHeaderChoice(ScreenLayerData data)
    {
        // Unrelated here drops the screen's other header wishes too, its names included.
        if (data.DisplayHeader == HeaderDisplay.Unrelated || FindOverlay<ScreenLayerHeader>(MenuScreenType.Header) is not { } header)
            return;
        Apply(data.DisplayHeader, header.ShowScreen, header.HideScreen);
        Apply(data.DisplayPlayerInfo, header.ShowCurrentHeaderType, header.HideCurrentHeaderType);
        Apply(data.DisplayBackUIScreen, header.ShowBackUIScreen, header.HideBackUIScreen);
        header.EnableBackUIScreen = data.EnableBackUIScreen;
        Apply(data.DisplayScreenName, header.ShowScreenName, header.HideScreenName);
        // An empty name leaves the former title standing.
        if (data.ScreenName.Length > 0) header.SetScreenName(data.ScreenName);
        if (data.ScreenSubName.Length > 0) header.SetScreenSubName(data.ScreenSubName);
    }

    private static void Apply(HeaderDisplay choice, Action<bool> show, Action<bool> hide)
    {
        bool isAnim = choice is HeaderDisplay.ShowWithAnimation or HeaderDisplay.HideWithAnimation;
        // Any other choice, such as Unrelated, calls neither, so that part stays as the previous
        // screen left it.
        if (choice is HeaderDisplay.Show or HeaderDisplay.ShowWithAnimation) show(isAnim);
        else if (choice is HeaderDisplay.Hide or HeaderDisplay.HideWithAnimation) hide(isAnim);
    }
}
