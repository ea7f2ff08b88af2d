namespace Velmo;

/// <summary>A colour that some of the crowd hold up.</summary>
public sealed class PenlightColor : PenlightKey
{
    public Color Color { get; set; } = Color.White;
}
