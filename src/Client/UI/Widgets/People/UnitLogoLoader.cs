namespace Velmo.UI;

/// <summary>Shows a unit's logo on the image of its object.</summary>
public sealed class UnitLogoLoader : Component
{
    public enum Size
    {
        S = 0,
        L = 1,
    }

    public enum Shape
    {
        Outline = 0,
        NotOutline = 1,
    }

    public void Load(UnitType unitType, Size size, Shape shape) => this.GetComponent<CustomImage>()!.SpriteName = $"logo_{unitType}";
}
