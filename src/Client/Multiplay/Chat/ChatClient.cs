namespace Velmo.Multiplay;

/// <summary>The chat's own line, open only while somebody needs it.</summary>
public sealed class ChatClient
{
    private readonly SortedDictionary<string, ChatChannel> publicChannels = new(StringComparer.Ordinal);

    public ChatState State { get; private set; }

    public IReadOnlyDictionary<string, ChatChannel> PublicChannels => publicChannels;
}
