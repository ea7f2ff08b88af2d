namespace Velmo;

/// <summary>A part of the screen, whose places run from (0, 0) at its lower left to (1, 1).</summary>
public readonly record struct GestureArea(GestureAreaTag gestureAnchorTag, Vector2 Min, Vector2 Max)
{
    /// <summary>Its edges belong to it.</summary>
    public bool Contains(Vector2 place) => Min.X <= place.X && place.X <= Max.X && Min.Y <= place.Y && place.Y <= Max.Y;
}
