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

    private const int SlotShift = Style.Bits, ClipShift = Style.Bits + 4;

    private readonly List<Batch> batches = [];
    private readonly List<Texture> textures = [];
    private readonly OrderSorter sorter = new();
    private int[] indices = new int[1024];
    private int indexCount;

    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>The textures of all batches, one batch after the other.</summary>
    public ReadOnlySpan<Texture> Textures => CollectionsMarshal.AsSpan(textures);

    public ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    public void Build(DrawList list)
    {
        batches.Clear();
        textures.Clear();
        indexCount = 0;

        Span<DrawCommand> commands = list.Commands;
        ReadOnlySpan<int> order = sorter.Sort(commands);
        int last = -1;
        foreach (int i in order)
        {
            ref DrawCommand command = ref commands[i];
            BatchEnd? end = last < 0 ? BatchEnd.Camera : WhyNotTogether(commands[last], command);
            int slot = end is null ? SlotOf(command.Texture) : -1;
            if (slot < 0)
            {
                if (last >= 0) CollectionsMarshal.AsSpan(batches)[^1].End = end ?? BatchEnd.Texture;
                batches.Add(new Batch { Command = i, FirstVertex = command.FirstVertex, FirstTexture = textures.Count });
                slot = SlotOf(command.Texture);
            }

            ref Batch batch = ref CollectionsMarshal.AsSpan(batches)[^1];
            batch.IsStyled |= Mark(list, command, slot);
            Append(ref batch, command, list.Indices);
            last = i;
        }
    }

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
        if (texture is null) return 0;
        ref Batch batch = ref CollectionsMarshal.AsSpan(batches)[^1];
        for (int slot = 0; slot < batch.TextureCount; slot++)
            if (ReferenceEquals(textures[batch.FirstTexture + slot], texture)) return slot;
        if (batch.TextureCount == MostTextures) return -1;
        textures.Add(texture);
        return batch.TextureCount++;
    }

    /// <summary>Tells the vertices their texture's slot and their clip area. Returns whether any of them needs more than its picture.</summary>
    private static bool Mark(DrawList list, in DrawCommand command, int slot)
    {
        bool canHaveStyles = list.Styles.Length > DrawList.StyleRows;
        if (slot == 0 && command.Clip == 0 && !canHaveStyles) return false;
        uint marks = ((uint)slot << SlotShift) | ((uint)command.Clip << ClipShift);
        uint all = marks >> ClipShift;
        foreach (ref Vertex vertex in list.VerticesOf(command))
        {
            uint style = vertex.Style.Value & ((1u << Style.Bits) - 1);
            vertex.Style = new Style(style | marks);
            all |= style;
        }

        return all != 0;
    }

    private void Append(ref Batch batch, in DrawCommand command, ReadOnlySpan<int> corners)
    {
        bool isNextRun = command.IndexCount == 0 && command.FirstVertex == batch.FirstVertex + batch.VertexCount;
        if (batch.IndexCount == 0 && isNextRun)
        {
            batch.VertexCount += command.VertexCount;
            return;
        }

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
        for (int i = 0; i < corners.Length; i++) room[i] = firstVertex + corners[i];
    }

    private Span<int> Room(ref Batch batch, int count)
    {
        int first = indexCount;
        indexCount += count;
        batch.IndexCount += count;
        if (indexCount > indices.Length) Array.Resize(ref indices, Math.Max(indexCount, indices.Length * 2));
        return indices.AsSpan(first, count);
    }

    public static void WriteQuad(Span<int> corners, int firstVertex)
    {
        corners[0] = corners[3] = firstVertex;
        corners[1] = firstVertex + 1;
        corners[2] = corners[4] = firstVertex + 2;
        corners[5] = firstVertex + 3;
    }
}
