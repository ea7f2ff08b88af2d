using System.Collections;

namespace Velmo;

/// <summary>Panels of screens in the header: one is prepared, slides in, and gives way to the next.</summary>
public sealed class HeaderExtensionPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => StartRoutine(Swap(header));

    private static IEnumerator Swap(ScreenLayerHeader header)
    {
        header.CreateExtension("Gallery/FirstHeaderExtension", null);
        header.SetHeaderType(ScreenLayerHeader.HeaderType.Extension, true);
        while (true)
        {
            foreach (string next in new[] { "Gallery/SecondHeaderExtension", "Gallery/FirstHeaderExtension" })
            {
                yield return SystemUtility.WaitForSeconds(2);
                header.CreateExtension(next, null);
                header.ShowExtention(true);
            }
        }
    }
}
