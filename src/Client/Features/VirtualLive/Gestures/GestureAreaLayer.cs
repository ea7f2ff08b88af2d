namespace Velmo;

/// <summary>The screen's areas. Where several lie over each other, the first one counts.</summary>
public sealed class GestureAreaLayer(params GestureArea[] gestureAreas)
{
    /// <param name="screenPosition">In pixels.</param>
    public GestureAreaTag GetAreaTag(Vector2 screenPosition)
    {
        Vector2 place = screenPosition / new Vector2(Screen.Width, Screen.Height);
        foreach (GestureArea area in gestureAreas)
            if (area.Contains(place)) return area.gestureAnchorTag;
        return GestureAreaTag.None;
    }
}
