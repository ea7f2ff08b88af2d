using System.Collections.Concurrent;

namespace Velmo.Server.Rooms;

/// <summary>All channels. Those that nobody listens to are kept for whoever comes back, as long as there are not too many.</summary>
internal sealed class ChatBoard
{
    private const int MostChannels = 1000;

    private readonly ConcurrentDictionary<(GameKind Kind, string Name), ChatChannel> channels = [];

    public ChatChannel Open(GameKind kind, string name)
    {
        if (channels.Count >= MostChannels)
            foreach (var channel in channels.Where(channel => channel.Value.IsEmpty)) channels.TryRemove(channel);
        return channels.GetOrAdd((kind, name), _ => new ChatChannel(name));
    }
}
