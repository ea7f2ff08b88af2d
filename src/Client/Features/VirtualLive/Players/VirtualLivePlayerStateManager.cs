using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>Knows where somebody is and what they do, and chooses how that goes there.</summary>
public sealed class VirtualLivePlayerStateManager
{
    private readonly IVirtualLivePlayer player;
    private readonly VirtualLivePlayerManager playerManager = VirtualLivePlayerManager.Instance!;
    private ActionStatus actionStatus;
    private Place currentPlace;

    public VirtualLivePlayerStateManager(IVirtualLivePlayer player)
    {
        this.player = player;
        PlayerBehaviours = new()
        {
            [Place.VirtualLiveLobby] = new VirtualLivePlayerLobbyBehaviour(player),
            [Place.VirtualLive] = new VirtualLivePlayerLiveBehaviour(player),
        };
    }

    public Dictionary<Place, VirtualLivePlayerBehaviourBase> PlayerBehaviours { get; }

    public VirtualLivePlayerBehaviourBase? CurrentPlayerBehaviour => PlayerBehaviours.GetValueOrDefault(currentPlace);

    public ActionStatus CurrentActionStatus
    {
        get => actionStatus;
        set
        {
            if (actionStatus == value) return;
            if (actionStatus == ActionStatus.Move)
            {
                // A walk that is cut off ends where it is.
                player.TargetPosition = player.Transform.Position;
                if (player.NavMeshAgent is { Enabled: true } agent) agent.Stand();
            }

            actionStatus = value;
            CurrentState?.Initialize();
        }
    }

    /// <summary>Only the place that this game shows now has life.</summary>
    public Place CurrentPlace
    {
        get => currentPlace;
        set
        {
            if (currentPlace == value) return;
            if (currentPlace == playerManager.HandlingPlace) CurrentPlayerBehaviour?.OnFinalize();
            currentPlace = value;
            if (value == playerManager.HandlingPlace) CurrentPlayerBehaviour?.OnInitialize();
        }
    }

    private StateBehaviour? CurrentState => CurrentPlayerBehaviour?.StateBehaviours.GetValueOrDefault(actionStatus);

    /// <summary>On the way from one place to the other somebody stays in the last one.</summary>
    public void ChangePlayerPlace(Place place)
    {
        if (PlayerBehaviours.ContainsKey(place)) CurrentPlace = place;
    }

    public void Update()
    {
        if (player.IsMine) CurrentState?.Update();
        if (playerManager.MyPlayer?.State.CurrentPlace == currentPlace) CurrentPlayerBehaviour?.UpdateInEveryState();
    }
}
