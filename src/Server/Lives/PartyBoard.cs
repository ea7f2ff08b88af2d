using System.Collections.Concurrent;
using Velmo.Server.Rooms;

namespace Velmo.Server;

/// <summary>The lives that parties play at present, and those that have just ended.</summary>
internal sealed class PartyBoard
{
    private static readonly long KeptFor = (long)TimeSpan.FromHours(1).TotalMilliseconds;

    private readonly ConcurrentDictionary<string, (PartyFigures Figures, long BegunAt)> lives = [];

    /// <summary>From now on it is remembered what the members of this room show of how they play.</summary>
    public void Begin(string live, Room room, long now)
    {
        foreach ((string old, (_, long begunAt)) in lives)
            if (now - begunAt > KeptFor) lives.TryRemove(old, out _);
        lives[live] = (room.Figures = new PartyFigures(), now);
    }

    /// <summary>None when the server was started since.</summary>
    public PartyFigures? Find(string live) => lives.TryGetValue(live, out (PartyFigures Figures, long) found) ? found.Figures : null;
}
