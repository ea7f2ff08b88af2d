namespace Velmo;

/// <summary>Draws before a camera that looks straight at a picture: 7.28 units are its height at their distance.</summary>
public abstract class PicturePainter : ShowPainter
{
    protected const float High = 7.28f, Distance = 10;

    /// <summary>What it draws is in this colour, where it is in any.</summary>
    public Color Color { get; set; } = Color.White;

    protected static float WideFor(Camera camera) => High * camera.Aspect;

    /// <summary>So large that a picture fills the screen with a little to spare.</summary>
    protected static Vector2 Cover(Camera camera, Texture picture, float spare)
    {
        var size = new Vector2(picture.Width, picture.Height);
        return size * MathF.Max(WideFor(camera) / size.X, High / size.Y) * spare;
    }
}
