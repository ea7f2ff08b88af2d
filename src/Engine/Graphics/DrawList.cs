using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// What one camera draws in a frame. Renderers add to it in any sequence; <see cref="Order"/> says where their things stand. It is kept
/// and filled anew each frame, so adding allocates nothing once it has grown.
/// </summary>
/// <param name="room">For so many vertices without growing.</param>
public sealed partial class DrawList(int room = 1024)
{
    private Vertex[] vertices = new Vertex[room];
    private int vertexCount;
    private int[] indices = new int[256];
    private int indexCount;
    private DrawCommand[] commands = new DrawCommand[64];
    private int commandCount;
    private readonly List<Matrix4x4> matrices = [];

    /// <summary>Where everything added from now on stands.</summary>
    public DrawOrder Order { get; set; }

    /// <summary>How large a pixel of the target is in the world: edges of shapes are as wide.</summary>
    public float UnitsPerPixel { get; set; } = 1;

    /// <summary>Changes with every <see cref="Clear"/>: as long as it stays, so do the contents.</summary>
    internal int Version { get; private set; }

    /// <summary>What the graphics device keeps for it.</summary>
    internal GpuDrawList? Gpu { get; set; }

    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    internal ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    internal Span<DrawCommand> Commands => commands.AsSpan(0, commandCount);

    internal ReadOnlySpan<Matrix4x4> Matrices => CollectionsMarshal.AsSpan(matrices);

    /// <summary>
    /// Room for quads, to be filled at once: for each the corners bottom left, top left, top right, bottom right, in the world. No
    /// material means <see cref="Shader.Default"/>, which shares draw calls between pictures, shapes and text.
    /// </summary>
    /// <param name="texture">None only for styles that show no picture.</param>
    public Span<Vertex> AddQuads(Texture? texture, int count, Material? material = null, ShaderValues? values = null)
    {
        if (isRedrawing && TryReuse(count * 4, texture, material, values, out Span<Vertex> place)) return place;
        int first = Grow(ref vertices, ref vertexCount, count * 4);
        if (commandCount > 0 && CanContinue(commands[commandCount - 1], texture, material, values))
            commands[commandCount - 1].VertexCount += count * 4;
        else
            Add(new DrawCommand { FirstVertex = first, VertexCount = count * 4, Texture = texture, Material = material, Values = values });
        return vertices.AsSpan(first, count * 4);
    }

    /// <summary>Room for the corners of triangles, which <paramref name="corners"/> counts from 0.</summary>
    public Span<Vertex> AddTriangles(
        Texture texture, int vertexCount, ReadOnlySpan<int> corners, Material? material = null, ShaderValues? values = null)
    {
        int first = Grow(ref vertices, ref this.vertexCount, vertexCount);
        int firstIndex = Grow(ref indices, ref indexCount, corners.Length);
        corners.CopyTo(indices.AsSpan(firstIndex));
        Add(new DrawCommand
        {
            FirstVertex = first, VertexCount = vertexCount, FirstIndex = firstIndex, IndexCount = corners.Length,
            Texture = texture, Material = material, Values = values,
        });
        return vertices.AsSpan(first, vertexCount);
    }

    /// <summary>A mesh always takes a draw call of its own.</summary>
    public void AddMesh(Mesh mesh, in Matrix4x4 toWorld, Material? material = null, ShaderValues? values = null)
    {
        matrices.Add(toWorld);
        Add(new DrawCommand { Mesh = mesh, Matrix = matrices.Count - 1, Material = material, Values = values });
    }

    /// <summary>
    /// All of another list, at this place. Its owner keeps it and clears it only when something in it changes: until then it is neither
    /// sorted nor uploaded again. Clip areas and masks of this list do not reach into it.
    /// </summary>
    public void AddList(DrawList kept) => Add(new DrawCommand { List = kept });

    internal Span<Vertex> VerticesOf(in DrawCommand command) => vertices.AsSpan(command.FirstVertex, command.VertexCount);

    public void Clear()
    {
        Version++;
        commands.AsSpan(0, commandCount).Clear(); // Lets go of textures and materials.
        vertexCount = indexCount = commandCount = boneRowCount = 0;
        matrices.Clear();
        ChangedVertices.Clear();
        ChangedStyles.Clear();
        ClearStyles();
        ClearClips();
        Order = default;
    }

    /// <summary>Whether more quads can go into the last command. Most can: this is what makes thousands of sprites cheap.</summary>
    private bool CanContinue(in DrawCommand last, Texture? texture, Material? material, ShaderValues? values) =>
        last.Order == Order.Key && ReferenceEquals(last.Texture, texture) && ReferenceEquals(last.Material, material)
        && ReferenceEquals(last.Values, values) && last.Clip == clip && last.MaskDepth == maskDepth && last.Mask == maskStep
        && last is { IndexCount: 0, Mesh: null, List: null };

    private void Add(DrawCommand command)
    {
        fits = false;
        command.Order = Order.Key;
        command.Clip = clip;
        command.MaskDepth = maskDepth;
        command.Mask = maskStep;
        int added = Grow(ref commands, ref commandCount, 1); // Before the array is named: it may become another one.
        commands[added] = command;
    }

    /// <summary>Makes room for so many more and returns where it begins.</summary>
    private static int Grow<T>(ref T[] items, ref int count, int more)
    {
        int first = count;
        count += more;
        if (count > items.Length) Array.Resize(ref items, Math.Max(count, items.Length * 2));
        return first;
    }
}
