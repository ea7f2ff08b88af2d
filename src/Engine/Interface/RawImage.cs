namespace Velmo.Engine;

/// <summary>Shows any texture, or what a camera has drawn into one.</summary>
public class RawImage : Graphic
{
    private Texture? texture;
    private Rect area = new(0, 0, 1, 1);
    private float corner;

    public Texture? Texture { get => texture; set => Set(ref texture, value); }

    /// <summary>The part that is shown, from (0, 0) at the lower left of the texture to (1, 1).</summary>
    public Rect Area { get => area; set => Set(ref area, value); }

    /// <summary>Radius of its corners.</summary>
    public float Corner { get => corner; set => Set(ref corner, value); }

    protected override void Draw(DrawList list)
    {
        Texture picture = texture.OrNone() ?? Engine.Texture.White;
        Rect rect = RectTransform.Rect;
        if (corner == 0)
        {
            list.AddPicture(picture, area, Transform.LocalToWorld, rect, DrawnColor, Material);
            return;
        }

        Matrix4x4 toWorld = Matrix4x4.CreateTranslation(new Vector3(rect.Center, 0)) * Transform.LocalToWorld;
        list.AddShape(new Shape(rect.Size) { Corners = new Vector4(corner) }, toWorld, DrawnColor, picture, area, Material);
    }
}
