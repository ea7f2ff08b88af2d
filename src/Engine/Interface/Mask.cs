namespace Velmo.Engine;

/// <summary>
/// Shows what lies under its object only where the graphics of the object itself cover more than half. Masks nest. Touches are cut to the
/// graphics as well. A canvas inside is not cut. A <see cref="Box"/> cuts softly along its round corners and takes no draw call, unless a
/// <see cref="RectMask"/> lies around it.
/// </summary>
public sealed class Mask : Component
{
    private bool showsGraphic = true;

    /// <summary>Off: the masking graphic itself stays unseen.</summary>
    public bool ShowsGraphic
    {
        get => showsGraphic;
        set
        {
            if (showsGraphic == value) return;
            showsGraphic = value;
            Canvas.MarkAround(SceneObject);
        }
    }

    /// <summary>Where its box cuts; none for other shapes and for unseen ones, which leave hard edges.</summary>
    internal ClipArea? SoftArea
    {
        get
        {
            if (!showsGraphic || this.GetComponent<Graphic>() is not Box { Enabled: true, RimWidth: 0, Picture: null } box) return null;
            (Vector4 corners, Rect area) = (box.Corners, box.RectTransform.Rect);
            if (corners.X != corners.W || corners.Y != corners.Z) return null;
            float most = MathF.Min(area.Width, area.Height) / 2;
            return new ClipArea(area, Transform.WorldToLocal, Corners: Vector2.Min(new Vector2(corners.X, corners.Y), new Vector2(most)));
        }
    }

    private protected override void OnActiveChanged(bool isActive) => Canvas.MarkAround(SceneObject);
}
