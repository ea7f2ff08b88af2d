/*
 * Turns a draw list into batches. Build walks the commands in sorted order, TakeAlike cuts each
 * one into pieces, and Add joins a piece to the last batch or begins a new one. Mark writes the
 * texture slot and clip area into the list's own vertices, so these must be sent after Build.
 * Append keeps a batch as a plain run of quads while it can and goes over to indices otherwise.
 * Only the last batch grows, which keeps its textures and indices in one stretch.
 */
using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// Puts a draw list in order and joins what can share a draw call: a few textures, shapes, text and clip areas may, since each vertex
/// names its own.
/// </summary>
internal sealed class Batcher
{
    /// <summary>How many textures a draw call of the default shader can choose from.</summary>
    public const int MostTextures = 8;

    /// <summary>
    /// The slot takes the four bits above the style, and the clip area takes those above the slot.
    /// Slot 3 with clip area 2 gives 35 &lt;&lt; Style.Bits.
    /// </summary>
    private const int SlotShift = Style.Bits, ClipShift = Style.Bits + 4;

    private readonly List<Batch> batches = [];
    private readonly List<Texture> textures = new(MostTextures); // A song lets its first sparks fly at its loudest moment.
    private readonly OrderSorter sorter = new();
    private int[] indices = new int[1024];
    private int indexCount;
    private bool isSplitting;

    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>The textures of all batches, one batch after the other.</summary>
    public ReadOnlySpan<Texture> Textures => CollectionsMarshal.AsSpan(textures);

    public ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    /// <param name="splits">Whether everything that is painted in another way, and each texture, gets a draw call of its own.</param>
    public void Build(DrawList list, bool splits)
    {
        isSplitting = splits;
        batches.Clear();
        textures.Clear();
        indexCount = 0;

        Span<DrawCommand> commands = list.Commands;
        int last = -1;
        foreach (int i in sorter.Sort(commands))
        {
            DrawCommand part = commands[i];
            int end = part.FirstVertex + part.VertexCount;
            // A command without vertices still passes once, so one that brings only a mesh or a
            // list gets its batch. Twelve vertices of which the first eight look alike pass as 8,
            // then 4.
            do
            {
                part.VertexCount = end - part.FirstVertex;
                Looks looks = TakeAlike(list, ref part);
                Add(list, part, looks, i, last);
                part.FirstVertex += part.VertexCount;
                last = i;
            }
            while (part.FirstVertex < end);
        }
    }

    private void Add(DrawList list, in DrawCommand command, Looks looks, int number, int last)
    {
        // Camera here only forces the first batch to begin. It is not written down, since there is
        // no batch before it to end.
        BatchEnd? end = last < 0 ? BatchEnd.Camera : WhyNotTogether(list.Commands[last], command);
        if (isSplitting && end is null && batches[^1].Looks != looks) end = BatchEnd.Looks;
        int slot = end is null ? SlotOf(command.Texture) : -1;
        if (slot < 0)
        {
            // The reason goes to the batch that ends here. The very last one keeps the default
            // value, which is Camera.
            if (last >= 0) CollectionsMarshal.AsSpan(batches)[^1].End = end ?? BatchEnd.Texture;
            batches.Add(new Batch { Command = number, FirstVertex = command.FirstVertex, FirstTexture = textures.Count });
            slot = SlotOf(command.Texture);
        }

        // Taken only now, because adding a batch can move the list's storage and leave an earlier
        // reference behind.
        ref Batch batch = ref CollectionsMarshal.AsSpan(batches)[^1];
        batch.Looks |= looks;
        if (slot > 0 || command.Clip > 0) Mark(list, command, slot);
        Append(ref batch, command, list.Indices);
    }

    /// <summary>
    /// Null means that both may share a draw call. The first difference found is the one reported,
    /// so a mesh with another material counts as Mesh.
    /// </summary>
    private static BatchEnd? WhyNotTogether(in DrawCommand last, in DrawCommand next)
    {
        if (last.Mesh is not null || next.Mesh is not null) return BatchEnd.Mesh;
        if (last.List is not null || next.List is not null) return BatchEnd.Canvas;
        if (last.Mask != next.Mask || last.MaskDepth != next.MaskDepth || next.Mask == MaskStep.Lift) return BatchEnd.Mask;
        if (!ReferenceEquals(last.Material, next.Material)) return BatchEnd.Material;
        return ReferenceEquals(last.Values, next.Values) ? null : BatchEnd.Values;
    }

