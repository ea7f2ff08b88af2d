namespace Velmo.Engine;

/// <summary>Pictures painted over a whole target, at once.</summary>
public sealed partial class Graphics
{
    /// <summary>A wider blur is done on a smaller picture: nobody sees it, and it takes a fraction of the time.</summary>
    private const float WidestBlurInFull = 6;

    private static readonly Matrix4x4 OverTarget = Matrix4x4.CreateScale(2, 2, 1) * Matrix4x4.CreateTranslation(-1, -1, 0);

    private static readonly ValueName BlurSize = "_BlurSize";

    private readonly DrawList passList = new();
    private readonly Material copy = new(Shader.Find("Velmo/Copy"));
    private readonly Material blur = new(Shader.Find("Velmo/Blur"));

    public RenderTexturePool Temporaries { get; } = new();

    /// <summary>Paints a picture over a whole target, or over the window, through one pass of a material.</summary>
    public void Paint(Texture source, RenderTexture? target, Material? material = null, int pass = 0)
    {
        if (Device is null) return;
        passList.Clear();
        Span<Vertex> corners = passList.AddQuads(source, 1, material ?? copy);
        for (int i = 0; i < 4; i++)
        {
            var uv = new Vector2(i < 2 ? 0 : 1, i is 1 or 2 ? 1 : 0);
            corners[i] = new Vertex(new Vector3(uv * 2 - Vector2.One, 0), Color.White, uv);
        }

        Device.SetTarget(target, target?.Width ?? Screen.Width, target?.Height ?? Screen.Height);
        Device.Draw(passList, Matrix4x4.Identity, GlobalValues, pass);
    }

    /// <summary>
    /// Paints a mesh into a target, or the window, through one pass of its material. The mesh's places run from (0, 0) at the lower left of
    /// the target to (1, 1) at its upper right.
    /// </summary>
    public void Paint(Mesh mesh, RenderTexture? target, Material material, int pass = 0)
    {
        if (Device is null) return;
        passList.Clear();
        passList.AddMesh(mesh, Matrix4x4.Identity, material);
        Device.SetTarget(target, target?.Width ?? Screen.Width, target?.Height ?? Screen.Height);
        Device.Draw(passList, OverTarget, GlobalValues, pass);
    }

    /// <summary>Keeps what the window shows now, for a target of its size.</summary>
    public void CopyWindow(RenderTexture target) => Device?.CopyWindow(target);

    /// <summary>
    /// Compiles what a shader needs for pictures, shapes and text, so that the first frame that shows them does not wait. For loading
    /// screens: it may take a tenth of a second.
    /// </summary>
    /// <param name="withMasks">Also what it needs to cut to a free shape.</param>
    /// <param name="use">Knowing it saves most of the time.</param>
    public void WarmUp(Shader shader, bool withMasks = false, ShaderUse use = ShaderUse.Everything)
    {
        if (Device is null) return;
        if (use is ShaderUse.Stage or ShaderUse.Particles)
        {
            WarmUpOnStage(shader, use);
            return;
        }

        var material = new Material(shader);
        var page = new Texture(1, 1);
        passList.Clear();
        Material? used = shader == Shader.Default ? null : material;
        passList.AddQuads(Texture.White, 1, used);
        if (use == ShaderUse.Everything) passList.AddMesh(new Mesh(), Matrix4x4.Identity, material);
        if (withMasks)
        {
            passList.BeginMask(isVisible: false);
            passList.AddQuads(Texture.White, 1, used);
            passList.EndMask();
            passList.PopMask();
        }

        if (use == ShaderUse.Everything)
        {
            passList.AddShape(Shape.Box(Vector2.One), Matrix4x4.Identity, Color.White, material: used);
            passList.AddQuads(page, 1, used).Fill(new Vertex { Style = passList.AddStyle(new GlyphStyle(page, 1)) });
        }

        // Some drivers compile once for pictures and once more for the window, where the next frame covers it.
        RenderTexture nowhere = Temporaries.Rent(1, 1);
        foreach (RenderTexture? target in (RenderTexture?[])[nowhere, null])
        {
            Device.SetTarget(target, 1, 1);
            Device.Draw(passList, use == ShaderUse.Scene ? Matrix4x4.CreatePerspective(1, 1, 1, 2) : Matrix4x4.Identity, GlobalValues);
        }

        Temporaries.Return(nowhere);
        page.DestroyImmediate();
    }

    private void WarmUpOnStage(Shader shader, ShaderUse use)
    {
        var material = new Material(shader);
        RenderTexture second = new(1, 1), third = new(1, 1), one = new(1, 1), three = new(1, 1) { Beside = [second, third] };
        passList.Clear();
        if (use == ShaderUse.Stage)
        {
            passList.AddMesh(new Mesh(), Matrix4x4.Identity, material);
            passList.AddSkinnedMesh(new Mesh(), 1, material).Clear();
        }
        else
        {
            passList.AddQuads(Texture.White, 1, material);
        }

        foreach (RenderTexture nowhere in (RenderTexture[])[one, three])
        {
            Device!.SetTarget(nowhere, 1, 1);
            Device.Draw(passList, Matrix4x4.CreatePerspective(1, 1, 1, 2), GlobalValues);
        }

        foreach (RenderTexture it in (RenderTexture[])[one, three, second, third]) it.DestroyImmediate();
    }

    /// <summary>Paints a picture over a whole target, blurred.</summary>
    /// <param name="radius">In pixels of the target: the standard deviation, as in a style sheet.</param>
    public void Blur(Texture source, RenderTexture target, float radius)
    {
        if (Device is null) return;
        var size = new Vector2(source.Width, source.Height);
        Vector2 spread = radius * size / new Vector2(target.Width, target.Height);
        Texture picture = source;
        while (MathF.Max(spread.X, spread.Y) > WidestBlurInFull && MathF.Min(size.X, size.Y) >= 16)
        {
            // Each step mixes four pixels into one, which itself blurs by half a pixel.
            size = new Vector2(MathF.Ceiling(size.X / 2), MathF.Ceiling(size.Y / 2));
            spread /= 2;
            picture = Replace(picture, source, size, target.Format, copy);
        }

        blur.Values.Set(BlurSize, new Vector4(spread.X, 0, 0, 0));
        picture = Replace(picture, source, size, target.Format, blur);
        blur.Values.Set(BlurSize, new Vector4(0, spread.Y, 0, 0));
        picture = Replace(picture, source, size, target.Format, blur);
        Paint(picture, target);
        Temporaries.Return((RenderTexture)picture);
    }

    /// <summary>Paints a picture into a temporary one and gives the older temporary back.</summary>
    private RenderTexture Replace(Texture picture, Texture source, Vector2 size, TextureFormat format, Material material)
    {
        RenderTexture next = Temporaries.Rent((int)size.X, (int)size.Y, format);
        Paint(picture, next, material);
        if (picture != source) Temporaries.Return((RenderTexture)picture);
        return next;
    }
}
