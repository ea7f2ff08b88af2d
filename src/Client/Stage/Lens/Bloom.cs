namespace Velmo;

/// <summary>
/// Makes a soft glow of a small picture of lights. Seven copies, each half as large as the last, lie on one sheet, so that two passes blur
/// them all.
/// </summary>
public sealed class Bloom : IDisposable
{
    public const int DownCount = 7;

    /// <summary>Wide glows are so faint before they are made strong that whole steps of a colour would show as blocks.</summary>
    public const TextureFormat Format = TextureFormat.RgbaHalf;

    private const int SheetPass = 0, BlurPass = 1, BackPass = 2;

    private readonly Material bloomMaterial = new(Shader.Find("Velmo/Bloom"));
    private RenderTexture? brightnessBlurBuffer;
    private Mesh? textureToSheetMesh, sheetToTextureMesh;

    /// <summary>How bright the glow is.</summary>
    public float Intensity { get; set; } = 0.1f;

    /// <summary>How much more each wider glow counts than the last: above 1 light reaches far, below it stays near.</summary>
    public float Scatter { get; set; } = 2;

    /// <summary>With this each level's weight becomes its part of the whole.</summary>
    internal float ScatterWeight
    {
        get
        {
            float sum = 0;
            for (int level = 0; level < DownCount; level++) sum += MathF.Pow(Scatter, level) * 0.01f;
            return 1 / sum;
        }
    }

    /// <summary>Makes ready for pictures of this size.</summary>
    public void Setup(int width, int height)
    {
        Dispose();
        var sheet = new BloomSheet(width, height);
        brightnessBlurBuffer = new RenderTexture(sheet.Size.Width, sheet.Size.Height, Format) { HasDepth = false };
        (textureToSheetMesh, sheetToTextureMesh) = (sheet.CreateTextureToSheetMesh(), sheet.CreateSheetToTextureMesh());
    }

    /// <param name="source">A picture with mipmaps; it may be the target, too.</param>
    /// <param name="target">Holds the glow alone afterwards.</param>
    public void Execute(RenderTexture source, RenderTexture target)
    {
        DrawBloomSheet(source, brightnessBlurBuffer!);
        Blur(brightnessBlurBuffer!);
        DrawBloomTexture(brightnessBlurBuffer!, target);
    }

    public void Dispose()
    {
        brightnessBlurBuffer?.DestroyImmediate();
        textureToSheetMesh?.DestroyImmediate();
        sheetToTextureMesh?.DestroyImmediate();
    }

    private void DrawBloomSheet(RenderTexture source, RenderTexture dest)
    {
        bloomMaterial.Values.Set(ShaderPropertyID.MAIN_TEX_ID, source);
        GameLoop.Current.Graphics.Paint(textureToSheetMesh!, dest, bloomMaterial, SheetPass);
    }

    private void Blur(RenderTexture sheet)
    {
        Graphics graphics = GameLoop.Current.Graphics;
        RenderTexture half = graphics.Temporaries.Rent(sheet.Width, sheet.Height, Format);
        bloomMaterial.Values.Set(ShaderPropertyID.VECTOR_ID, Vector4.UnitX);
        graphics.Paint(sheet, half, bloomMaterial, BlurPass);
        bloomMaterial.Values.Set(ShaderPropertyID.VECTOR_ID, Vector4.UnitY);
        graphics.Paint(half, sheet, bloomMaterial, BlurPass);
        graphics.Temporaries.Return(half);
    }

    private void DrawBloomTexture(RenderTexture source, RenderTexture dest)
    {
        ShaderValues values = bloomMaterial.Values;
        values.Set(ShaderPropertyID.MAIN_TEX_ID, source);
        values.Set(ShaderPropertyID.INTENSITY_ID, Intensity);
        values.Set(ShaderPropertyID.SCATTER_ID, Scatter);
        values.Set(ShaderPropertyID.SCATTER_WEIGHT_ID, ScatterWeight);
        GameLoop.Current.Graphics.Paint(sheetToTextureMesh!, dest, bloomMaterial, BackPass);
    }
}
