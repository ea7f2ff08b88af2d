namespace Velmo;

/// <summary>
/// The last step of a show's picture, beside its camera: what is brighter than paper gets a glow around it, and then all light finds its
/// place below white. Clips move its numbers.
/// </summary>
public sealed class ShowLight : Component
{
    private static readonly ValueName WhiteValue = "_White", DarkValue = "_Dark", GlowValue = "_Glow", RaysValue = "_Rays";

    /// <summary>Each halo on a picture so many times smaller, with its radius there and how much of it is added.</summary>
    private static readonly (int Divisor, float Radius, ValueName Value)[] Halos = [(2, 3, "_Near"), (4, 10, "_Middle"), (8, 22, "_Far")];

    /// <summary>The radii are those of a picture of this height.</summary>
    private const float FullHeight = 1080;

    private readonly Material bright = new(Shader.Find("Velmo/ShowBright"));
    private readonly Material last = new(Shader.Find("Velmo/ShowLight"));
    private readonly RenderTexture?[] halos = new RenderTexture?[Halos.Length];

    /// <summary>1 is a white picture.</summary>
    public float White { get; set; }

    /// <summary>1 is a black picture.</summary>
    public float Dark { get; set; }

    /// <summary>How strongly light shines beyond its edge.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>A point of the picture, 0 to 1, from which light streams; then how strongly, and how far.</summary>
    public Vector4 Rays { get; set; }

    protected override void OnCreated()
    {
        Camera camera = this.GetComponent<Camera>()!;
        (camera.ImageFormat, camera.ImageEffect) = (TextureFormat.RgbaHalf, Paint);
    }

    private void Paint(RenderTexture scene, RenderTexture? target)
    {
        Graphics graphics = GameLoop.Current.Graphics;
        // Without a graphics card the widest halo stands for all: it takes a sixteenth of the time of the others.
        bool isSimple = graphics.DrawsInSoftware;
        for (int i = isSimple ? Halos.Length - 1 : 0; i < Halos.Length; i++) halos[i] = Soften(scene, Halos[i].Divisor, Halos[i].Radius);
        for (int i = 0; i < Halos.Length; i++) last.Values.Set(Halos[i].Value, halos[i] ?? halos[^1]);
        last.Values.Set(WhiteValue, White);
        last.Values.Set(DarkValue, Dark);
        last.Values.Set(GlowValue, Glow);
        last.Values.Set(RaysValue, isSimple ? default : Rays);
        graphics.Paint(scene, target, last);
        foreach (RenderTexture? halo in halos)
            if (halo is not null) graphics.Temporaries.Return(halo);
        Array.Clear(halos);
    }

    private RenderTexture Soften(RenderTexture scene, int divisor, float radius)
    {
        Graphics graphics = GameLoop.Current.Graphics;
        int width = Math.Max(1, scene.Width / divisor), height = Math.Max(1, scene.Height / divisor);
        RenderTexture light = graphics.Temporaries.Rent(width, height, TextureFormat.RgbaHalf);
        RenderTexture halo = graphics.Temporaries.Rent(width, height, TextureFormat.RgbaHalf);
        graphics.Paint(scene, light, bright);
        graphics.Blur(light, halo, MathF.Max(0.6f, radius * scene.Height / FullHeight));
        graphics.Temporaries.Return(light);
        return halo;
    }
}
