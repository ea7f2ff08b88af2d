/*
 * Draws the same gauge on both sides of the floor from three values that its owner sets: Value,
 * Mark and Alpha. OnUpdate moves the flames to the head of the charge, and Draw paints lines, ring
 * and head. Both find their places through PlaceAt, so flames and painted head stay together.
 */
namespace Velmo;

/// <summary>How far the party has charged the fever: a light that climbs both edges of the floor, with a ring where the fever begins.</summary>
public sealed class FeverGauge : Renderer
{
    /// <summary>
    /// From and To are heights: a value of 0 lies at -2.86, 0.5 at 0.67 and 1 at 4.2. The rim is
    /// added on both sides, so the white line is 0.24 wide.
    /// </summary>
    private const float From = -2.86f, To = 4.2f, Outside = 0.32f, Thickness = 0.148f, Rim = 0.046f;

    private static readonly Color Ground = Color.Parse("#2A2460"), Light = Color.Parse("#FFBB00"), Core = Color.Parse("#FFF3B0"), Hot = Color.Parse("#FF7700");
    private static readonly Gradient Flame = new(Color.Parse("#FFE27A"), Color.Parse("#FF9900"));

    [Part] private readonly Transform[] flame = null!;

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set; }

    /// <summary>Where the fever begins.</summary>
    public float Mark { get; set; } = 1;

    public float Alpha { get; set; } = 1;

    protected override void OnUpdate()
    {
        for (int i = 0; i < flame.Length; i++)
        {
            flame[i].LocalPosition = new Vector3(PlaceAt(i == 0 ? -1 : 1, Value), 0);
            // The flames are not given the alpha, so they appear only once the gauge is
            // practically opaque.
            flame[i].SetShown(Alpha > 0.99f);
        }
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Alpha <= 0) return;
        DrawSide(list, -1);
        DrawSide(list, 1);
    }

    /// <summary>
    /// The edges lean inwards. On the right, value 0 lies at about x 7.47 and value 1 at about
    /// 1.49; side -1 mirrors this.
    /// </summary>
    private static Vector2 PlaceAt(int side, float value) => FloorEdge.At(side, float.Lerp(From, To, value), Outside);

    private void DrawSide(DrawList list, int side)
    {
        Matrix4x4 toWorld = Transform.LocalToWorld;
        Vector2 foot = PlaceAt(side, 0), head = PlaceAt(side, Value);
        ReadOnlySpan<Vector2> whole = [foot, PlaceAt(side, 1)], charged = [foot, head];
        // The order matters, as each layer covers the one before: white rim, dark ground, charge,
        // then a bright core a third as wide.
        list.AddLine(whole, Thickness + 2 * Rim, toWorld, Color.White.WithAlpha(Alpha));
        list.AddLine(whole, Thickness, toWorld, Ground.WithAlpha(Alpha));
        list.AddLine(charged, Thickness, toWorld, (Value > Mark ? Hot : Light).WithAlpha(Alpha));
        list.AddLine(charged, Thickness / 3, toWorld, Core.WithAlpha(Alpha));
        // A Mark of 1 is the end of the gauge and gets no ring.
        if (Mark < 1) AddHead(PlaceAt(side, Mark), new Vector2(0.37f, 0.3f), Hot, Color.White);
        AddHead(head, new Vector2(0.72f, 0.6f), Color.White, Flame);

        void AddHead(Vector2 place, Vector2 size, Color rim, Gradient fill)
        {
            // Tilts about its own middle first, then moves into place, then goes to the world.
            // Turning after the move would swing it round the origin.
            Matrix4x4 at = Matrix4x4.CreateRotationZ(float.DegreesToRadians(24)) * Matrix4x4.CreateTranslation(place.X, place.Y, 0) * toWorld;
            list.AddShape(Shape.Ellipse(size), at, rim.WithAlpha(Alpha));
            // The fill is 0.12 smaller each way: a head of 0.72 by 0.6 holds one of 0.6 by 0.48,
            // and the rest shows as rim.
            list.AddShape(Shape.Ellipse(size - new Vector2(0.12f)), at, new Gradient(fill.From.WithAlpha(Alpha), fill.To.WithAlpha(Alpha)));
        }
    }
}
