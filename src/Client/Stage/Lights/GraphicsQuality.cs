namespace Velmo;

/// <summary>How much detail shaders may draw.</summary>
public enum GraphicsQuality
{
    Low = 100,
    Middle = 300,
    High = 500,
}
