using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Velmo.Engine;

public sealed unsafe partial class GraphicsDevice
{
    private static readonly ValueName ViewProjection = "_ViewProjection", World = "_World", FirstClip = "_FirstClip", CutOff = "_CutOff", MainTexture = "_MainTex";

    private readonly Batcher batcher = new();
    private readonly ShaderValues engineValues = new();
    private uint vertexArray, vertexBuffer, quadBuffer, indexBuffer, styleBuffer, styleTexture;
    private int quadRoom;

    /// <summary>Draws a list into the present target.</summary>
    /// <param name="onlyPass">For a full-screen pass: the one pass to draw. −1 draws all passes of each shader.</param>
    internal void Draw(DrawList list, in Matrix4x4 viewProjection, ShaderValues global, int onlyPass = -1)
    {
        batcher.Build(list);
        if (batcher.Batches.IsEmpty) return;
        Upload(list);
        engineValues.Set(ViewProjection, viewProjection);
        engineValues.Set(FirstClip, list.Styles.Length);
        engineValues.Set(CutOff, 0.5f);
        foreach (ref readonly Batch batch in batcher.Batches)
        {
            ref readonly DrawCommand command = ref list.Commands[batch.Command];
            Statistics.Count(batch.End);
            SetMask(command);
            Shader shader = command.Material.OrNone()?.Shader ?? Shader.Default;
            for (int pass = 0; pass < shader.Passes.Count; pass++)
                if (onlyPass < 0 || onlyPass == pass) Draw(batch, command, shader.Passes[pass], list, global);
        }

        SetMask(default);
    }

    private void Draw(in Batch batch, in DrawCommand command, ShaderPass pass, DrawList list, ShaderValues global)
    {
        int slots = batch.TextureCount switch { <= 1 => 1, 2 => 2, <= 4 => 4, _ => 8 };
        bool isMask = command.Mask is MaskStep.Mark or MaskStep.MarkAndShow;
        ShaderProgram program = ProgramFor(new ProgramVariant(pass, slots, batch.IsStyled, isMask, command.Mesh is not null));
        program.Use();
        if (command.Mesh is not null) engineValues.Set(World, list.Matrices[command.Matrix]);
        program.Apply(this, engineValues, command.Values, command.Material?.Values, global);
        SetState(pass);

        if (command.Mesh is not null)
        {
            Bind(command.Values?.Texture(MainTexture) ?? command.Material?.Values.Texture(MainTexture), 0);
            DrawMesh(command.Mesh);
            return;
        }

        for (int slot = batch.TextureCount - 1; slot >= 0; slot--) Bind(batcher.Textures[batch.FirstTexture + slot], slot);
        gl.BindVertexArray(vertexArray);
        if (batch.IndexCount > 0)
        {
            gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
            gl.DrawElements(PrimitiveType.Triangles, (uint)batch.IndexCount, DrawElementsType.UnsignedInt, (void*)(batch.FirstIndex * sizeof(int)));
            return;
        }

        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, quadBuffer);
        gl.DrawElementsBaseVertex(
            PrimitiveType.Triangles, (uint)(batch.VertexCount / 4 * 6), DrawElementsType.UnsignedInt, null, batch.FirstVertex);
    }

    private void DrawMesh(Mesh mesh)
    {
        if (mesh.Gpu?.Device != this)
        {
            mesh.Gpu = new GpuMesh(this, gl);
            mesh.Changed = -1;
        }

        mesh.Gpu.Upload(mesh);
        gl.VertexAttrib4(1, 1, 1, 1, 1f);
        gl.DrawElements(PrimitiveType.Triangles, (uint)mesh.Triangles.Length, DrawElementsType.UnsignedInt, null);
    }

    private void SetState(ShaderPass pass)
    {
        (BlendingFactor from, BlendingFactor to) = pass.Blend switch
        {
            BlendMode.Blend => (BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha),
            BlendMode.Add => (BlendingFactor.One, BlendingFactor.One),
            BlendMode.Multiply => (BlendingFactor.DstColor, BlendingFactor.OneMinusSrcAlpha),
            _ => (BlendingFactor.One, BlendingFactor.Zero),
        };
        // Light that is added, and a tint, leave the opacity of a target as it is.
        if (pass.Blend is BlendMode.Add or BlendMode.Multiply) gl.BlendFuncSeparate(from, to, BlendingFactor.Zero, BlendingFactor.One);
        else gl.BlendFunc(from, to);

        Switch(EnableCap.DepthTest, pass.TestsDepth);
        gl.DepthMask(pass.WritesDepth);
        Switch(EnableCap.CullFace, pass.HidesBack);
        gl.FrontFace(FrontFaceDirection.CW);
    }

    private void Switch(EnableCap state, bool isOn)
    {
        if (isOn) gl.Enable(state);
        else gl.Disable(state);
    }

    private void CreateVertexBuffers()
    {
        vertexArray = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        quadBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        styleBuffer = gl.GenBuffer();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        uint size = (uint)sizeof(Vertex);
        for (uint i = 0; i < 4; i++) gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)28);
        gl.VertexAttribIPointer(3, 1, VertexAttribIType.UnsignedInt, size, (void*)36);

        styleTexture = gl.GenTexture();
        gl.BindBuffer(BufferTargetARB.TextureBuffer, styleBuffer);
        gl.BufferData(BufferTargetARB.TextureBuffer, 16, null, BufferUsageARB.StreamDraw);
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.StylesUnit);
        gl.BindTexture(TextureTarget.TextureBuffer, styleTexture);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, styleBuffer);
    }

    /// <summary>Each buffer gets fresh memory, so that nothing waits for the frame before.</summary>
    private void Upload(DrawList list)
    {
        Statistics.Vertices += list.Vertices.Length;
        gl.BindVertexArray(vertexArray);
        Send(BufferTargetARB.ArrayBuffer, vertexBuffer, list.Vertices);
        Send(BufferTargetARB.ElementArrayBuffer, indexBuffer, batcher.Indices);
        if (list.HasStylesOrClips)
        {
            int styles = list.Styles.Length, clips = list.Clips.Length;
            gl.BindBuffer(BufferTargetARB.TextureBuffer, styleBuffer);
            gl.BufferData(BufferTargetARB.TextureBuffer, (nuint)((styles + clips) * sizeof(Vector4)), null, BufferUsageARB.StreamDraw);
            gl.BufferSubData(BufferTargetARB.TextureBuffer, 0, list.Styles);
            gl.BufferSubData(BufferTargetARB.TextureBuffer, styles * sizeof(Vector4), list.Clips);
        }

        if (quadRoom * 4 >= list.Vertices.Length) return;
        quadRoom = Math.Max(list.Vertices.Length / 4 + 1, quadRoom * 2);
        int[] corners = new int[quadRoom * 6];
        for (int quad = 0; quad < quadRoom; quad++) Batcher.WriteQuad(corners.AsSpan(quad * 6), quad * 4);
        Send(BufferTargetARB.ElementArrayBuffer, quadBuffer, corners, BufferUsageARB.StaticDraw);
    }

    private void Send<T>(BufferTargetARB target, uint buffer, ReadOnlySpan<T> data, BufferUsageARB usage = BufferUsageARB.StreamDraw) where T : unmanaged
    {
        gl.BindBuffer(target, buffer);
        if (!data.IsEmpty) gl.BufferData(target, (nuint)MemoryMarshal.AsBytes(data).Length, data, usage);
    }
}
