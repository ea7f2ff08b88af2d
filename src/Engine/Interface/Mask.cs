namespace Velmo.Engine;

/// <summary>
/// Shows what lies under its object only where the graphics of the object itself cover more than half. Masks nest. Touches are cut to the
/// graphics as well. A canvas inside is not cut.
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

    private protected override void OnActiveChanged(bool isActive) => Canvas.MarkAround(SceneObject);
}
