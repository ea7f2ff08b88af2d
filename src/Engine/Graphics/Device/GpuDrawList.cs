/*
 * Keeps the vertices, indices and style table of one draw list in buffers on the card. Update
 * compares versions: a new one runs the Batcher and sends everything, while a known one sends only
 * the ranges that the list noted as changed. Draw then takes batches from that Batcher, so Update
 * has to come first. The vertex array remembers the layout and the index buffer, which is why it
 * is bound before either is touched.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>A draw list on the graphics card, put in order and joined to draw calls. It stays as it is until the list changes.</summary>
internal sealed unsafe class GpuDrawList : GpuHandle
{
    private const int Vertices = 0, Indices = 1, Styles = 2;

    private readonly GL gl;
    private readonly uint[] buffers;
    private readonly uint styleTexture;
    /// <summary>
    /// The list version that was last built; −1 makes the first Update build everything.
    /// </summary>
    private int version = -1;

    public GpuDrawList(GraphicsDevice device, GL gl) : this(device, gl, CreateBuffers(gl), gl.GenTexture())
    {
    }

    /// <summary>
    /// The buffer and texture names are made before the base constructor runs, so that the delete
    /// action can hold them without needing this object.
    /// </summary>
    private GpuDrawList(GraphicsDevice device, GL gl, uint[] buffers, uint styleTexture) : base(device, gl.GenVertexArray(), (gl, name) =>
    {
        gl.DeleteVertexArray(name);
        gl.DeleteBuffers(buffers);
        gl.DeleteTexture(styleTexture);
    })
    {
        (this.gl, this.buffers, this.styleTexture) = (gl, buffers, styleTexture);
        gl.BindVertexArray(Name);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffers[Vertices]);
        uint size = (uint)sizeof(Vertex);
        for (uint i = 0; i < 4; i++) gl.EnableVertexAttribArray(i);
        // The offsets follow the fields of Vertex: 3 floats end at byte 12, 4 more at 28, 2 more
        // at 36. A change to Vertex must be repeated here.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)28);
        // Passed as a whole number, because its bits hold style, slot and clip area and would not
        // survive as a float.
        gl.VertexAttribIPointer(3, 1, VertexAttribIType.UnsignedInt, size, (void*)36);
    }

    public Batcher Batcher { get; } = new();

    /// <summary>Each buffer gets fresh memory, so that nothing waits for the frame before. Returns how many vertices went.</summary>
    public int Update(DrawList list)
    {
        if (version == list.Version) return UpdateParts(list);
        version = list.Version;
        // Everything is sent below, so the noted changes are covered.
        list.ChangedVertices.Clear();
        list.ChangedStyles.Clear();
        list.HasMovedClips = false;
        // Must come before the vertices are sent, as it writes slots and clip areas into them.
        Batcher.Build(list, Device.DrawsInSoftware);
        gl.BindVertexArray(Name);
        Send(BufferTargetARB.ArrayBuffer, Vertices, list.Vertices);
        Send(BufferTargetARB.ElementArrayBuffer, Indices, Batcher.Indices);
        if (!list.NeedsTable) return list.Vertices.Length;

        gl.BindBuffer(BufferTargetARB.TextureBuffer, buffers[Styles]);
        // One table holds styles, then clip areas, then bones. With 6 style entries of 16 bytes,
        // the clip areas begin at byte 96.
        int styles = list.Styles.Length * sizeof(Vector4), clips = list.Clips.Length * sizeof(Vector4);
        int bones = list.Bones.Length * sizeof(Vector4);
        gl.BufferData(BufferTargetARB.TextureBuffer, (nuint)(styles + clips + bones), null, BufferUsageARB.StreamDraw);
        gl.BufferSubData(BufferTargetARB.TextureBuffer, 0, list.Styles);
        gl.BufferSubData(BufferTargetARB.TextureBuffer, styles, list.Clips);
        if (bones > 0) gl.BufferSubData(BufferTargetARB.TextureBuffer, styles + clips, list.Bones);
        // TexBuffer works on the texture that is bound at the active unit, so the table is bound
        // first.
        BindTable();
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffers[Styles]);
        return list.Vertices.Length;
    }

    /// <param name="quads">The corners of quads, for batches that have no corners of their own.</param>
    public void Draw(in Batch batch, uint quads)
    {
        gl.BindVertexArray(Name);
        if (batch.Looks != Looks.Picture) BindTable();

        if (batch.IndexCount > 0)
        {
            gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, buffers[Indices]);
            // With an index buffer bound, this pointer is an offset in bytes: index 6 lies at 24.
            void* first = (void*)(batch.FirstIndex * sizeof(int));
            gl.DrawElements(PrimitiveType.Triangles, (uint)batch.IndexCount, DrawElementsType.UnsignedInt, first);
            return;
        }

        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, quads);
        uint corners = (uint)(batch.VertexCount / 4 * 6);
        // The shared corners count from vertex 0, and the base vertex shifts them. Eight vertices
        // from 20 on take 12 corners and reach 20 to 27.
        gl.DrawElementsBaseVertex(PrimitiveType.Triangles, corners, DrawElementsType.UnsignedInt, null, batch.FirstVertex);
    }

    /// <summary>Lets programs read the styles, clip areas and bones of this list.</summary>
    public void BindTable()
    {
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.StylesUnit);
        gl.BindTexture(TextureTarget.TextureBuffer, styleTexture);
    }

    /// <summary>
    /// Overwrites parts in place and leaves the batches alone, so the list must have kept its sizes
    /// and order since the last build. Ranges exclude their end: 4..8 and 20..24 count as 8
    /// vertices sent.
    /// </summary>
    private int UpdateParts(DrawList list)
    {
        int sent = 0;
        if (!list.ChangedVertices.Items.IsEmpty) gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffers[Vertices]);
        foreach ((int first, int end) in list.ChangedVertices.Items)
        {
            gl.BufferSubData(BufferTargetARB.ArrayBuffer, first * sizeof(Vertex), list.Vertices[first..end]);
            sent += end - first;
        }

        if (!list.ChangedStyles.Items.IsEmpty || list.HasMovedClips) gl.BindBuffer(BufferTargetARB.TextureBuffer, buffers[Styles]);
        foreach ((int first, int end) in list.ChangedStyles.Items)
            gl.BufferSubData(BufferTargetARB.TextureBuffer, first * sizeof(Vector4), list.Styles[first..end]);
        // Clip areas go as a whole, behind the styles, where the full update put them.
        if (list.HasMovedClips) gl.BufferSubData(BufferTargetARB.TextureBuffer, list.Styles.Length * sizeof(Vector4), list.Clips);
        list.ChangedVertices.Clear();
        list.ChangedStyles.Clear();
        list.HasMovedClips = false;
        return sent;
    }

    private static uint[] CreateBuffers(GL gl)
    {
        uint[] buffers = new uint[3];
        gl.GenBuffers(buffers);
        return buffers;
    }

    private void Send<T>(BufferTargetARB target, int buffer, ReadOnlySpan<T> data) where T : unmanaged
    {
        gl.BindBuffer(target, buffers[buffer]);
        // Without data the old contents stay, but then no batch refers to them.
        if (!data.IsEmpty) gl.BufferData(target, (nuint)MemoryMarshal.AsBytes(data).Length, data, BufferUsageARB.StreamDraw);
    }
}
