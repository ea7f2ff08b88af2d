/*
 * Creates what floats over the square from templates, each kind under its own root, and gives it
 * the lobby camera by which it finds its place on the screen. Balloons and stamps are kept by user
 * id, so a new one reuses what that person still has, and they leave their map through OnFinished.
 * After each frame's updates the children of three roots are brought into order by depth, and
 * names that others cover are faded. Initialize must run before anything is created, as the camera
 * is handed on from here.
 */
namespace Velmo;

/// <summary>All that lies over people on the square: names, balloons, stamps, signs, and what one can know of somebody.</summary>
public sealed class ScreenLayerVirtualLiveLobbyHUD : ScreenLayer
{
    private readonly Dictionary<string, VirtualLiveLobbyStamp> stampMap = [];
    private readonly Dictionary<string, VirtualLiveLobbyChatBalloon> chatBalloonMap = [];

    [Part] private readonly SceneObject nameRoot = null!, chatRoot = null!, stampRoot = null!, iconRoot = null!, playerInfoRoot = null!;
    [Part] private readonly EventSystemGestureHandler ground = null!;
    private VirtualLiveLobbyCamera lobbyCamera = null!;
    private VirtualLiveLobbyPlayerInfo? playerInfo;

    public bool IsShowPlayerInfo => playerInfo.IsAlive() && playerInfo.SceneObject.ActiveSelf;

    /// <summary>Everything that is no button. Signs and panels of the square lie over it.</summary>
    public EventSystemGestureHandler Ground => ground;

    public void Initialize(VirtualLiveLobbyCamera camera)
    {
        lobbyCamera = camera;
        playerInfo = null;
    }

    /// <summary>
    /// The plate bears the user id as its name. It is kept in no map here: the caller gets it, and
    /// the name root holds it.
    /// </summary>
    public VirtualLiveLobbyPlayerHUD SetupPlayerName(IVirtualLivePlayer player)
    {
        VirtualLiveLobbyPlayerHUD plate = Templates.Create<VirtualLiveLobbyPlayerHUD>(nameRoot);
        plate.SceneObject.Name = player.UserId;
        plate.Setup(player, lobbyCamera);
        return plate;
    }

    /// <summary>Each has one: new words take the place of the old ones.</summary>
    public void ShowChatBalloon(IVirtualLivePlayer? player, string message)
    {
        if (player?.RoomPlayer is null) return;
        VirtualLiveLobbyChatBalloon balloon = Find(chatBalloonMap, player, chatRoot);
        // Set before Setup, which can already end in Destroy. Without the removal the map would
        // keep an entry for everybody who has ever spoken.
        balloon.OnFinished = it => chatBalloonMap.Remove(it.UserId);
        balloon.Setup(player, message, lobbyCamera);
    }

    /// <summary>What this game does not know is not shown.</summary>
    public void ShowStamp(IVirtualLivePlayer? player, int stampId)
    {
        // A stamp without master data or without a bundle name ends here, and one that is already
        // shown stays as it was.
        if (player?.RoomPlayer is null || MasterDataManager.Instance.GetMasterStamp(stampId) is not { assetbundleName: not null } master) return;
        VirtualLiveLobbyStamp stamp = Find(stampMap, player, stampRoot);
        stamp.OnFinished = it => stampMap.Remove(it.UserId);
        stamp.Setup(player, master, lobbyCamera);
    }

    public void ShowPlayerInfo(IVirtualLivePlayer player)
    {
        // One panel serves everybody: it is made at the first call, or again once it has been
        // destroyed, and otherwise opened anew for the other player.
        if (!playerInfo.IsAlive()) playerInfo = Templates.Create<VirtualLiveLobbyPlayerInfo>(playerInfoRoot);
        playerInfo.Open(player, lobbyCamera);
    }

    public void HidePlayerInfo() => playerInfo.OrNone()?.Close();

    /// <summary>False when there was nothing to see of it.</summary>
    public bool PutPlayerInfoAway()
    {
        // Must be read before the panel is closed, or the answer would tell of the state
        // afterwards.
        bool wasShown = IsShowPlayerInfo;
        HidePlayerInfo();
        return wasShown;
    }

    public VirtualLiveLobbyIconView SetupIconView(VirtualLiveLobbyIcon icon)
    {
        VirtualLiveLobbyIconView view = Templates.Create<VirtualLiveLobbyIconView>(iconRoot);
        view.SceneObject.Name = icon.IconData.IconType.ToString();
        view.Setup(icon, lobbyCamera);
        return view;
    }

    /// <summary>
    /// Of each kind only the neighbours within one root change places; how the roots lie over one
    /// another stays as it is.
    /// </summary>
    protected override void OnLateUpdate()
    {
        PutNearerOnesOver<VirtualLiveLobbyChatBalloon>(chatRoot);
        PutNearerOnesOver<VirtualLiveLobbyStamp>(stampRoot);
        PutNearerOnesOver<VirtualLiveLobbyPlayerHUD>(nameRoot);
        FadeCoveredNames();
    }

    /// <summary>
    /// Each plate is tested against all the others, and one that covers it is enough. The inner
    /// loop does not stop at the first find, so ten plates cost 90 tests in every frame.
    /// </summary>
    private void FadeCoveredNames()
    {
        for (int i = 0; i < nameRoot.Children.Count; i++)
        {
            if (nameRoot.Children[i].GetComponent<VirtualLiveLobbyPlayerHUD>() is not { } plate) continue;
            bool isCovered = false;
            for (int k = 0; k < nameRoot.Children.Count; k++)
                isCovered |= k != i && nameRoot.Children[k].GetComponent<VirtualLiveLobbyPlayerHUD>()?.Covers(plate) == true;
            plate.FadeName(!isCovered);
        }
    }

    /// <summary>One step in a frame: people walk slowly.</summary>
    private static void PutNearerOnesOver<T>(SceneObject root) where T : VirtualLiveLobbyHUD
    {
        // Later children are drawn over earlier ones, so depths should fall along the list. With
        // 5, 8, 3 the first pair is wrong and becomes 8, 5, 3; then it returns. A longer disorder
        // is sorted out over several frames.
        for (int i = 1; i < root.Children.Count; i++)
        {
            // Children without the wanted component are passed over, and equal depths count as
            // ordered, so two people equally far off do not flicker.
            if (root.Children[i - 1].GetComponent<T>() is not { } below || root.Children[i].GetComponent<T>() is not { } above || below.Depth >= above.Depth) continue;
            root.Children[i].SiblingIndex = i - 1;
            return;
        }
    }

    /// <summary>
    /// An entry whose object has been destroyed by other means, without OnFinished, is not handed
    /// out: a new one takes its place in the map.
    /// </summary>
    private static T Find<T>(Dictionary<string, T> map, IVirtualLivePlayer player, SceneObject root) where T : VirtualLiveLobbyHUD
    {
        if (map.TryGetValue(player.UserId, out T? shown) && shown.IsAlive()) return shown;
        T made = Templates.Create<T>(root);
        made.SceneObject.Name = player.UserId;
        return map[player.UserId] = made;
    }
}
