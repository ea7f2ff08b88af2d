namespace Velmo.Engine;

/// <summary>Everything the running game draws with. Without a device the same components run and nothing is drawn.</summary>
public sealed partial class Graphics
{
    /// <summary>Sparks and paper that fly up in the middle of a song find room.</summary>
    private readonly DrawList list = new(room: 4096);
    private readonly List<Camera> due = [];

    public GraphicsDevice? Device { get; set; }

    /// <summary>No graphics card helps: whoever paints much paints less.</summary>
    public bool DrawsInSoftware => Device is { DrawsInSoftware: true };

    /// <summary>On: nobody sees these frames, so the cameras rest. Textures are made all the same.</summary>
    public bool IsResting { get; set; }

    /// <summary>How much is drawn: passes of a shader that ask for more detail are left out. A pass that is asked for by number is always drawn.</summary>
    public int Detail { get; set; } = int.MaxValue;

    /// <summary>Values that every shader sees where neither renderer nor material sets them.</summary>
    public ShaderValues GlobalValues { get; } = new();

    /// <summary>The pictures of all letters that texts show.</summary>
    public GlyphAtlas Glyphs { get; } = new();

    internal ActiveList<Renderer> Renderers { get; } = new();

    internal ActiveList<SpriteMask> SpriteMasks { get; } = new();

    internal ActiveList<Camera> Cameras { get; } = new();

    internal void Draw(Camera camera)
    {
        if (Device is null || camera.Target is { IsDestroyed: true }) return;
        Collect(camera);
        int width = camera.PixelWidth, height = camera.PixelHeight;
        RenderTexture? target = camera.Target;
        RenderTexture? raw = camera.ImageEffect is null ? null : Temporaries.Rent(width, height, camera.ImageFormat, hasDepth: true);
        Device.SetTarget(raw ?? target, width, height);
        if (camera.ClearMode != ClearMode.Nothing) Device.Clear(camera.ClearMode == ClearMode.Color ? camera.BackgroundColor : null);
        Device.Detail = Detail;
        Device.Draw(list, camera.View * camera.Projection, GlobalValues);
        if (raw is null) return;
        camera.ImageEffect!(raw, target);
        Temporaries.Return(raw);
    }

    internal void DrawCameras()
    {
        if (Device is not null) SendUploads();
        due.Clear();
        foreach (Camera camera in Cameras.Items) due.Add(camera);
        due.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Serial.CompareTo(b.Serial));
        foreach (Camera camera in due)
        {
            try
            {
                if (camera.IsActiveAndEnabled && !IsResting) camera.Draw();
            }
            catch (Exception error)
            {
                Log.Exception(error, $"Drawing for {camera.Name}");
            }
        }

        if (Device is not null && !IsResting)
            foreach (Canvas canvas in GameLoop.Current.Interface.Canvases.Items) canvas.CountFrame();
        Renderers.Tidy();
        SpriteMasks.Tidy();
        lines.Clear();
        Temporaries.Age();
        Device?.EndFrame();
    }

    private void Collect(Camera camera)
    {
        list.Clear();
        int height = camera.PixelHeight;
        Matrix4x4 view = camera.View;
        var forward = new Vector4(view.M13, view.M23, view.M33, view.M43);
        foreach (Renderer renderer in Renderers.Items)
        {
            if (!camera.Layers.Has(renderer.SceneObject.Layer)) continue;
            float distance = Vector4.Dot(forward, new Vector4(renderer.Transform.Position, 1));
            list.UnitsPerPixel = 2 * camera.HalfHeightAt(distance) / height;
            list.Order = new DrawOrder(renderer.SortingLayer, renderer.SortingOrder, distance);
            try
            {
                renderer.Prepare(camera);
                renderer.Draw(list, camera);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"Drawing {renderer.Name}");
            }
        }

        AddLines(camera);
    }
}
