using System.Collections;

namespace Velmo;

/// <summary>Leads a party from screen to screen. A way that another one is in the way of is not lost: it waits.</summary>
public static class MultiLiveWay
{
    private static ScreenManager Screens => ScreenManager.Instance;

    /// <param name="from">With this screen the way ends, too.</param>
    /// <param name="onGone">The next screen exists, and can be handed something.</param>
    public static void GoOn(ScreenLayer from, MenuScreenType to, Action? onGone = null) => from.StartRoutine(Go(to, onGone));

    private static IEnumerator Go(MenuScreenType to, Action? onGone)
    {
        while (Screens.IsUILayerWorking) yield return null;
        Screens.PushUIScreen(to);
        onGone?.Invoke();
    }
}
