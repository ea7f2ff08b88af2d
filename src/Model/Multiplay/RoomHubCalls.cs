namespace Velmo.Multiplay;

/// <summary>What a game asks of the room service: names, in the order of their arguments. Each answers with a <see cref="RoomCode"/> at most.</summary>
public static class RoomHubCalls
{
    public const string Path = "rooms";
    public const string SessionHeader = "X-Session-Token";

    /// <summary>Games of different versions or applications never meet.</summary>
    public const string VersionHeader = "X-Room-Version";
    public const string ApplicationHeader = "X-Room-Application";

    /// <summary>Both ends must know the same heart beat: otherwise one takes the other's silence for its death.</summary>
    public static readonly TimeSpan KeepAlive = TimeSpan.FromSeconds(3);
    public static readonly TimeSpan Silence = TimeSpan.FromSeconds(10);

    /// <summary>The service's one call to a game: a frame of events.</summary>
    public const string Events = "Events";

    /// <summary>(string nickName) → code. <see cref="RoomEvent.Welcome"/> follows.</summary>
    public const string Begin = "Begin";

    /// <summary>(string nickName)</summary>
    public const string SetNickName = "SetNickName";

    /// <summary>() → the service's clock, as an int of milliseconds</summary>
    public const string Now = "Now";

    /// <summary>(string lobby, string filter) → code. <see cref="RoomEvent.RoomList"/> comes before it.</summary>
    public const string List = "List";

    /// <summary>(string name, string lobby, byte[] options, byte[] own) → code, with <see cref="RoomOptions.ToBytes"/></summary>
    public const string Create = "Create";

    /// <summary>(string name, bool returns, byte[] own) → code</summary>
    public const string Join = "Join";

    /// <summary>(string lobby, int maxPlayers, string filter, byte[] own) → code</summary>
    public const string JoinRandom = "JoinRandom";

    /// <summary>(bool mayReturn)</summary>
    public const string Leave = "Leave";

    /// <summary>(byte[] changes)</summary>
    public const string SetRoom = "SetRoom";

    /// <summary>(byte setting, int value)</summary>
    public const string ChangeSetting = "ChangeSetting";

    /// <summary>(byte[] changes)</summary>
    public const string SetPlayer = "SetPlayer";

    /// <summary>(byte target, string name, byte[] arguments)</summary>
    public const string Call = "Call";

    /// <summary>(int view, string template, byte[] place), with place as a <see cref="NetworkStream"/> of position and rotation</summary>
    public const string MakeObject = "MakeObject";

    /// <summary>(int view)</summary>
    public const string RemoveObject = "RemoveObject";

    /// <summary>(int view, byte[] values), with values as a <see cref="NetworkStream"/></summary>
    public const string Move = "Move";

    /// <summary>(int actor). Only the master may.</summary>
    public const string CloseConnection = "CloseConnection";

    /// <summary>(int actor). Only the master may: that player is it from now on.</summary>
    public const string HandOver = "HandOver";
}
