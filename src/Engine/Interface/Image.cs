namespace Velmo.Engine;

/// <summary>Where an image that shows only a part of itself grows to.</summary>
public enum FillDirection
{
    Right, Left, Up, Down,
}

/// <summary>Shows a sprite over its rectangle: stretched, sliced or tiled, whole or in part. Without a sprite it is plain colour.</summary>
public class Image : Graphic
{
    private Sprite? sprite;
    private SpriteMode mode;
    private float fillAmount = 1;
    private FillDirection fillDirection;

    public Sprite? Sprite { get => sprite; set => Set(ref sprite, value); }

    public SpriteMode Mode { get => mode; set => Set(ref mode, value); }

    /// <summary>How much of the image is shown, from 0 to 1.</summary>
    public float FillAmount { get => fillAmount; set => Set(ref fillAmount, Math.Clamp(value, 0, 1)); }

    public FillDirection FillDirection { get => fillDirection; set => Set(ref fillDirection, value); }

    /// <summary>Takes the size of the sprite: a unit for each pixel, unless it is a denser one.</summary>
    public void SetNativeSize()
    {
        if (Sprite.IsAlive()) RectTransform.Size = Sprite.Size * Sprite.DefaultPixelsPerUnit;
    }

    protected override void Draw(DrawList list)
    {
        if (fillAmount <= 0) return;
        Rect rect = RectTransform.Rect;
        Matrix4x4 toWorld = Transform.LocalToWorld;
        if (!Sprite.IsAlive() || mode == SpriteMode.Simple)
        {
            Rect picture = Sprite.IsAlive() ? Sprite.Uv : new Rect(0, 0, 1, 1);
            list.AddPicture(Sprite.OrNone()?.Texture ?? Texture.White, Filled(picture), toWorld, Filled(rect), DrawnColor, Material);
            return;
        }

        if (fillAmount < 1) list.PushClip(new ClipArea(Filled(rect), Transform.WorldToLocal));
        list.AddSprite(Sprite, toWorld, rect, DrawnColor, mode, Sprite.DefaultPixelsPerUnit / Sprite.PixelsPerUnit, Material);
        if (fillAmount < 1) list.PopClip();
    }

    private Rect Filled(Rect whole)
    {
        bool isWide = fillDirection is FillDirection.Right or FillDirection.Left;
        Vector2 size = whole.Size * (isWide ? new Vector2(fillAmount, 1) : new Vector2(1, fillAmount));
        return new Rect(fillDirection is FillDirection.Left or FillDirection.Down ? whole.Max - size : whole.Min, size);
    }
}
