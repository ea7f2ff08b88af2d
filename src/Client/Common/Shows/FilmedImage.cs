namespace Velmo;

/// <summary>Beside an image: it shows what some cameras film, with as many pixels as the window has for it.</summary>
public sealed class FilmedImage : Component
{
    private readonly RenderTexture film = new(1, 1);
    private RawImage image = null!;
    private Camera[] cameras = [];

    private (int Width, int Height) Pixels
    {
        get
        {
            Vector2 size = image.RectTransform.Size * ScreenManager.Instance.RootCanvas.ScaleFactor;
            // Where no graphics card helps, a softer picture that moves is better than a sharp one that stands.
            if (GameLoop.Current.Graphics.DrawsInSoftware) size /= 2;
            return (Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)));
        }
    }

    public void Film(params Camera[] cameras)
    {
        this.cameras = cameras;
        foreach (Camera camera in cameras) camera.Target = film;
        image.Texture = film;
        Fit();
    }

    protected override void OnCreated() => image = this.GetComponent<RawImage>()!;

    protected override void OnLateUpdate()
    {
        if (cameras.Length > 0) Fit();
    }

    protected override void OnDestroyed() => film.Destroy();

    private void Fit()
    {
        (int width, int height) = Pixels;
        if ((width, height) != (film.Width, film.Height)) film.Resize(width, height);
    }
}
