namespace Velmo.UI;

/// <summary>Shows a unit's logo on the image of its object: a small one of the atlas, or on a raw image one of any size.</summary>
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

    /// <summary>Who sings alone has no logo.</summary>
    public void Show(UnitType unitType)
    {
        SceneObject.SetActive(unitType != UnitType.none);
        if (unitType != UnitType.none) Load(unitType, Size.S, Shape.Outline);
    }

    public void Load(UnitType unitType, Size size, Shape shape)
    {
        if (this.GetComponent<RawImage>() is { } image) image.Texture = Resources.Load<Texture>($"Common/Logo{size}{(shape == Shape.Outline ? "_Outline" : "")}/logo_{unitType}");
        else this.GetComponent<CustomImage>()!.SpriteName = $"logo_{unitType}";
    }
}
