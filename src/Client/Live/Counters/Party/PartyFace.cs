/*
 * Draws a face as layers in which later shapes cover earlier ones: shadow, coloured frame, then
 * the inside with flame colours, picture or plain white, and last a veil for the member's state.
 * It keeps no state between frames beyond its properties, which its owner sets.
 */
namespace Velmo;

/// <summary>The face of a party's member in the frame of their colour. It grows dim with their life, and pale when they have left.</summary>
public sealed class PartyFace : Renderer
{
    private const float Outer = 1, Inner = 0.85f, OuterCorner = 0.31f, InnerCorner = 0.25f;

    private static readonly Color Shadow = Color.Parse("#18164099"), Dark = Color.Parse("#181640"), Low = Color.Parse("#E8264A"), Pale = Color.Parse("#9A97B4");
    private static readonly Gradient Ready = new(Color.Parse("#FFD54A"), Color.Parse("#FF7700")), SuperReady = new(Color.Parse("#FF9C4A"), Color.Parse("#FF3D6E"));

    public enum FaceState
    {
        Well = 0,
        Dying = 1,
        Dead = 2,
        Gone = 3,
    }

    /// <summary>What lies in the frame in place of the face.</summary>
    public FeverMode Fever { get; set; }

    public Sprite? Picture { get; set; }

    public Color FrameColor { get; set; } = Pale;

    public FaceState State { get; set; }

    public float Alpha { get; set; } = 1;

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Alpha <= 0) return;
        Matrix4x4 toWorld = Transform.LocalToWorld;
        list.AddShape(Shape.Box(new Vector2(Outer), OuterCorner) with { Blur = 0.12f }, Matrix4x4.CreateTranslation(0, -0.05f, 0) * toWorld, Faded(Shadow));
        // The frame is a full box; the smaller inside covers all but a border of 0.075 on each
        // side.
        list.AddShape(Shape.Box(new Vector2(Outer), OuterCorner), toWorld, Faded(State == FaceState.Gone ? Pale : FrameColor));
        Shape inside = Shape.Box(new Vector2(Inner), InnerCorner);
        // A fever takes precedence over the picture; without a living picture the inside is plain
        // white.
        if (Fever != FeverMode.None) list.AddShape(inside, toWorld, Fever == FeverMode.SuperFever ? SuperReady : Ready);
        else if (Picture.IsAlive()) list.AddShape(inside, toWorld, Faded(Color.White), Picture.Texture, Picture.Uv);
        else list.AddShape(inside, toWorld, Faded(Color.White));
        // Lies over flame and picture alike, so the state shows during a fever too. Dying draws
        // only a soft rim, the others cover the whole inside.
        if (State == FaceState.Dying) list.AddShape(inside with { Rim = 0.1f, Blur = 0.08f }, toWorld, Low);
        else if (State == FaceState.Dead) list.AddShape(inside, toWorld, Dark.WithAlpha(0.62f));
        else if (State == FaceState.Gone) list.AddShape(inside, toWorld, Pale.WithAlpha(0.78f));
    }

    /// <summary>
    /// Multiplies instead of replacing, so translucent colours keep their proportion: 0.6 at an
    /// Alpha of 0.5 becomes 0.3.
    /// </summary>
    private Color Faded(Color color) => color.WithAlpha(color.A * Alpha);
}
