using System.Collections.Concurrent;
using System.Globalization;
using Kt;
using MessagePack;
using Velmo.Multiplay;

namespace Velmo.Server;

/// <summary>
/// What the players of one live have shown each other of how they do. It outlasts their room: whoever is late, or has left, counts with what was
/// seen of them.
/// </summary>
internal sealed class PartyFigures
{
    private readonly ConcurrentDictionary<string, PlayerLiveInfo> playing = [];
    private readonly ConcurrentDictionary<string, byte[]> results = [];

    /// <summary>A member has called the others.</summary>
    public void Hear(string player, string call, ReadOnlySpan<byte> arguments)
    {
        if (call != RemoteCallNames.MultiLivePlayerLiveInfo) return;
        var given = new CallArguments(arguments.ToArray());
        if (!given.Take(out PlayerLiveInfo info) || !given.End) return;
        int longest = Math.Max(info.combo, playing.GetValueOrDefault(player).combo);
        playing[player] = info with { combo = longest };
    }

    /// <summary>A member has told something of themselves.</summary>
    public void Hear(string player, PropertyTable changes)
    {
        if (changes.GetValueOrDefault(MultiLivePlayerProperty.RESULT) is byte[] result) results[player] = result;
    }

    /// <summary>The result, or else the newest figures of a song that is still played. None of somebody who has shown neither, or what nobody can reach.</summary>
    public UserMultiLiveClearScoreRequest? Find(long player)
    {
        string id = player.ToString(CultureInfo.InvariantCulture);
        if (results.TryGetValue(id, out byte[]? bytes) && Read(bytes) is { } result && IsBelievable(result.score)) return result;
        return playing.TryGetValue(id, out PlayerLiveInfo info) && IsBelievable(info.score)
            ? new UserMultiLiveClearScoreRequest { userId = player, score = info.score, maxCombo = Math.Max(0, info.combo), life = info.life } : null;
    }

    private static bool IsBelievable(int score) => score is >= 0 and <= PlayerLiveInfo.Highest;

    private static UserMultiLiveClearScoreRequest? Read(byte[] bytes)
    {
        try
        {
            return BinarySerializer.Deserialize<UserMultiLiveClearScoreRequest>(bytes);
        }
        catch (MessagePackSerializationException)
        {
            return null;
        }
    }
}
