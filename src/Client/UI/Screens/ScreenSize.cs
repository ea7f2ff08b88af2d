namespace Velmo;

/// <summary>The size of the window's picture in pixels.</summary>
public readonly record struct ScreenSize(int Width, int Height);
