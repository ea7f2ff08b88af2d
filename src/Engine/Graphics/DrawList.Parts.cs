namespace Velmo.Engine;

public sealed partial class DrawList
{
    private DrawnPart part;
    private bool isRedrawing, fits;
    private int nextVertex, nextStyle, partCommand;
    private (int First, int End, uint Marks) unmarked;
    private Looks[] drawnLooks = [];

    /// <summary>The draw call was made for vertices that look like this: what takes their place must look the same.</summary>
    internal void Remember(in DrawCommand command, Looks looks)
    {
        if (drawnLooks.Length < vertexCount) Array.Resize(ref drawnLooks, vertices.Length);
        drawnLooks.AsSpan(command.FirstVertex, command.VertexCount).Fill(looks);
    }

    internal ChangedRanges ChangedVertices { get; } = new();

    internal ChangedRanges ChangedStyles { get; } = new();

    /// <summary>What is added until <see cref="EndPart"/> can be drawn again on its own.</summary>
    internal void BeginPart()
    {
        part = new DrawnPart(vertexCount, 0, styleRowCount, 0, Math.Max(commandCount - 1, 0), clip, clipAreas.Count);
        ownStylesFrom = styleRowCount;
    }

    internal DrawnPart EndPart()
    {
        ownStylesFrom = styleRowCount;
        return part with { EndVertex = vertexCount, EndStyle = styleRowCount, ClipCount = clipAreas.Count - part.ClipCount };
    }

    /// <summary>Shows the part elsewhere, without drawing it again. Returns whether that was possible.</summary>
    internal bool TryMove(in DrawnPart drawn, Vector3 by)
    {
        if (drawn.ClipCount > 0) return false; // Clip areas of its own would stay where they are.
        foreach (ref Vertex vertex in vertices.AsSpan(drawn.FirstVertex, drawn.EndVertex - drawn.FirstVertex)) vertex.Position += by;
        ChangedVertices.Add(drawn.FirstVertex, drawn.EndVertex);
        return true;
    }

    /// <summary>What is added until <see cref="EndRedraw"/> takes the place of what the part showed before.</summary>
    internal void BeginRedraw(in DrawnPart drawn)
    {
        part = drawn;
        (isRedrawing, fits) = (true, true);
        (nextVertex, nextStyle, partCommand) = (drawn.FirstVertex, drawn.FirstStyle, drawn.FirstCommand);
        ownStylesFrom = drawn.FirstStyle;
        lastStyle = 0;
    }

    /// <summary>Whether the new picture fitted. If not, the list is spoilt and must be filled anew.</summary>
    internal bool EndRedraw()
    {
        isRedrawing = false;
        MarkLast();
        if (!fits) return false;
        Hide(nextVertex, part.EndVertex);
        ChangedVertices.Add(part.FirstVertex, part.EndVertex);
        ChangedStyles.Add(part.FirstStyle, nextStyle);
        return true;
    }

    /// <summary>The place of the next quads in the part that is drawn again. They must be painted like those that were there.</summary>
    private bool TryReuse(int count, Texture? texture, Material? material, ShaderValues? values, out Span<Vertex> place)
    {
        place = default;
        MarkLast();
        for (; fits && partCommand < commandCount && commands[partCommand].FirstVertex < part.EndVertex; partCommand++)
        {
            ref readonly DrawCommand command = ref commands[partCommand];
            int end = Math.Min(command.FirstVertex + command.VertexCount, part.EndVertex);
            if (end <= nextVertex) continue;
            if (nextVertex + count <= end && command.IndexCount == 0 && command.Clip == part.Clip
                && ReferenceEquals(command.Texture, texture) && ReferenceEquals(command.Material, material)
                && ReferenceEquals(command.Values, values))
            {
                place = vertices.AsSpan(nextVertex, count);
                unmarked = (nextVertex, nextVertex + count, MarksOf(vertices[nextVertex]));
                nextVertex += count;
                return true;
            }

            Hide(nextVertex, end);
            nextVertex = end;
        }

        return fits = false;
    }

    private static uint MarksOf(in Vertex vertex) => vertex.Style.Value & ~((1u << Style.Bits) - 1);

    /// <summary>Quads without size are not seen. They keep their marks for the next redraw.</summary>
    private void Hide(int first, int end)
    {
        foreach (ref Vertex vertex in vertices.AsSpan(first, end - first)) vertex = new Vertex { Style = new Style(MarksOf(vertex)) };
    }

    /// <summary>Texture slot and clip area stay those of the command; whoever fills the vertices does not know them.</summary>
    private void MarkLast()
    {
        (int first, int end, uint marks) = unmarked;
        for (int quad = first; quad < end && end <= drawnLooks.Length; quad += 4) fits &= LooksOf(vertices[quad].Style) == drawnLooks[quad];
        if (marks != 0)
            foreach (ref Vertex vertex in vertices.AsSpan(first, end - first)) vertex.Style = new Style(vertex.Style.Value | marks);
        unmarked = default;
    }
}
