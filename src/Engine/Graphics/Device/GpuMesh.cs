/*
 * Holds a mesh in one buffer per part, together with a vertex array that knows where each part is
 * read. Upload sends the parts whose bits are set in the mesh's Changed, lets Connect tie each
 * vertex part to its place in the shaders, and then clears the bits.
 */
using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>A mesh on the graphics card: a buffer for each part, so that a part that stays is not sent again.</summary>
internal sealed unsafe class GpuMesh : GpuHandle
{
    /// <summary>
    /// Counts on the weights being the part with the highest number.
    /// </summary>
    private const int Parts = Mesh.WeightsPart + 1;

    /// <summary>
    /// Bone numbers go to place 9 and their shares to 10, just after the normals at 8.
    /// </summary>
    private const uint WeightsPlace = 9;

    private readonly GL gl;
    private readonly uint[] buffers;

    public GpuMesh(GraphicsDevice device, GL gl) : this(device, gl, CreateBuffers(gl))
    {
    }

    private GpuMesh(GraphicsDevice device, GL gl, uint[] buffers) : base(device, gl.GenVertexArray(), (gl, name) =>
    {
        gl.DeleteVertexArray(name);
        gl.DeleteBuffers(buffers);
    }) => (this.gl, this.buffers) = (gl, buffers);

    public void Upload(Mesh mesh)
    {
        gl.BindVertexArray(Name);
        for (int part = 0; part < Parts; part++)
        {
            // One bit for each part: a value of 5 sends parts 0 and 2.
            if ((mesh.Changed & (1 << part)) == 0) continue;
            ReadOnlySpan<byte> bytes = mesh.Part(part);
            BufferTargetARB target = part == Mesh.TrianglesPart ? BufferTargetARB.ElementArrayBuffer : BufferTargetARB.ArrayBuffer;
            gl.BindBuffer(target, buffers[part]);
            gl.BufferData(target, (nuint)bytes.Length, bytes, BufferUsageARB.StreamDraw);
            // Connect refers to the buffer bound just above, so it cannot come earlier. A part
            // that became empty has its place turned off. Triangles are no vertex data and need no
            // place.
            if (part != Mesh.TrianglesPart) Connect(part, !bytes.IsEmpty);
        }

        mesh.Changed = 0;
    }

    private static uint[] CreateBuffers(GL gl)
    {
        uint[] buffers = new uint[Parts];
        gl.GenBuffers(buffers);
        return buffers;
    }

    /// <summary>A part that the mesh does not have reads as white, or as 0.</summary>
    private void Connect(int part, bool isThere)
    {
        if (part == Mesh.WeightsPart)
        {
            uint size = (uint)sizeof(BoneWeights);
            // The bone numbers stay whole numbers, as they serve to look up bones.
            gl.VertexAttribIPointer(WeightsPlace, 4, VertexAttribIType.UnsignedShort, size, null);
            gl.VertexAttribPointer(WeightsPlace + 1, 4, VertexAttribPointerType.Float, false, size, (void*)BoneWeights.SharesAt);
            for (uint i = WeightsPlace; i <= WeightsPlace + 1; i++)
                if (isThere) gl.EnableVertexAttribArray(i);
                else gl.DisableVertexAttribArray(i);
            return;
        }

        (uint place, int floats) = part switch
        {
            Mesh.PositionsPart => (0u, 3),
            Mesh.ColorsPart => (1u, 4),
            Mesh.TexelsPart => (2u, 2),
            Mesh.NormalsPart => (8u, 3),
            _ => ((uint)part, 2), // Further texture channels.
        };
        gl.VertexAttribPointer(place, floats, VertexAttribPointerType.Float, false, 0, null);
        if (isThere) gl.EnableVertexAttribArray(place);
        else gl.DisableVertexAttribArray(place);
    }
}