    /// <summary>The texture's slot in the last batch, or −1 when that is full.</summary>
    private int SlotOf(Texture? texture)
    {
        // Without a texture nothing is taken up, so such a command fits even into a batch whose
        // slots are full.
        if (texture is null) return 0;
        ref Batch batch = ref CollectionsMarshal.AsSpan(batches)[^1];
        for (int slot = 0; slot < batch.TextureCount; slot++)
            if (ReferenceEquals(textures[batch.FirstTexture + slot], texture)) return slot;
        if (batch.TextureCount == (isSplitting ? 1 : MostTextures)) return -1;
        textures.Add(texture);
        return batch.TextureCount++;
    }

    /// <summary>Cuts a command to what can be drawn at once, and tells how it is painted.</summary>
    private Looks TakeAlike(DrawList list, ref DrawCommand command)
    {
        Looks clipped = command.Clip > 0 ? Looks.Clipped : 0;
        if (list.Styles.Length == DrawList.StyleRows) return isSplitting || clipped == 0 ? clipped : Looks.Any;
        ReadOnlySpan<Vertex> vertices = list.VerticesOf(command);
        if (!isSplitting)
        {
            if (clipped > 0) return Looks.Any;
            foreach (ref readonly Vertex vertex in vertices)
                if (vertex.Style.Value != 0) return Looks.Any;
            return Looks.Picture;
        }

        if (vertices.IsEmpty) return clipped;
        Looks looks = list.LooksOf(vertices[0].Style);
        int count = vertices.Length;
        // A command with indices stays whole, as its corners may point at any of its vertices.
        // Quads are compared by their first vertex alone, which relies on whole quads: looks A, A,
        // B give a count of 8.
        if (command.IndexCount == 0)
            for (count = 4; count < vertices.Length && list.LooksOf(vertices[count].Style) == looks;) count += 4;
        command.VertexCount = count;
        list.Remember(command, looks);
        return looks | clipped;
    }

    /// <summary>Tells the vertices their texture's slot and their clip area.</summary>
    private static void Mark(DrawList list, in DrawCommand command, int slot)
    {
        uint marks = ((uint)slot << SlotShift) | ((uint)command.Clip << ClipShift);
        // Everything above the style's bits is replaced, not added to, so marks from an earlier
        // build do not pile up.
        foreach (ref Vertex vertex in list.VerticesOf(command))
            vertex.Style = new Style((vertex.Style.Value & ((1u << Style.Bits) - 1)) | marks);
    }

    private void Append(ref Batch batch, in DrawCommand command, ReadOnlySpan<int> corners)
    {
        // A new batch starts with no vertices at the command's own first vertex, so its first
        // quads take this way.
        bool isNextRun = command.IndexCount == 0 && command.FirstVertex == batch.FirstVertex + batch.VertexCount;
        if (batch.IndexCount == 0 && isNextRun)
        {
            batch.VertexCount += command.VertexCount;
            return;
        }

        // The run so far is written out as indices first, since a batch is drawn either as a run
        // or by index. FirstIndex has to be set before Room moves indexCount on.
        if (batch.IndexCount == 0)
        {
            batch.FirstIndex = indexCount;
            AddQuads(ref batch, batch.FirstVertex, batch.VertexCount);
        }

        if (command.IndexCount == 0) AddQuads(ref batch, command.FirstVertex, command.VertexCount);
        else AddCorners(ref batch, command.FirstVertex, corners.Slice(command.FirstIndex, command.IndexCount));
    }

    private void AddQuads(ref Batch batch, int firstVertex, int vertexCount)
    {
        Span<int> room = Room(ref batch, vertexCount / 4 * 6);
        for (int quad = 0; quad < vertexCount / 4; quad++) WriteQuad(room.Slice(quad * 6, 6), firstVertex + quad * 4);
    }

    private void AddCorners(ref Batch batch, int firstVertex, ReadOnlySpan<int> corners)
    {
        Span<int> room = Room(ref batch, corners.Length);
        // Corners count from the command's first vertex, but the batch needs places in the whole
        // list: corner 2 of a command at 100 becomes 102.
        for (int i = 0; i < corners.Length; i++) room[i] = firstVertex + corners[i];
    }

    /// <summary>
    /// The span holds only until the next call, which may put a larger array in place of this one.
    /// </summary>
    private Span<int> Room(ref Batch batch, int count)
    {
        int first = indexCount;
        indexCount += count;
        batch.IndexCount += count;
        if (indexCount > indices.Length) Array.Resize(ref indices, Math.Max(indexCount, indices.Length * 2));
        return indices.AsSpan(first, count);
    }

    /// <summary>
    /// Two triangles that share a diagonal: from 10 come 10, 11, 12 and 10, 12, 13.
    /// </summary>
    public static void WriteQuad(Span<int> corners, int firstVertex)
    {
        corners[0] = corners[3] = firstVertex;
        corners[1] = firstVertex + 1;
        corners[2] = corners[4] = firstVertex + 2;
        corners[5] = firstVertex + 3;
    }
}
