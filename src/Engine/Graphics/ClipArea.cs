namespace Velmo.Engine;

/// <summary>
/// A rectangle outside of which nothing is drawn. It may be turned, and fade at its edges. It costs no draw call of its own.
/// </summary>
/// <param name="Area">In the space that <paramref name="WorldToArea"/> leads to.</param>
/// <param name="Fade">Widths inside the edges over which the picture fades: at left and right, at bottom and top.</param>
/// <param name="Corners">Radii of the corners at the left, and of those at the right. With round corners nothing fades.</param>
public readonly record struct ClipArea(Rect Area, Matrix4x4 WorldToArea, Vector2 Fade = default, Vector2 Corners = default);
