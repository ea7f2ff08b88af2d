/*
 * Pins the first five draws for a negative seed, so any change to the number sequence shows here.
 */
using Velmo.Shared;

namespace Velmo.Model.Tests;

public class SeededRandomTests
{
    [Fact]
    public void One_seed_gives_one_order_on_every_machine()
    {
        var random = new SeededRandom(-1);
        int[] drawn = [.. Enumerable.Range(0, 5).Select(_ => random.Next(0, 100))];
        Assert.Equal([89, 91, 21, 42, 70], drawn);
    }
}
