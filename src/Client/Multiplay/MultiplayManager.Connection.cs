using System.Collections;
using MessagePack;

namespace Velmo.Multiplay;

public sealed partial class MultiplayManager
{
    private const float LongestCount = 0.25f;

    private ConnectPurpose connectPurpose;
    private Action<int, bool>? onCollectCCU;
    private string? returnsTo;
    private double pausedAt;
    private ITimer? patience;

    public enum ConnectPurpose
    {
        Game = 0,

        /// <summary>A short visit that only counts who is there.</summary>
        AnalyzeCCU = 1,
    }

    /// <summary>So many seconds the line outlives a minimised window.</summary>
    public float KeepAliveInBackground { get; set; } = 60;

    public void Connect()
    {
        IsReceiveMessage = true;
        if (!IsConnected)
        {
            UserGamedata? user = UserDataManager.ExistsInstance ? UserDataManager.Instance.information?.userGamedata : null;
            MyPlayer.UserId = user is null ? $"{Guid.NewGuid()}" : $"{user.userId}";
            MyPlayer.NickName = user is null ? "Nick Name1" : user.name ?? "";
            MultiplayUtility.ClearPlayerCustomProperties(MyPlayer);
            Open(null);
        }

        connectPurpose = ConnectPurpose.Game;
    }

    /// <summary>Counts who is at the room service, and leaves again.</summary>
    /// <param name="onCollect">The number, and whether there was an answer.</param>
    public void ConnectToReceiveCCU(Action<int, bool>? onCollect)
    {
        onCollectCCU = onCollect;
        Connect();
        connectPurpose = ConnectPurpose.AnalyzeCCU;
    }

    /// <summary>Also gives up a line that is still being opened.</summary>
    public void Disconnect(bool isClearPlayerProperty)
    {
        if (!IsConnected && !session.IsConnecting) return;
        StopRoutine(roomListRequest);
        if (isClearPlayerProperty && IsConnected) MultiplayUtility.ClearPlayerCustomProperties(MyPlayer);
        session.Close(DisconnectCause.DisconnectByClientLogic);
    }

    public void SetNickName(string name)
    {
        MyPlayer.NickName = name;
        session.Say(RoomHubCalls.SetNickName, name);
    }

    /// <summary>The service was asked for a line or a room, and has not answered yet.</summary>
    internal bool IsAsking => session.IsConnecting || session.IsJoining;

    /// <summary>For measurements: another line than one to a service.</summary>
    internal Func<IServiceLink>? MakesLine { get; set; }

    private IServiceLink MakeLink() => MakesLine?.Invoke() ?? MakeHubLink();

    private HubLink MakeHubLink() => new(FindAddress, RoomHubCalls.Path, ReadClosing, clock, MyPlayer.NickName);

    internal static DisconnectCause? ReadClosing(byte[] events)
    {
        var reader = new MessagePackReader(events);
        return reader.ReadByte() == (byte)RoomEvent.Closing ? (DisconnectCause)reader.ReadInt32() : null;
    }

    /// <summary>No frame runs until the window is back: the line ends by a clock of its own.</summary>
    protected override void OnPause()
    {
        pausedAt = Time.RealtimeSinceStartup;
        patience = TimeProvider.System.CreateTimer(_ => session.Lose(), null, TimeSpan.FromSeconds(KeepAliveInBackground), Timeout.InfiniteTimeSpan);
    }

    protected override void OnResume()
    {
        patience?.Dispose();
        if (Time.RealtimeSinceStartup - pausedAt > KeepAliveInBackground) session.Lose();
    }

    internal static async Task<HubAddress> FindAddress()
    {
        await EnvironmentConfig.FindServers().ConfigureAwait(false);
        return new HubAddress(
            EnvironmentConfig.VelmoWebDomain,
            APIManager.Instance.SessionToken ?? "",
            EnvironmentConfig.VersionData.MultiPlayVersion ?? "",
            EnvironmentConfig.MultiplayApplicationId);
    }

    /// <param name="room">Whoever comes back goes on into this one, and hears of nothing before.</param>
    private void Open(string? room)
    {
        returnsTo = room;
        StopRoutine(roomListRequest);
        session.Open();
    }

    private void OnEntered()
    {
        session.Enter();
        string room = returnsTo ?? "";
        returnsTo = null;
        if (room.Length > 0)
        {
            Rejoin(room);
            return;
        }

        Report("In the room service");
        if (connectPurpose == ConnectPurpose.AnalyzeCCU) StartRoutine(CountUsers());
        else Raise(CallbackType.OnConnected, GetCallbackInfo());
    }

    private void OnEnded(DisconnectCause cause)
    {
        StopRoutine(roomListRequest);
        objects.Clear();
        CurrentTypeLobby = null;
        Report("Out of the room service", $"cause {cause}");
        if (connectPurpose != ConnectPurpose.AnalyzeCCU) Raise(CallbackType.OnDisconnected, CreateErrorInfo(cause));
        else if (cause is not (DisconnectCause.DisconnectByServerLogic or DisconnectCause.DisconnectByClientLogic)) SystemUtility.SafeCallback(onCollectCCU, 0, false);
    }

    private IEnumerator CountUsers()
    {
        for (float time = 0; UsersOnline < 1 && time < LongestCount; time += Time.DeltaTime) yield return null;
        if (!IsConnected) yield break;
        SystemUtility.SafeCallback(onCollectCCU, UsersOnline, true);
        Disconnect(true);
    }

    private static void Report(string what, params string[] details) => Safely.Run(() => VelmoSmartBeat.Instance.HandleCustomLog(
        what, [.. details, $"region {EnvironmentConfig.VelmoWebDomain}", $"version {EnvironmentConfig.VersionData.MultiPlayVersion}"]));
}
