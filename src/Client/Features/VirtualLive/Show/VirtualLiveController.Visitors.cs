using Velmo.Multiplay;

namespace Velmo;

/// <summary>Whoever visits the concert: their eyes, what they do, and what others see of it.</summary>
public sealed partial class VirtualLiveController
{
    public VirtualLivePlayerManager PlayerManager { get; private set; } = null!;

    public VirtualLiveCameraManager VirtualLiveCameraManager { get; private set; } = null!;

    public ScreenLayerVirtualLiveFrontView VirtualLiveFrontView { get; private set; } = null!;

    /// <summary>None for whoever is alone.</summary>
    public MultiCheerInfoView? MultiCheerInfoView { get; private set; }

    /// <inheritdoc cref="MultiCheerInfoView"/>
    public ItemMessageView? ItemMessageView { get; private set; }

    /// <summary>One for all who keep it up to date.</summary>
    public static UsageHistoryData UsageHistory => UsageHistoryData.LoadFromStorage();

    /// <summary>What the player can still use during the show.</summary>
    public int VirtualCoinCache { get; set; }

    private IVirtualLivePlayer? MyPlayer => PlayerManager.OrNone()?.MyPlayer;

    private bool IsMulti => BootData.PlayMode == VirtualLvePlayMode.Multi;

    /// <summary>Over somebody in the hall.</summary>
    public void SpawnStamp(int stampId, Vector3 position) => vlResource.SpawnStamp(stampId, position, VirtualLiveCameraManager.Camera.SceneObject);

    /// <summary>Somebody in the room does something. Of what they did while one was away only their lights and their place are left.</summary>
    public void OnRecvAction(CallInfo info, ActionParam action)
    {
        if (action.actionType is ActionType.LeftPenlight or ActionType.RightPenlight) avatar.LeaveLights(info.Sender.UserId);
        else if (action.actionType != ActionType.Move && IsOver(info)) return;
        PlayerManager.OnReceiveAction(info, action);
    }

    /// <summary>Somebody in the room uses something. Whoever has gone meanwhile has used nothing.</summary>
    public void OnReceiveItem(CallInfo info, int itemId, Vector3 spawnPosition, string message)
    {
        if (IsOver(info) || MasterDataManager.Instance.GetMasterVirtualItem(itemId) is not { } item) return;
        if (PlayerManager.Players.FirstOrDefault(player => player.UserId == info.Sender.UserId) is not { } sender) return;
        avatar.UseItem(item, VisitorText.NameOf(info.Sender), sender.AvatarRoot.Transform.Position, spawnPosition, item.hasMessage ? VisitorText.LineOf(message) : "", isMine: false);
    }

    /// <summary>A minimised window hears everything when it is opened again.</summary>
    private static bool IsOver(CallInfo info) => unchecked(MultiplayManager.Instance.ServerTimestamp - info.SentServerTimestamp) > AvatarManager.MaxEffectStackTime * 1000;

    private void EnterHall()
    {
        if (IsMulti) MultiplayController = VirtualLiveMultiplayController.GetOrCreateInstance();
        VirtualCoinCache = UserDataManager.Instance.CurrentVirtualCoin;
        VirtualLiveCameraManager = Templates.Create("Core/VirtualLive/Prefab/VirtualLiveCamera", SceneObject).GetComponent<VirtualLiveCameraManager>()!;
        VirtualLiveCameraManager.Setup();
        PlayerManager = VirtualLivePlayerManager.Instance.OrNone() ?? Templates.Create<VirtualLivePlayerManager>();
        PlayerManager.Initialize(this);
        if (!IsMulti) PlayerManager.CreateOfflinePlayer();
    }

    /// <summary>On the screens that the front view brings.</summary>
    private void ShowWhatOthersUse()
    {
        if (!IsMulti) return;
        SceneObject screen = ScreenManager.Instance.RootCanvas.SceneObject;
        MultiCheerInfoView = Templates.Create("Core/VirtualLive/Prefab/MultiCheerInfoView", screen).GetComponent<MultiCheerInfoView>()!;
        MultiCheerInfoView.Setup();
        ItemMessageView = Templates.Create("Core/VirtualLive/Prefab/ItemMessageView", screen).GetComponent<ItemMessageView>()!;
        ItemMessageView.Setup();
    }

    private void AddFrontView()
    {
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.VirtualLiveFrontView);
        VirtualLiveFrontView = ScreenManager.Instance.GetLayerComponent<ScreenLayerVirtualLiveFrontView>(MenuScreenType.VirtualLiveFrontView)!;
        VirtualLiveFrontView.Setup(this);
        VirtualLiveFrontView.OnStampAction = id => MyPlayer?.State.CurrentPlayerBehaviour?.UseStamp(id);
        VirtualLiveFrontView.OnEmoteAction = id => MyPlayer?.SetEmote(id);
        VirtualLiveFrontView.OnPenlightColorRightAction = color => MyPlayer?.State.CurrentPlayerBehaviour?.SetRightPenlightColor(color);
        VirtualLiveFrontView.OnPenlightColorLeftAction = color => MyPlayer?.State.CurrentPlayerBehaviour?.SetLeftPenlightColor(color);
        VirtualLiveFrontView.OnItemAction = avatar.OnItemAction;
        VirtualLiveFrontView.OnJumpAction = power => MyPlayer?.State.CurrentPlayerBehaviour?.Jump(power);
    }

    private void LeaveHall()
    {
        VelmoXRManager.Unload();
        if (MultiCheerInfoView.IsAlive()) MultiCheerInfoView.SceneObject.Destroy();
        if (ItemMessageView.IsAlive()) ItemMessageView.SceneObject.Destroy();
        avatar.OnExit();
        UsageHistoryData.SaveToStorage(UsageHistory);
        if (!IsMulti) PlayerManager.Destroy();
    }
}
