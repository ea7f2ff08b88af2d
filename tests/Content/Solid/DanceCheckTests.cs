using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Content.Tests;

public sealed class DanceCheckTests
{
    /// <summary>A long skirt under a hat, and a short one over bare hair.</summary>
    [Theory]
    [InlineData(16)]
    [InlineData(21)]
    [InlineData(10)]
    public void Hands_knees_and_feet_are_where_they_may_be_in_every_step(int id)
    {
        using var person = SolidPerson.Build(TraitsReader.All[id]);

        Assert.Empty(new DanceCheck(person).Look());
    }
}
