/*
 * Asks the subclass for a colour at each knot of a grid, then spans quads between the knots and
 * lets the vertex colours blend across them. Neighbouring quads read the same knots, so no seams
 * show. The base class marks it changed on each update, so ColorAt can follow Age and Presence.
 */
namespace Velmo;

/// <summary>Something soft over the whole picture, told in a few hundred places: what lies between them is mixed.</summary>
public abstract class ScenarioVeil : ScenarioAir
{
    private const int Columns = 28, Rows = 16;

    /// <summary>
    /// One more knot than quads each way: 29 × 17 = 493. Each draw overwrites them all.
    /// </summary>
    private readonly Color[] knots = new Color[(Columns + 1) * (Rows + 1)];

    protected override void Draw(DrawList list)
    {
        Rect area = RectTransform.Rect;
        Matrix4x4 toWorld = Transform.LocalToWorld;
        var step = new Vector2(area.Width / Columns, area.Height / Rows);
        // Knots run row by row from area.Min. Both axes are divided by the height, so y spans -0.5
        // to 0.5 and circles stay round.
        for (int i = 0; i < knots.Length; i++)
            knots[i] = DrawnColor * ColorAt((area.Min + step * new Vector2(i % (Columns + 1), i / (Columns + 1)) - area.Center) / area.Height);

        Span<Vertex> corners = list.AddQuads(Texture.White, Columns * Rows, Material);
        for (int i = 0; i < Columns * Rows; i++)
        {
            // A row has 28 quads but 29 knots: quad 28 is column 0 of row 1 and starts at knot 29.
            int column = i % Columns, row = i / Columns, knot = row * (Columns + 1) + column;
            Vector2 at = area.Min + step * new Vector2(column, row);
            Span<Vertex> quad = corners.Slice(4 * i, 4);
            quad[0] = new Vertex(At(at, toWorld), knots[knot], default);
            quad[1] = new Vertex(At(at + step with { X = 0 }, toWorld), knots[knot + Columns + 1], new Vector2(0, 1));
            quad[2] = new Vertex(At(at + step, toWorld), knots[knot + Columns + 2], Vector2.One);
            quad[3] = new Vertex(At(at + step with { Y = 0 }, toWorld), knots[knot + 1], new Vector2(1, 0));
        }
    }

    /// <param name="place">From the middle, in heights of the picture.</param>
    protected abstract Color ColorAt(Vector2 place);
}
