/*
 * Turns a DrawList into OpenGL calls. The internal Draw stores the camera and walks the batches of
 * the list, going into a nested list where a command holds one. For each pass that may be drawn,
 * the innermost Draw picks a ProgramVariant, fills engineValues, applies program and state, and
 * then draws a mesh or a run of quads. The order matters: uniforms go to the program in use, and
 * table offsets have to be set before Apply sends them. engineValues, isFlat and the quad buffer
 * are shared by all lists, nested ones included.
 */
using Silk.NET.OpenGL;

namespace Velmo.Engine;

public sealed unsafe partial class GraphicsDevice
{
    private static readonly ValueName ViewProjection = "_ViewProjection", World = "_World", FirstClip = "_FirstClip", FirstBone = "_FirstBone", FirstCopy = "_FirstCopy", PoseRows = "_PoseRows";
    private static readonly ValueName MainTexture = "_MainTex";

    /// <summary>As many as most frames have, so that none of them has to make room.</summary>
    private const int FewestQuads = 1024;

    /// <summary>
    /// Apply asks this block first, so a value here wins over one of the same name in a command, a
    /// material or the global block.
    /// </summary>
    private readonly ShaderValues engineValues = new();
    private uint quadBuffer;
    /// <summary>
    /// Counted in quads, not in vertices or bytes.
    /// </summary>
    private int quadRoom;
    private bool isFlat;

    /// <inheritdoc cref="Graphics.Detail"/>
    internal int Detail { get; set; } = int.MaxValue;

    /// <summary>Draws a list into the present target.</summary>
    /// <param name="onlyPass">For a full-screen pass: the one pass to draw. −1 draws all passes of each shader.</param>
    internal void Draw(DrawList list, in Matrix4x4 viewProjection, ShaderValues global, int onlyPass = -1)
    {
        engineValues.Set(ViewProjection, viewProjection);
        // With these three at zero, w comes out the same for every point, so there is no
        // perspective. The result goes into the key of each program variant.
        isFlat = viewProjection is { M14: 0, M24: 0, M34: 0 };
        Draw(list, global, onlyPass);
        // The mask state of the last batch would otherwise stay on for whatever is drawn next.
        SetMask(default);
    }

    private void Draw(DrawList list, ShaderValues global, int onlyPass)
    {
        // Buffers belong to one device, so a list that another device drew last gets new ones
        // here.
        if (list.Gpu?.Device != this) list.Gpu = new GpuDrawList(this, gl);
        counting.Vertices += list.Gpu.Update(list);
        GrowQuads(list.Vertices.Length);
        foreach (ref readonly Batch batch in list.Gpu.Batcher.Batches)
        {
            ref readonly DrawCommand command = ref list.Commands[batch.Command];
            if (command.List is not null)
            {
                // A nested list is drawn in its place between the batches, which keeps the order.
                // It may refill the quad buffer, but the buffer keeps its name, so the outer list
                // can go on with it.
                Draw(command.List, global, onlyPass);
                continue;
            }

            counting.Count(batch.End);
            SetMask(command);
            Shader shader = command.Material.OrNone()?.Shader ?? Shader.Default;
            // With −1, passes above the present Detail are skipped. A pass asked for by number is
            // drawn whatever its Detail, and a number past the last draws nothing.
            for (int pass = 0; pass < shader.Passes.Count; pass++)
                if (onlyPass < 0 ? shader.Passes[pass].Detail <= Detail : onlyPass == pass) Draw(list, batch, shader.Passes[pass], global);
        }
    }

