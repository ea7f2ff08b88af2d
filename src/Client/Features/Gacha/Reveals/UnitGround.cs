namespace Velmo;

/// <summary>The home of a unit, soft behind its people.</summary>
public sealed class UnitGround : CardPainter
{
    protected override void Draw(DrawList list, Camera camera)
    {
        if (Picture is null) return;
        Vector2 size = Cover(camera, Picture, 1.16f - 0.06f * Course.Out(Age, 0, 1.2f) + 0.008f * Age);
        AddQuad(list, Picture, null, new Vector3(0, 0, Distance), size, 0, Color);
    }
}
