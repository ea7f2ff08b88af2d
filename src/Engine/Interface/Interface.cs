namespace Velmo.Engine;

/// <summary>All canvases of the running game: keeps them up to date and finds what a point on the screen touches.</summary>
public sealed class Interface
{
    private static readonly Comparison<(Camera Camera, Canvas Canvas)> FrontToBack = static (a, b) =>
    {
        int order = b.Camera.Order.CompareTo(a.Camera.Order);
        if (order == 0) order = b.Camera.Serial.CompareTo(a.Camera.Serial);
        if (order == 0) order = b.Canvas.SortingLayer.CompareTo(a.Canvas.SortingLayer);
        if (order == 0) order = b.Canvas.SortingOrder.CompareTo(a.Canvas.SortingOrder);
        return order == 0 ? b.Canvas.Serial.CompareTo(a.Canvas.Serial) : order;
    };

    /// <summary>Room for the canvases of a full screen: a press allocates nothing, not even the first.</summary>
    private readonly List<(Camera Camera, Canvas Canvas)> seen = new(64);

    internal ActiveList<Canvas> Canvases { get; } = new();

    internal ActiveList<LayoutController> Layouts { get; } = new();

    /// <summary>
    /// The object of the frontmost graphic that a point on the screen touches. It looks as the cameras do: the last one first, and in each
    /// the canvases of its layers from front to back.
    /// </summary>
    /// <param name="screenPoint">In pixels from the lower left corner.</param>
    public bool TryHit(Vector2 screenPoint, out PointerHit hit)
    {
        seen.Clear();
        foreach (Camera camera in GameLoop.Current.Graphics.Cameras.Items)
        {
            if (camera.Target is not null) continue;
            foreach (Canvas canvas in Canvases.Items)
                if (camera.Layers.Has(canvas.SceneObject.Layer)) seen.Add((camera, canvas));
        }

        seen.Sort(FrontToBack);
        hit = default;
        foreach ((Camera camera, Canvas canvas) in seen)
            if (new HitSearch(camera, screenPoint).TryFind(canvas, out hit)) return true;
        return false;
    }

    internal void Update()
    {
        foreach (Canvas canvas in Canvases.Items) canvas.Fit();
        UpdateLayouts();
        foreach (Canvas canvas in Canvases.Items) canvas.Refresh();
    }

    internal void UpdateLayouts()
    {
        foreach (LayoutController layout in Layouts.Items)
            if (layout.NeedsRebuild) layout.RebuildAll();
    }
}
