/*
 * Gives tweens one set of values to read and write, whatever kind of object stands behind them.
 * The base stores each value in a plain property; the derived types override the values that they
 * pass on to a component, and the rest are merely stored without a visible effect. Initialize
 * looks the component up and has to run before the values are used.
 */
namespace Velmo.UI;

/// <summary>Keeps every value; those who derive from it show some of them.</summary>
public abstract class TweenTarget : ITweenTargetComponent
{
    public virtual Vector3 LocalPosition { get; set; }

    public virtual Vector3 LocalRotation { get; set; }

    public virtual Vector3 LocalScale { get; set; }

    public virtual Color Color { get; set; }

    public virtual float Alpha { get; set; }

    public abstract void Initialize(SceneObject targetObject);
}

/// <summary>An object's placement.</summary>
public class TweenTargetNormal : TweenTarget
{
    /// <summary>
    /// Null until Initialize has run, and placement is read and written straight through it, so an
    /// earlier access throws.
    /// </summary>
    protected Transform Transform { get; private set; } = null!;

    public override Vector3 LocalPosition { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }

    public override Vector3 LocalRotation { get => Transform.LocalEulerAngles; set => Transform.LocalEulerAngles = value; }

    public override Vector3 LocalScale { get => Transform.LocalScale; set => Transform.LocalScale = value; }

    public override void Initialize(SceneObject targetObject) => Transform = targetObject.Transform;
}

/// <summary>The placement of a rectangle: its position counts from its anchors.</summary>
public sealed class TweenTargetRectUI : TweenTargetNormal
{
    public override Vector3 LocalPosition
    {
        // A RectTransform is moved by its anchored position; another transform falls back to the
        // local position of the base, so both accessors have to choose alike.
        get => Transform is RectTransform rect ? rect.AnchoredPosition3D : base.LocalPosition;
        set
        {
            if (Transform is RectTransform rect) rect.AnchoredPosition3D = value;
            else base.LocalPosition = value;
        }
    }
}

/// <summary>The colour of a sprite in the world.</summary>
public sealed class TweenTargetColorNormal : TweenTarget
{
    private SpriteRenderer? sprite;

    public override Color Color
    {
        // The sprite's own colour comes first, so a change made elsewhere is seen; the stored one
        // counts only while there is no sprite.
        get => sprite?.Color ?? base.Color;
        set
        {
            // Stored even with a sprite, so that the getter still has a value to return without
            // one.
            base.Color = value;
            if (sprite is not null) sprite.Color = value;
        }
    }

    /// <summary>
    /// Goes through Color, so red, green and blue stay as they are and the stored Alpha of the base
    /// is not used.
    /// </summary>
    public override float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }

    public override void Initialize(SceneObject targetObject) => sprite = targetObject.GetComponent<SpriteRenderer>();
}

/// <summary>The colour of a graphic.</summary>
public sealed class TweenTargetColorRectUI : TweenTarget
{
    private Graphic? graphic;

    public override Color Color
    {
        get => graphic?.Color ?? base.Color;
        set
        {
            base.Color = value;
            if (graphic is not null) graphic.Color = value;
        }
    }

    public override float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }

    public override void Initialize(SceneObject targetObject) => graphic = targetObject.GetComponent<Graphic>();
}

/// <summary>The opacity of a whole group.</summary>
public sealed class TweenTargetCanvasAlpha : TweenTarget
{
    private CanvasGroup? group;

    public override float Alpha
    {
        // Without a group the stored value is returned, so a tween still reads back what it wrote.
        get => group?.Alpha ?? base.Alpha;
        set
        {
            base.Alpha = value;
            if (group is not null) group.Alpha = value;
        }
    }

    public override void Initialize(SceneObject targetObject) => group = targetObject.GetComponent<CanvasGroup>();
}
