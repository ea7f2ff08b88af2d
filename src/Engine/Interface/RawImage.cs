namespace Velmo.Engine;

/// <summary>Shows any texture, or what a camera has drawn into one.</summary>
public class RawImage : Graphic
{
    private Texture? texture;
    private Rect area = new(0, 0, 1, 1);

    public Texture? Texture { get => texture; set => Set(ref texture, value); }

    /// <summary>The part that is shown, from (0, 0) at the lower left of the texture to (1, 1).</summary>
    public Rect Area { get => area; set => Set(ref area, value); }

    /// <summary>Takes the size of the shown part: a unit for each pixel.</summary>
    public void SetNativeSize()
    {
        if (Texture.IsAlive()) RectTransform.Size = new Vector2(Texture.Width, Texture.Height) * area.Size;
    }

    protected override void Draw(DrawList list) =>
        list.AddPicture(texture.OrNone() ?? Engine.Texture.White, area, Transform.LocalToWorld, RectTransform.Rect, DrawnColor, Material);
}
