namespace Velmo;

/// <summary>A rope over the town, and the cabins that glide down on it, one after another.</summary>
public sealed class AreaCable : AreaPainter
{
    private const int Pieces = 40;
    private const float WaysASecond = 0.008f;

    private static readonly Color Rope = Color.Parse("#5C578F");

    /// <summary>From its beginning.</summary>
    public Vector2 End { get; set; }

    /// <summary>How far it hangs through in the middle.</summary>
    public float Sag { get; set; }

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

    protected override void Paint()
    {
        for (int i = 0; i < Pieces; i++) Line(On((float)i / Pieces), On((i + 1f) / Pieces), 3, Rope);
    }

    private Vector2 On(float share) => End * share - new Vector2(0, Sag * 4 * share * (1 - share));
}
