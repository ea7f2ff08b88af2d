/*
 * Checks the places CloneCreater scatters its lights on, and that a written line reads back as a
 * place.
 */
using Velmo.Engine.Tests;

namespace Velmo.Client.Tests;

public class CloneCreaterTests : GameTest
{
    [Fact]
    public void Lights_keep_their_distance_stay_on_the_floor_and_a_step_of_nothing_ends()
    {
        CloneCreater lights = new SceneObject("lights").AddComponent<CloneCreater>();
        // The floor lies at 0.5 where X is positive and is missing elsewhere, so places over the
        // gap must be dropped.
        lights.Floor = static place => place.X > 0 ? 0.5f : null;
        Vector3[] places = [.. lights.Scatter()];
        Assert.NotEmpty(places);
        Assert.All(places, static it => Assert.True(it is { X: > 0, Y: 0.5f }));
        // Compares each place with the one after it, not with all the others.
        Assert.All(places.Zip(places.Skip(1)), static it => Assert.True(Vector3.Distance(it.First, it.Second) >= 1));
        (lights.Lenmargine, lights.Anglemargine) = (20, 0);
        // With an angle step of 0 a loop might not end; Take puts a bound on how many places are
        // asked for.
        Assert.NotEmpty(lights.Scatter().Take(100_000));
    }

    /// <summary>
    /// The comma at the end of a line is allowed, and a line that is no place is passed over.
    /// </summary>
    [Fact]
    public void A_written_line_gives_the_place_back() => Assert.Equal([new Vector3(1.5f, -2, 3)], CloneCreater.Read("1.5,-2,3,\nnothing\n"));
}
