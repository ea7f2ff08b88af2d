namespace Velmo;

/// <summary>Blurs a picture by halving it a few times and enlarging it again.</summary>
internal sealed class BoxBlur
{
    private const int DownPass = 0, UpPass = 1;

    private readonly Material boxBlurMaterial = new(Shader.Find("Velmo/BoxBlur"));

    /// <param name="sourceTex">May be the target, too.</param>
    public void Paint(RenderTexture sourceTex, RenderTexture destTex, int count)
    {
        Graphics graphics = GameLoop.Current.Graphics;
        Paint(sourceTex, count);

        // Each picture is painted over by its smaller one, until the first is back.
        void Paint(RenderTexture picture, int left)
        {
            RenderTexture half = graphics.Temporaries.Rent(Math.Max(1, picture.Width / 2), Math.Max(1, picture.Height / 2), sourceTex.Format);
            graphics.Paint(picture, half, boxBlurMaterial, DownPass);
            if (left > 1) Paint(half, left - 1);
            graphics.Paint(half, left == count ? destTex : picture, boxBlurMaterial, UpPass);
            graphics.Temporaries.Return(half);
        }
    }
}
