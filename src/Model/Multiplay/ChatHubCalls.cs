namespace Velmo.Multiplay;

/// <summary>What a game asks of the chat: names, in the order of their arguments. Headers and heart beat are those of <see cref="RoomHubCalls"/>.</summary>
public static class ChatHubCalls
{
    public const string Path = "chat";

    /// <summary>() → code. <see cref="ChatEvent.Welcome"/> follows.</summary>
    public const string Begin = "Begin";

    /// <summary>(string[] channels, int[] lastIds, int history). What was said since the last message that one knows comes along, but no more than so many.</summary>
    public const string Join = "Join";

    /// <summary>(string[] channels)</summary>
    public const string Leave = "Leave";

    /// <summary>(string channel, byte[] message), with <see cref="ChatFrame.ToBytes(string)"/></summary>
    public const string Say = "Say";
}
