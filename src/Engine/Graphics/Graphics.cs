namespace Velmo.Engine;

/// <summary>Everything the running game draws with. Without a device the same components run and nothing is drawn.</summary>
public sealed class Graphics
{
    private readonly DrawList list = new();
    private readonly DrawList passList = new();
    private readonly List<Camera> due = [];

    public GraphicsDevice? Device { get; set; }

    /// <summary>Values that every shader sees where neither renderer nor material sets them.</summary>
    public ShaderValues GlobalValues { get; } = new();

    /// <summary>The pictures of all letters that texts show.</summary>
    public GlyphAtlas Glyphs { get; } = new();

    internal ActiveList<Renderer> Renderers { get; } = new();

    internal ActiveList<Camera> Cameras { get; } = new();

    /// <summary>Draws one camera's view now.</summary>
    internal void Draw(Camera camera)
    {
        if (Device is null) return;
        Collect(camera);
        Device.SetTarget(camera.Target, camera.PixelWidth, camera.PixelHeight);
        if (camera.ClearMode != ClearMode.Nothing) Device.Clear(camera.ClearMode == ClearMode.Color ? camera.BackgroundColor : null);
        Device.Draw(list, camera.View * camera.Projection, GlobalValues);
    }

    internal void DrawCameras()
    {
        if (Device is null) return;
        Device.Statistics.Clear();
        Device.DeleteLeft();
        due.Clear();
        foreach (Camera camera in Cameras.Items) due.Add(camera);
        due.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Serial.CompareTo(b.Serial));
        foreach (Camera camera in due) Draw(camera);
    }

    /// <summary>Paints a picture over a whole target, or over the window, through one pass of a material.</summary>
    public void Paint(Texture source, RenderTexture? target, Material? material = null, int pass = 0)
    {
        if (Device is null) return;
        passList.Clear();
        Span<Vertex> corners = passList.AddQuads(source, 1, material);
        for (int i = 0; i < 4; i++)
        {
            var uv = new Vector2(i < 2 ? 0 : 1, i is 1 or 2 ? 1 : 0);
            corners[i] = new Vertex(new Vector3(uv * 2 - Vector2.One, 0), Color.White, uv);
        }

        Device.SetTarget(target, target?.Width ?? Screen.Width, target?.Height ?? Screen.Height);
        Device.Draw(passList, Matrix4x4.Identity, GlobalValues, pass);
    }

    private void Collect(Camera camera)
    {
        list.Clear();
        list.UnitsPerPixel = 2 * camera.HalfHeight / camera.PixelHeight;
        Matrix4x4 view = camera.View;
        var forward = new Vector4(view.M13, view.M23, view.M33, view.M43);
        foreach (Renderer renderer in Renderers.Items)
        {
            if ((camera.Layers & (1u << renderer.SceneObject.Layer)) == 0) continue;
            float distance = Vector4.Dot(forward, new Vector4(renderer.Transform.Position, 1));
            list.Order = new DrawOrder(renderer.SortingLayer, renderer.SortingOrder, distance);
            try
            {
                renderer.OnBeforeDraw(camera);
                renderer.Draw(list, camera);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"Drawing {renderer.Name}");
            }
        }
    }
}
