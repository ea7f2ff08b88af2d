/*
 * Way-finding by Fields is tried on a small drawn plan of 6 by 3, with a hollow block in the
 * middle. Plan is the one source of truth: IsFree reads it for Fields and again for the checks,
 * while IsInside marks the block together with its hollow.
 */
namespace Velmo.Model.Tests.Ground;

public class FieldsTests
{
    /// <summary>
    /// One letter is a cell of 0.5. The hollow, x from 2.5 to 3.5 and y from 1 to 1.5, is free but
    /// shut in. The single cell below the block makes an inner corner.
    /// </summary>
    private static readonly string[] Plan =
    [
        "............",
        "....####....",
        "....#..#....",
        "....####....",
        ".......#....",
        "............",
    ];

    private readonly Fields fields = new(12, 6, 0.5f, Vector2.Zero, IsFree);

    [Fact]
    public void No_way_leads_through_a_thing_or_past_its_corners()
    {
        var random = new Random(5);
        Span<Vector2> corners = stackalloc Vector2[16];
        // The fixed seed gives the same 3000 ways in each run.
        for (int i = 0; i < 3000; i++)
        {
            Vector2 at = fields.MiddleOf(fields.Nearest(Somewhere())), goal = Somewhere();
            int count = fields.Find(at, goal, corners);
            // From or to the block there may be no way, so nothing is asked of those pairs.
            if (IsInside(goal) || IsInside(at)) continue;
            Assert.NotEqual(0, count);
            // A goal in the single cell below the block isn't free, so the way needn't end exactly
            // there.
            if (IsFree(goal)) Assert.Equal(goal, corners[count - 1]);
            foreach (Vector2 corner in corners[..count])
            {
                // Samples along the leg catch one that cuts through a cell, which checking the
                // corners alone would miss.
                for (float t = 0; t <= 1; t += 0.05f) Assert.True(IsFree(Vector2.Lerp(at, corner, t)), $"{at} to {corner}");
                at = corner;
            }
        }

        Vector2 Somewhere() => new(random.NextSingle() * 5.99f, random.NextSingle() * 2.99f);
    }

    [Fact]
    public void What_cannot_be_reached_has_no_way_and_what_lies_outside_one_to_the_edge()
    {
        var corners = new Vector2[16];
        // The goal lies in the hollow, so it is free and yet out of reach.
        Assert.Equal(0, fields.Find(new(0.2f, 0.2f), new(2.7f, 1.2f), corners));
        Assert.Equal(0, fields.Find(new(0.2f, 0.2f), new(float.NaN, 1), corners));
        Assert.Equal(1, fields.Find(new(0.2f, 0.2f), new(-80, 1.1f), corners));
        // From y 1.1 the edge cell is row 2, whose middle is (0.25, 1.25).
        Assert.Equal(new Vector2(0.25f, 1.25f), corners[0]);
    }

    /// <summary>
    /// Twice the place is its cell: (3.7, 2.2) is column 7, row 4, a "#". Places outside count as
    /// the nearest edge cell.
    /// </summary>
    private static bool IsFree(Vector2 place) => Plan[Math.Clamp((int)(place.Y * 2), 0, 5)][Math.Clamp((int)(place.X * 2), 0, 11)] == '.';

    private static bool IsInside(Vector2 place) => place is { X: > 2 and < 4, Y: > 0.5f and < 2 };
}
