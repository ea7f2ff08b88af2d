namespace Velmo.Client.Tests;

/// <summary>A server's clock that goes with the game in front of it: however long a test takes, it is as late as its player sees.</summary>
internal sealed class GameClock(DateTimeOffset start) : TimeProvider
{
    public PlayedGame? Game { get; set; }

    public override DateTimeOffset GetUtcNow() => start.AddSeconds(Game?.Time ?? 0);
}
