using Velmo.Multiplay;

namespace Velmo.Client.Tests;

public class PlaceTrackTests
{
    private readonly PlaceTrack track = new();

    /// <summary>Whoever has stood for long sets out with the next step, and does not creep there all the time; whoever comes from far away is just there.</summary>
    [Theory]
    [InlineData(100, 1, 50, 0.5f)]
    [InlineData(5000, 1, 2500, 0)]
    [InlineData(5000, 1, 4950, 0.5f)]
    [InlineData(100, 9, 50, 9)]
    public void Steps_are_walked_between_two_updates(int after, float to, int seenAt, float shown)
    {
        track.Add(0, At(0), 0);
        track.Add(after, At(to), 5);
        Assert.Equal(shown, track.At(seenAt + PlaceTrack.Behind).Position.X, 3);
        Assert.Equal(to, track.At(after + 1000).Position.X);
    }

    [Fact]
    public void An_update_that_was_overtaken_counts_no_more()
    {
        track.Add(int.MaxValue, At(1), 0);
        track.Add(int.MinValue + 99, At(2), 5); // A tenth of a second later.
        track.Add(int.MaxValue - 50, At(0), 5);
        Assert.Equal(2, track.Last.Position.X);
    }

    private static Pose At(float x) => new(new Vector3(x, 0, 0), Quaternion.Identity, Vector3.One);
}
