namespace Velmo;

/// <summary>A rope over the town, and the cabins that glide down on it, one after another.</summary>
public sealed class AreaCable : AreaRope
{
    private const float WaysASecond = 0.008f;

    protected override void OnUpdate()
    {
        for (int i = 0; i < SceneObject.Children.Count; i++)
        {
            Transform cabin = SceneObject.Children[i].Transform;
            float share = (Now * WaysASecond + (float)i / SceneObject.Children.Count) % 1;
            Vector2 place = On(share);
            cabin.LocalPosition = new Vector3(place, 0);
            float turn = 0.05f * MathF.Sin(Now * 1.3f + i) + 0.06f * (AreaWind.At(place.X) - 0.5f);
            cabin.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn);
        }
    }

    protected override void Paint() => PaintRope(3);
}
