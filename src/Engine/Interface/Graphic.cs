namespace Velmo.Engine;

/// <summary>Something that a <see cref="Canvas"/> draws in its rectangle. Siblings draw in their order, later ones in front.</summary>
public abstract class Graphic : Component
{
    private Color color = Color.White;
    private Material? material;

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

    /// <summary>Lets the canvas draw anew. To be called when something changed that <see cref="Draw"/> reads.</summary>
    public void MarkChanged() => Engine.Canvas.MarkAround(SceneObject);

    /// <summary>Like <see cref="MarkChanged"/>, when the graphic may also want another size than before: layouts arrange again.</summary>
    protected void MarkResized()
    {
        MarkChanged();
        LayoutController.MarkChanged(SceneObject);
    }

    /// <summary>Whether a point of its own space, inside the rectangle or not, touches it.</summary>
    public virtual bool IsHit(Vector2 point) => RectTransform.Rect.Contains(point);

    /// <summary>Adds its picture to the list, in world space. Runs only when something in the canvas has changed.</summary>
    protected abstract void Draw(DrawList list);

    internal void DrawFor(DrawList list, float groupAlpha)
    {
        GroupAlpha = groupAlpha;
        Draw(list);
    }

    /// <summary>Keeps a value that <see cref="Draw"/> reads.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkChanged();
    }

    private protected override void OnActiveChanged(bool isActive) => MarkChanged();
}
