namespace Velmo.Engine;

/// <summary>Something that a <see cref="Canvas"/> draws in its rectangle. Siblings draw in their order, later ones in front.</summary>
public abstract class Graphic : Component, INeedsRect
{
    private Color color = Color.White;
    private Material? material;
    private Canvas? drawnBy;

    /// <summary>Tints what is drawn.</summary>
    public Color Color { get => color; set => Set(ref color, value); }

    /// <summary>None draws with the default shader and shares draw calls with its neighbours.</summary>
    public Material? Material { get => material; set => Set(ref material, value); }

    /// <summary>
    /// The material that is really drawn, to write values to. A graphic without one gets its own here, so that the default one stays as
    /// it is for all others.
    /// </summary>
    public Material DrawnMaterial => Material ??= new Material(Shader.Default);

    /// <summary>Off: touches go through to what lies behind.</summary>
    public bool IsHitTarget { get; set; } = true;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The canvas that draws it; none outside of one.</summary>
    public Canvas? Canvas => this.GetComponentInParent<Canvas>(includeInactive: true);

    /// <summary>Opacity of all groups around it.</summary>
    protected float GroupAlpha { get; private set; } = 1;

    /// <summary>The tint under the opacity of all groups around it.</summary>
    protected Color DrawnColor => color with { A = color.A * GroupAlpha };

    internal bool IsChanged { get; set; }

    /// <summary>Lets the graphic be drawn anew. To be called when something changed that <see cref="Draw"/> reads.</summary>
    public void MarkChanged()
    {
        if (IsChanged) return;
        IsChanged = true;
        if (drawnBy is { } canvas) canvas.MarkPartChanged();
    }

    /// <summary>Like <see cref="MarkChanged"/>, when the graphic may also want another size than before: layouts arrange again.</summary>
    protected void MarkResized()
    {
        MarkChanged();
        LayoutController.MarkChanged(SceneObject);
    }

    /// <summary>Whether a point of its own space, inside the rectangle or not, touches it.</summary>
    public virtual bool IsHit(Vector2 point) => RectTransform.Rect.Contains(point);

    /// <summary>Adds its picture to the list, in world space. Runs only when the graphic, or what it stands in, has changed.</summary>
    protected abstract void Draw(DrawList list);

    internal void DrawFor(DrawList list, float groupAlpha, Canvas? canvas = null)
    {
        (drawnBy, GroupAlpha) = (canvas, groupAlpha);
        Redraw(list);
    }

    /// <summary>Once more, with nothing but the graphic itself changed.</summary>
    internal void Redraw(DrawList list)
    {
        IsChanged = false;
        try
        {
            Draw(list);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"Drawing {Name}");
        }
    }

    /// <summary>Keeps a value that <see cref="Draw"/> reads.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkChanged();
    }

    private protected override void OnActiveChanged(bool isActive) => Engine.Canvas.MarkAround(SceneObject);
}
