namespace Velmo;

/// <summary>Rocks on the water. One that drifts comes back on the other side of the bay.</summary>
public sealed class AreaBoat : Component
{
    private const float Bay = 1600;

    private Vector3 start;

    /// <summary>Units a second to the right.</summary>
    public float Drift { get; set; }

    protected override void OnFirstFrame()
    {
        start = Transform.LocalPosition;
        // Its bow leads.
        if (Drift < 0) Transform.LocalScale *= new Vector3(-1, 1, 1);
    }

    protected override void OnUpdate()
    {
        float time = AreaPainter.Now, way = Drift * time + Bay / 2;
        float x = Drift == 0 ? start.X : start.X + (way % Bay + Bay) % Bay - Bay / 2;
        float wind = Drift == 0 ? 0 : 0.04f * (AreaWind.At(x) - 0.5f);
        Transform.LocalPosition = start with { X = x, Y = start.Y - 3 * MathF.Sin(time * 1.1f + start.X) * Transform.LocalScale.Y };
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.016f * MathF.Sin(time * 0.9f + start.X * 0.7f) + wind);
    }
}
