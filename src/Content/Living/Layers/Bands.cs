using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>Both edges of a strip, from its beginning at 0 to its end at 1.</summary>
internal readonly record struct Band(Func<float, Vector2> Top, Func<float, Vector2> Bottom)
{
    public static Band Of(Ribbon ribbon) => new(t => ribbon.At(t, -1), t => ribbon.At(t, 1));

    /// <summary>All that lies so far above and below a line.</summary>
    public static Band Along(Vector2[] line, float above, float below)
    {
        var ribbon = new Ribbon(line, 0, 0);
        return new Band(t => ribbon.At(t) + new Vector2(0, above), t => ribbon.At(t) + new Vector2(0, below));
    }
}

/// <summary>
/// Strips of triangles. What must bend far, such as a lid, frays as a picture on a grid; so it is a band between curves, given for every state that
/// it can be in.
/// </summary>
/// <param name="place">From the frame of the curves to that of the layer.</param>
internal sealed class Bands(Func<Vector2, Vector2> place)
{
    private readonly List<Vector2> places = [], texture = [];
    private readonly List<ushort> triangles = [];
    private readonly List<Vector2>[] ways = [[], [], [], [], [], [], []];

    public Vector2[] Places => [.. places];

    /// <summary>On the sheet, in pixels.</summary>
    public Vector2[] Texture => [.. texture];

    public ushort[] Triangles => [.. triangles];

    /// <summary>The way of each vertex into a state; 1 is the second that was given.</summary>
    public Vector2[] WaysTo(int state) => [.. ways[state - 1]];

    /// <param name="from">Upper left corner of the paint on the sheet.</param>
    public void Add(int columns, ReadOnlySpan<Band> states, Vector2 from, Vector2 to) =>
        Add(columns, states, (t, isTop) => new Vector2(float.Lerp(from.X, to.X, t), isTop ? from.Y : to.Y));

    public void Add(int columns, ReadOnlySpan<Band> states, Func<float, bool, Vector2> paint)
    {
        int first = places.Count;
        for (int i = 0; i <= columns; i++)
        {
            float t = (float)i / columns;
            foreach (bool isTop in (ReadOnlySpan<bool>)[true, false])
            {
                places.Add(At(states[0]));
                texture.Add(paint(t, isTop));
                for (int state = 1; state < states.Length; state++) ways[state - 1].Add(At(states[state]) - places[^1]);

                Vector2 At(Band band) => place(isTop ? band.Top(t) : band.Bottom(t));
            }

            if (i == columns) break;
            int a = first + i * 2;
            triangles.AddRange([(ushort)a, (ushort)(a + 1), (ushort)(a + 2), (ushort)(a + 1), (ushort)(a + 3), (ushort)(a + 2)]);
        }
    }
}
