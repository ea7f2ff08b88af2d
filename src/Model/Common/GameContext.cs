using System.Diagnostics;

namespace Velmo;

/// <summary>What records and helpers ask of the running game. The game's services set it, and tests by hand.</summary>
public static class GameContext
{
    private static readonly long startedAt = Stopwatch.GetTimestamp();

    public static ServerClock ServerClock { get; set; } = new();

    /// <summary>Real seconds since the start of the program; they go on while the game is paused.</summary>
    public static Func<double> RealTime { get; set; } = () => Stopwatch.GetElapsedTime(startedAt).TotalSeconds;

    /// <summary>The zone in which dates are shown until the server has told its own.</summary>
    public static TimeZoneInfo LocalZone { get; set; } = TimeZoneInfo.Local;

    /// <summary>The text of a wording key, or "".</summary>
    public static Func<string, string> Wording { get; set; } = _ => "";

    /// <summary>The texts of the master data, which replace those that came with the program.</summary>
    public static Func<IEnumerable<MasterWording>> MasterWordings { get; set; } = () => [];

    /// <summary>A value of the master configuration, such as "date_change_hour", or none.</summary>
    public static Func<string, string?> MasterConfig { get; set; } = _ => null;

    /// <summary>A text that came with the program, by its path without extension, or none.</summary>
    public static Func<string, string?> BuiltInText { get; set; } = _ => null;

    /// <summary>All texts of a folder that came with the program.</summary>
    public static Func<string, IEnumerable<string>> BuiltInTexts { get; set; } = _ => [];
}
