namespace Velmo.Engine;

/// <summary>Shows a sprite in the world.</summary>
public sealed class SpriteRenderer : Renderer
{
    private Vector2? drawnSize;

    public Sprite? Sprite { get; set; }

    /// <summary>Multiplied with the picture. A material of its own may read any numbers from it.</summary>
    public Color Color { get; set; } = Color.White;

    public bool IsMirroredX { get; set; }

    public bool IsMirroredY { get; set; }

    /// <summary>On: it shows only inside the <see cref="SpriteMask"/>s that act on its order number.</summary>
    public bool IsMasked { get; set; }

    public SpriteMode Mode { get; set; }

    /// <summary>The size in units, apart from the object's scale. Until it is set, the sprite's own.</summary>
    public Vector2 Size
    {
        get => drawnSize ?? Sprite.OrNone()?.Size ?? default;
        set => drawnSize = value;
    }

    /// <summary>The rectangle that it covers in its object's space.</summary>
    public Rect Area
    {
        get
        {
            Vector2 pivot = Sprite?.Pivot ?? default;
            if (IsMirroredX) pivot.X = 1 - pivot.X;
            if (IsMirroredY) pivot.Y = 1 - pivot.Y;
            return new Rect(-pivot * Size, Size);
        }
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (!Sprite.IsAlive()) return;
        if (IsMasked)
        {
            list.BeginMask(isVisible: false);
            foreach (SpriteMask mask in GameLoop.Current.Graphics.SpriteMasks.Items)
                if (mask.ActsOn(this)) mask.Draw(list);
            list.EndMask();
        }

        Matrix4x4 toWorld = Transform.LocalToWorld;
        if (IsMirroredX) (toWorld.M11, toWorld.M12, toWorld.M13) = (-toWorld.M11, -toWorld.M12, -toWorld.M13);
        if (IsMirroredY) (toWorld.M21, toWorld.M22, toWorld.M23) = (-toWorld.M21, -toWorld.M22, -toWorld.M23);
        list.AddSprite(Sprite, toWorld, new Rect(-Sprite.Pivot * Size, Size), Color, Mode, 0, SharedMaterial, Values);
        if (IsMasked) list.PopMask();
    }
}
