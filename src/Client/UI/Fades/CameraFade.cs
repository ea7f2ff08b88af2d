namespace Velmo;

/// <summary>Lets all that a camera shows appear and vanish as one picture. A <see cref="ColorFader"/> can lead it.</summary>
public sealed class CameraFade : Component
{
    private static readonly ValueName OpacityValue = "_Opacity";

    private readonly Material veil = new(Shader.Find("Velmo/LastPicture"));
    private Camera camera = null!;

    /// <summary>Only its opacity counts.</summary>
    public Color Color
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = Color.White;

    protected override void OnCreated()
    {
        camera = this.GetComponent<Camera>()!;
        Apply();
    }

    /// <summary>Fully seen, it draws as always, without a second picture.</summary>
    private void Apply()
    {
        if (camera is null) return;
        bool isFading = Color.A < 1;
        veil.Values.Set(OpacityValue, Color.A);
        (camera.ClearMode, camera.BackgroundColor) = (isFading ? ClearMode.Color : ClearMode.DepthOnly, Color.Clear);
        camera.ImageEffect = isFading ? Paint : null;
    }

    private void Paint(RenderTexture picture, RenderTexture? target) => GameLoop.Current.Graphics.Paint(picture, target, veil);
}