    private void Draw(DrawList list, in Batch batch, ShaderPass pass, ShaderValues global)
    {
        ref readonly DrawCommand command = ref list.Commands[batch.Command];
        // Rounded up so that fewer variants are compiled: 3 textures use the program for 4, and 5
        // use the one for 8.
        int slots = batch.TextureCount switch { <= 1 => 1, 2 => 2, <= 4 => 4, _ => 8 };
        bool isMask = command.Mask is MaskStep.Mark or MaskStep.MarkAndShow;
        var variant = new ProgramVariant(pass, slots, batch.Looks, isFlat, isMask, command.Mesh is not null, command.BoneCount > 0, command.Copies > 0, TargetCount);
        ShaderProgram program = ProgramFor(variant);
        program.Use();
        // Styles, clips and then bone or copy rows share one numbering. With 10 styles and 4
        // clips, the clips start at 10, and FirstBoneRow 6 becomes row 20.
        if (batch.Looks != Looks.Picture) engineValues.Set(FirstClip, list.Styles.Length);
        if (command.BoneCount > 0) engineValues.Set(FirstBone, list.Styles.Length + list.Clips.Length + command.FirstBoneRow);
        if (command.Copies > 0)
        {
            engineValues.Set(FirstCopy, list.Styles.Length + list.Clips.Length + command.FirstCopyRow);
            engineValues.Set(PoseRows, command.BoneCount * DrawList.BoneRows);
        }

        if (command.Mesh is not null && command.BoneCount == 0) engineValues.Set(World, list.Matrices[command.Matrix]);
        program.Apply(this, engineValues, command.Values, command.Material?.Values, global);
        SetState(pass);

        if (command.Mesh is not null)
        {
            Bind(command.Values?.Texture(MainTexture) ?? command.Material?.Values.Texture(MainTexture), 0);
            if (batch.Looks != Looks.Picture || command.BoneCount > 0) list.Gpu!.BindTable();
            DrawMesh(command.Mesh, command.Copies);
            return;
        }

        // Binding none gives white, so a shader that multiplies by the texture keeps its colour.
        if (batch.TextureCount == 0) Bind(null, 0);
        for (int slot = 0; slot < batch.TextureCount; slot++) Bind(list.Gpu!.Batcher.Textures[batch.FirstTexture + slot], slot);
        list.Gpu!.Draw(batch, quadBuffer);
    }

    private void DrawMesh(Mesh mesh, int copies)
    {
        if (mesh.Gpu?.Device != this)
        {
            mesh.Gpu = new GpuMesh(this, gl);
            mesh.Changed = -1;
        }

        mesh.Gpu.Upload(mesh);
        // OpenGL takes this constant for attribute 1 when the mesh has no array enabled for it.
        gl.VertexAttrib4(1, 1, 1, 1, 1f);
        if (copies > 0) gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)mesh.Triangles.Length, DrawElementsType.UnsignedInt, null, (uint)copies);
        else gl.DrawElements(PrimitiveType.Triangles, (uint)mesh.Triangles.Length, DrawElementsType.UnsignedInt, null);
    }

    /// <summary>
    /// The factors expect colours already multiplied by their opacity. With Blend, half-clear red
    /// (0.5, 0, 0, 0.5) over white gives (1, 0.5, 0.5, 1).
    /// </summary>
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

        // Has to come before DepthMask, because clearing turns depth writing on. A pass that
        // doesn't test needs no clearing, as OpenGL writes no depth while the test is off.
        if (pass.TestsDepth) ClearStaleDepth();
        Switch(EnableCap.DepthTest, pass.TestsDepth);
        gl.DepthMask(pass.WritesDepth);
        Switch(EnableCap.CullFace, pass.HidesBack || pass.HidesFront);
        gl.CullFace(pass.HidesFront ? TriangleFace.Front : TriangleFace.Back);
        gl.FrontFace(FrontFaceDirection.CW);
    }

    private void Switch(EnableCap state, bool isOn)
    {
        if (isOn) gl.Enable(state);
        else gl.Disable(state);
    }

    /// <summary>The corners of so many quads in a row. One buffer serves all lists.</summary>
    private void GrowQuads(int vertexCount)
    {
        // A list without vertices returns here even before the first buffer exists.
        if (quadRoom * 4 >= vertexCount) return;
        // At least doubles, so that slowly growing lists don't refill it each time. From 1024
        // quads, 5000 vertices need 1251 but get 2048.
        quadRoom = Math.Max(FewestQuads, Math.Max(vertexCount / 4 + 1, quadRoom * 2));
        int[] corners = new int[quadRoom * 6];
        for (int quad = 0; quad < quadRoom; quad++) Batcher.WriteQuad(corners.AsSpan(quad * 6), quad * 4);
        if (quadBuffer == 0) quadBuffer = gl.GenBuffer();
        gl.BindVertexArray(0);
        // Filled as an ArrayBuffer although it holds indexes: that binding isn't part of a vertex
        // array, so none is changed.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, quadBuffer);
        nuint bytes = (nuint)(corners.Length * sizeof(int));
        gl.BufferData(BufferTargetARB.ArrayBuffer, bytes, (ReadOnlySpan<int>)corners, BufferUsageARB.StaticDraw);
    }
}
