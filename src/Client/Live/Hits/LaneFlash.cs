/*
 * Paints each hit as one quad that reaches up the field from the judgement line, narrowing with
 * distance and fading out towards its far edge. HitEffect keeps the hits and calls Paint with an
 * age below 1.
 */
namespace Velmo;

/// <summary>Lights up the lanes of a hit or a touch, far up the field.</summary>
public sealed class LaneFlash : HitEffect
{
    private const float Top = 0.35f;

    public LaneFlash() => SortingOrder = FieldOrder.LaneFlashes;

    public override void Paint(DrawList list, in LaneHit hit, float age)
    {
        Vector2 middle = FieldPlace.OnLine(hit.Left, hit.Right), half = new(hit.HalfWidth, 0);
        // With an opacity of 0.3 and an age of 0.5, the near edge has 0.15.
        Color near = Light.WithAlpha(Light.A * (1 - age)), far = Light.WithAlpha(0);
        Span<Vertex> corners = list.AddQuads(Texture.White, 1);
        corners[0] = Corner(middle - half, 1, near);
        corners[1] = Corner(middle - half, Top, far);
        corners[2] = Corner(middle + half, Top, far);
        corners[3] = Corner(middle + half, 1, near);

        Vertex Corner(Vector2 onLine, float view, Color color) =>
            new(Vector3.Transform(new Vector3(FieldPlace.Recede(onLine, view), 0), Transform.LocalToWorld), color, new Vector2(0.5f));
    }
}
