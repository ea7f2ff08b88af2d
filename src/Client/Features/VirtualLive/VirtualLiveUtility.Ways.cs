using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <content>What menus say of concerts, and the way there.</content>
public static partial class VirtualLiveUtility
{
    private const float FadeTime = 0.25f;
    private const double ReadingTime = 0.5;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>Lets a menu's balloon tell that a concert is on, or will be soon. Otherwise it is not seen.</summary>
    /// <param name="onClick">What the button does on which it lies.</param>
    public static void Announce(UIPartsBalloon balloon, string inSessionKey, string soonKey, Action onClick)
    {
        VirtualLiveState state = GetNearVirtualLiveState();
        balloon.Enable = state != VirtualLiveState.None;
        balloon.OnClick = state == VirtualLiveState.None ? null : onClick;
        balloon.MessageText = WordingManager.Get(state == VirtualLiveState.InSession ? inSessionKey : soonKey);
    }

    /// <summary>Nothing flashes by: what asks for patience is seen for a moment at least.</summary>
    /// <param name="since">When it came.</param>
    public static FrameAwaitable LetRead(double since) => Frames.Until(() => Time.RealtimeSinceStartup - since >= ReadingTime);

    /// <summary>Leads to the plaza behind a white cover. Until it is there, a tap on the menu below would leave the room again.</summary>
    public static void TransitionLobby(ScreenLayer? caller)
    {
        Manager.DisableTapScreen((object?)caller ?? Manager);
        UIUtility.PlayLiveTransition(TransitionType.VirtualArea, MoveVirtualLiveLobbyScene);
    }

    public static void MoveVirtualLiveLobbyScene()
    {
        EntryPoint.PlayMode = PlayMode.VirtualLive;
        SceneManager.Instance.RequestScene(SceneManager.Scene.VirtualLiveLobby);
    }

    /// <summary>A search or a download was given up. Nothing has to be undone.</summary>
    public static void InterruptionLoading()
    {
    }

    /// <summary>Hides the plaza behind a screen that opens over it, and tells the others there what the player is looking at.</summary>
    public static void CoverLobby(LobbyStatus status)
    {
        ScreenLayerVirtualLiveLobbyCoverBackground.Cover();
        (VirtualLiveMultiplayBase.Instance.OrNone() as VirtualLiveMatchingController)?.ChangeLobbyStatus(status);
    }

    public static void ShowLiveSelect()
    {
        Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)?.ShowScreen(true);
        FadeLiveSelect(1);
    }

    public static void HideLiveSelect()
    {
        Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)?.HideScreen(true);
        FadeLiveSelect(0);
    }

    private static void FadeLiveSelect(float alpha)
    {
        foreach (MenuScreenType type in (ReadOnlySpan<MenuScreenType>)[MenuScreenType.BeltBackground, MenuScreenType.VirtualLiveSelect, MenuScreenType.Model2DCharacter])
        {
            if (!Manager.IsInstantiatedScreen(type)) continue;
            SceneObject screen = Manager.GetLayerComponent<ScreenLayer>(type)!.SceneObject;
            (screen.GetComponent<CanvasGroup>() ?? screen.AddComponent<CanvasGroup>()).FadeTo(alpha, FadeTime);
        }
    }
}
