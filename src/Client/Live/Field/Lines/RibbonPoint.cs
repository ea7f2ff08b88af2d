namespace Velmo;

/// <summary>A cross-section of the ribbon of a hold.</summary>
/// <param name="View">How far down the field it lies, which is also how large things are there.</param>
public readonly record struct RibbonPoint(float View, Vector2 Left, Vector2 Right);
