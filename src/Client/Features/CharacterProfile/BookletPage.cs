namespace Velmo;

/// <summary>One page of an open booklet. It turns about the edge where its pivot lies.</summary>
public sealed class BookletPage : Component
{
    /// <summary>How dark a page is that stands upright.</summary>
    private const float Darkest = 0.3f;

    [Part] private readonly Graphic shade = null!;

    /// <summary>0 lies flat; 1 stands upright, so that nothing is seen of it.</summary>
    public float Turned
    {
        get;
        set
        {
            field = value;
            Transform.LocalScale = new Vector3(MathF.Cos(value * MathF.PI / 2), 1, 1);
            shade.Color = Color.Black.WithAlpha(Darkest * value);
        }
    }

    public Motion TurnTo(float turned, float seconds) => Motion.To(() => Turned, value => Turned = value, turned, seconds);
}
