using MessagePack;

namespace Velmo.Multiplay;

/// <summary>Talks with people outside of one's room, in channels. It sends and hears only while it is enabled.</summary>
public sealed partial class ChatManager : Component
{
    public const int EVENT_RESROUCE_SIZE = 128;

    private readonly Dictionary<string, int> cachedLastMessageIdMap = [];

    public ChatClient Client { get; private set; } = null!;

    public bool IsConnected => Client.State == ChatState.ConnectedToFrontEnd;

    /// <summary>Whether one has left on purpose: nobody needs to come back then.</summary>
    public bool IsSafeDisconnect { get; private set; }

    public void Initialize() => Client = new ChatClient(this, OnState, MakeLink);

    public void Connect()
    {
        IsSafeDisconnect = false;
        Client.Connect();
    }

    public void Disconnect()
    {
        IsSafeDisconnect = true;
        Client.Disconnect();
    }

    /// <summary>Hears what was said there since the last message that one knows.</summary>
    /// <param name="historyCount">At most so many.</param>
    public void JoinChannel(string channelName, int historyCount) => Join([channelName], historyCount);

    /// <summary>Without anything that was said before.</summary>
    public void JoinChannel(string[] channelNames) => Join(channelNames, 0);

    public void LeaveChannel(params string[] channelNames) => Client.Say(ChatHubCalls.Leave, [channelNames]);

    public void SendPublicMessage(string channelName, string message) => Client.Say(ChatHubCalls.Say, channelName, ChatFrame.ToBytes(message));

    public void SendPublicMessage(string channelName, PropertyTable dataHash) => Client.Say(ChatHubCalls.Say, channelName, ChatFrame.ToBytes(dataHash));

    public ChatChannel? GetPublicChannel(string channelName) => Client.PublicChannels.GetValueOrDefault(channelName);

    public void UpdateLastMessageId(string channelName, int lastMsgId) => cachedLastMessageIdMap[channelName] = lastMsgId;

    protected override void OnUpdate() => Client.Service();

    protected override void OnDestroyed() => Client.Disconnect();

    private static HubLink MakeLink() => new(MultiplayManager.FindAddress, ChatHubCalls.Path, ReadClosing, null);

    private static DisconnectCause? ReadClosing(byte[] events)
    {
        var reader = new MessagePackReader(events);
        if (reader.ReadByte() != (byte)ChatEvent.Closing) return null;
        reader.Skip();
        return (DisconnectCause)reader.ReadInt32();
    }

    private void Join(string[] channels, int history) =>
        Client.Say(ChatHubCalls.Join, channels, Array.ConvertAll(channels, name => cachedLastMessageIdMap.GetValueOrDefault(name)), history);
}
