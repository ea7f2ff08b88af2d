/*
 * Models the two stalls around the origin, for SquareRecipes to put in place. Parts that the stall
 * light reaches go to its carpenter with a second number for how far it reaches them, and the
 * others go to Plain. Both stalls use NoteHead for their ornaments, and the fronts of both look to
 * +z.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Stages;
using static Velmo.Content.Square.SquareColours;

namespace Velmo.Content.Square;

/// <summary>The stand with hats, lights and coats, and the board with the names of those who cheered most. Both face z.</summary>
internal static class Stalls
{
    /// <summary>
    /// One for each of the four heads in BuildStand, which takes them by index.
    /// </summary>
    private static readonly Tint[] Hats = [Blue, Tint.Of("#ff7d5c"), Violet, Mint];

    public static void BuildStand(SquareSet set)
    {
        Carpenter plain = set.Plain, lit = set.By(SquareLight.Stalls);
        plain.With(Wood).Box(new(0, 0.45f, 0.55f), new(3, 0.9f, 0.5f));
        lit.With(Cream, 0.3f).Box(new(0, 0.94f, 0.6f), new(3.2f, 0.09f, 0.7f));
        // The front of the counter lies at z = 0.8, and the note heads sit at 0.81, just before
        // it.
        for (int i = 0; i < 5; i++) plain.With(Five[i]).Cut(new(-1.2f + i * 0.6f, 0.48f, 0.81f), 0.02f, NoteHead(0.17f, 16));
        lit.With(Tint.Of("#7a4f7a"), 0.4f).Box(new(0, 1.1f, -0.75f), new(3, 2.2f, 0.08f));
        // The rear posts are half a unit taller, which gives the awning its slope to the front.
        foreach (float x in (ReadOnlySpan<float>)[-1.5f, 1.5f])
            foreach (float z in (ReadOnlySpan<float>)[-0.75f, 0.75f]) plain.With(Cream).Bar(new(x, 0, z), new(x, z > 0 ? 2.25f : 2.75f, z), 0.05f, 6);
        for (int i = 0; i < 10; i++)
        {
            // Ten stripes of 0.35 run from -1.75 to 1.75, a little past the posts on both sides.
            float x = -1.75f + i * 0.35f;
            lit.With(i % 2 == 0 ? Rose : Cream, 0.18f);
            lit.Sheet(new(x, 2.8f, -0.8f), new(x, 2.2f, 1.1f), new(x + 0.35f, 2.2f, 1.1f), new(x + 0.35f, 2.8f, -0.8f), Vector3.Normalize(new(0, 1, 0.3f)));
            // The flap at the front narrows by 0.04 on each side towards its lower edge, so
            // notches open between the stripes.
            lit.Sheet(new(x, 2.2f, 1.1f), new(x + 0.04f, 1.98f, 1.12f), new(x + 0.31f, 1.98f, 1.12f), new(x + 0.35f, 2.2f, 1.1f), Vector3.UnitZ);
        }

        for (int i = 0; i < 4; i++)
        {
            lit.With(Tint.Of("#ffe2a0"), 1).Ball(new(-1.2f + i * 0.8f, 1.92f, 0.7f), 0.08f);
            // Hats on heads without faces.
            Vector3 at = new(-1.1f + i * 0.62f, 1.55f, -0.45f);
            lit.With(Cream, 0.5f).Ball(at, 0.2f, 10, 0.8f);
            // The brim is wider than the head, 0.215 against 0.2, so the head does not poke
            // through it.
            lit.With(Hats[i], 0.5f).Turned(at, 12, (0.215f, 0.04f), (0.2f, 0.13f), (0.12f, 0.2f), (0.001f, 0.23f));
            plain.With(Wood).Bar(at - new Vector3(0, 0.16f, 0), at - new Vector3(0, 0.55f, 0), 0.03f, 5);
        }

        // The feet stand 0.07 apart and the tops 0.1, so the sticks spread like a fan out of the
        // cup built next, whose radius of 0.2 has room for all five feet.
        for (int i = 0; i < 5; i++) plain.With(Five[i], 0.95f).Bar(new(0.95f + i * 0.07f, 1.05f, 0.6f), new(0.9f + i * 0.1f, 1.46f, 0.6f), 0.026f, 6);
        plain.With(Blue.Light).Turned(new(1.08f, 0.98f, 0.6f), 10, (0.2f, 0), (0.21f, 0.2f));
    }

    /// <summary>Five places on five strings, the first one highest.</summary>
    public static void BuildBoard(SquareSet set)
    {
        Carpenter plain = set.Plain, lit = set.By(SquareLight.Stalls);
        plain.With(Wood);
        foreach (float x in (ReadOnlySpan<float>)[-1.55f, 1.55f]) plain.Bar(new(x, 0, 0), new(x, 2.75f, 0), 0.08f, 6);
        lit.With(Tint.Of("#3f4a9e"), 0.4f).Box(new(0, 1.62f, 0), new(3.1f, 1.9f, 0.08f));
        for (int i = 0; i < 5; i++) lit.With(Cream, 0.4f).Box(new(0, 1.0f + i * 0.3f, 0.05f), new(2.9f, 0.022f, 0.02f));
        ReadOnlySpan<Tint> colours = [Violet, Mint, Sun, Rose, Blue];
        // From left to right, not by rank. Index 2 is the first place: it is highest, stands at x
        // = 0 and is drawn larger, 0.27 against 0.2.
        ReadOnlySpan<float> heights = [1.15f, 1.75f, 2.2f, 1.9f, 1.3f];
        for (int i = 0; i < 5; i++)
        {
            Vector3 at = new(-1.16f + i * 0.58f, heights[i], 0.08f);
            float size = i == 2 ? 0.27f : 0.2f;
            lit.With(colours[i], 0.6f).Cut(at, 0.05f, NoteHead(size, 18));
            lit.With(Cream, 0.4f).Ball(at + new Vector3(0, 0, 0.03f), size * 0.4f, 8, 0.9f);
        }

        Vector3 top = new(0, 3.2f, 0.5f), deep = new(0, 0, -1);
        // Two slopes meet at top, and each reaches back from z = 0.5 to -0.5.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 low = new(side * 1.95f, 2.62f, 0.5f);
            plain.With(Rose).Sheet(low, top, top + deep, low + deep, Vector3.Normalize(new(side * 0.3f, 1, 0)));
        }

        plain.With(Cream).Flat(new(-1.8f, 2.62f, 0.46f), new(0, 3.15f, 0.46f), new(1.8f, 2.62f, 0.46f), Vector3.UnitZ);
        // Ten corners whose radius changes between 0.2 and 0.09 make a star with five points.
        // Corner 0 is a long one at the top.
        lit.With(Sun, 0.7f).Cut(new(0, 2.84f, 0.5f), 0.04f, [.. Enumerable.Range(0, 10).Select(static i =>
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 10);
            return new Vector2(sin, cos) * (i % 2 == 0 ? 0.2f : 0.09f);
        })]);
    }

    /// <summary>
    /// Widens a round outline by a fifth and shears it, so that its right side rises as the head of
    /// a written note does.
    /// </summary>
    private static Vector2[] NoteHead(float size, int corners) => [.. Stages.Rig.Round(size, corners).Select(static at => new Vector2(at.X * 1.2f, at.Y + at.X * 0.4f))];
}
