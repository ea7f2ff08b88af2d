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

    public void Initialize() => Client = new ChatClient();

    public void Connect()
    {
        IsSafeDisconnect = false;
    }

    public void Disconnect()
    {
        IsSafeDisconnect = true;
    }

    /// <summary>Hears what was said there since the last message that one knows.</summary>
    /// <param name="historyCount">At most so many.</param>
    public void JoinChannel(string channelName, int historyCount)
    {
    }

    public void JoinChannel(params string[] channelNames)
    {
    }

    public void LeaveChannel(params string[] channelNames)
    {
    }

    public void SendPublicMessage(string channelName, string message)
    {
    }

    public void SendPublicMessage(string channelName, PropertyTable dataHash)
    {
    }

    public ChatChannel? GetPublicChannel(string channelName) => Client.PublicChannels.GetValueOrDefault(channelName);

    public void UpdateLastMessageId(string channelName, int lastMsgId) => cachedLastMessageIdMap[channelName] = lastMsgId;
}
