namespace Velmo;

/// <summary>Short forms for the sprites of a live.</summary>
internal static class SpriteExtensions
{
    /// <summary>Lets a bar reach so far to the right of its parent.</summary>
    public static void SetLength(this SpriteRenderer bar, Vector2 size)
    {
        bar.Size = size;
        bar.Transform.LocalPosition = bar.Transform.LocalPosition with { X = size.X / 2 };
    }

    /// <summary>Shows or hides something without switching its object off and on, which costs more.</summary>
    public static void SetShown(this Transform place, bool isShown) => place.LocalScale = isShown ? Vector3.One : Vector3.Zero;
}
