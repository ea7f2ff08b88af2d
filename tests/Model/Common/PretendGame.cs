/*
 * Replaces the static providers in GameContext with fixed ones and restores them on Dispose. Field
 * initialisers run before the constructor body, so the fields hold what was there before the swap.
 * The constructor leaves some providers as they are but Dispose restores them as well, so a test
 * may replace those freely once it has made this object.
 */
using System.Globalization;

namespace Velmo.Model.Tests.Common;

/// <summary>A running game set by hand: its server nine hours ahead of UTC, its clock standing still.</summary>
internal sealed class PretendGame : IDisposable
{
    private readonly ServerClock clock = GameContext.ServerClock;
    private readonly Func<double> realTime = GameContext.RealTime;
    private readonly TimeZoneInfo zone = GameContext.LocalZone;
    private readonly Func<string, string> wording = GameContext.Wording;
    private readonly Func<IEnumerable<MasterWording>> masterWordings = GameContext.MasterWordings;
    private readonly Func<string, string?> config = GameContext.MasterConfig;
    private readonly Func<string, string?> builtInText = GameContext.BuiltInText;
    private readonly Func<string, IEnumerable<string>> builtInTexts = GameContext.BuiltInTexts;

    public PretendGame(string now = "2026-04-05 12:00", string login = "2026-04-05 12:00", string? resetHour = null)
    {
        // A constant real time keeps the server clock from moving during a test.
        GameContext.RealTime = () => 0;
        // 9 hours × 3,600,000 ms = 32,400,000. Timestamp below writes the same offset as +09:00,
        // so the two must change together.
        GameContext.ServerClock = new ServerClock
        {
            BaseUtcOffset = 32_400_000,
            LastGotServerDate = Timestamp(now),
            LoginServerDate = Timestamp(login),
        };
        // Any key but the reset hour gets null, as does the reset hour itself unless a test passes
        // one.
        GameContext.MasterConfig = key => key == "date_change_hour" ? resetHour : null;
        // Shows the key in the result, so a test can see which wording was asked for.
        GameContext.Wording = key => $"<{key}>";
    }

    /// <summary>The time stamp of a time on the server's wall clock.</summary>
    public static long Timestamp(string serverTime)
    {
        // "1970-01-01 09:00" gives 0, whatever zone the machine is in.
        var time = DateTimeOffset.Parse(serverTime + "+09:00", CultureInfo.InvariantCulture);
        return time.ToUnixTimeMilliseconds();
    }

    public void Dispose()
    {
        GameContext.ServerClock = clock;
        GameContext.RealTime = realTime;
        GameContext.LocalZone = zone;
        GameContext.Wording = wording;
        GameContext.MasterWordings = masterWordings;
        GameContext.MasterConfig = config;
        GameContext.BuiltInText = builtInText;
        GameContext.BuiltInTexts = builtInTexts;
    }
}
