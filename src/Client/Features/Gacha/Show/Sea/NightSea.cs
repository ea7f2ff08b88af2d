namespace Velmo;

/// <summary>The stage of a draw. What its painters know of each other stands here.</summary>
public sealed class NightSea : Component
{
    /// <summary>All that breathes comes back after so many seconds, which are two bars of the music: the sea can wait without a seam.</summary>
    public const float Bars = 4;

    private const float FieldOfView = 50;

    [Part] private readonly Camera eye = null!;
    [Part] private readonly Camera below = null!;
    [Part] private readonly SceneObject gatya = null!;

    private readonly RenderTexture mirror = new(1, 1, TextureFormat.RgbaHalf);
    private TimelineDirector director = null!;
    private LoopWaitTimeline waiting = null!;
    private ShowLight light = null!;
    private SealedNote[]? notes;
    private float tappedAt = SeaScore.Tap;

    /// <summary>In the order of the cards.</summary>
    public SealedNote[] Notes => notes ??= [.. gatya.GetComponentsInChildren<SealedNote>(includeInactive: true)];

    /// <summary>The light that wakes under the water.</summary>
    public SeaOmen? Omen { get; set; }

    /// <summary>What the water shows.</summary>
    public SeaReflection? Reflection { get; set; }

    public RenderTexture Mirror => mirror;

    public float Now => (float)director.Time;

    /// <summary>A clock for what breathes: it goes on evenly when a tap sends the show ahead.</summary>
    public float Breath => Now < SeaScore.Tap ? Now : Now - SeaScore.Tap + tappedAt;

    /// <summary>Whether this camera sees what the water mirrors.</summary>
    public bool IsBelow(Camera camera) => camera == below;

    protected override void OnCreated()
    {
        director = SceneObject.FindByPath("Timeline")!.GetComponent<TimelineDirector>()!;
        waiting = director.GetComponent<LoopWaitTimeline>()!;
        light = eye.GetComponent<ShowLight>()!;
        waiting.OnTrigger += RememberTap;
        below.Drawing += Turn;
    }

    protected override void OnDestroyed()
    {
        waiting.OnTrigger -= RememberTap;
        mirror.DestroyImmediate();
    }

    protected override void OnLateUpdate()
    {
        // A narrow window shows all that a wide one does.
        eye.FieldOfView = VelmoCameraAspect.CalculateVerticalFov(FieldOfView);
        float still = 1 - Course.Smooth(Now, SeaScore.Tap, SeaScore.Tap + 0.8f), turn = Breath * MathF.Tau / Bars;
        float sway = MathF.Sin(turn) * still, nod = MathF.Sin(turn + 1.2f) * still;
        Transform boat = eye.SceneObject.Parent!.Transform;
        (boat.LocalPosition, boat.LocalEulerAngles) = (new Vector3(0.16f * sway, 0.06f * nod, 0), new Vector3(0, 0.5f * sway, 0.35f * nod));

        Vector3 from = eye.WorldToScreen(SeaScore.Break);
        light.Rays = new Vector4(from.X / eye.PixelWidth, from.Y / eye.PixelHeight, Reflection?.Rays ?? 0, 0.5f);
    }

    private void RememberTap() => tappedAt = Now;

    /// <summary>The same eye under the water sees what the water shows, upside down.</summary>
    private void Turn(Camera camera)
    {
        mirror.Resize(eye.PixelWidth, eye.PixelHeight);
        (camera.Target, camera.FieldOfView) = (mirror, eye.FieldOfView);
        (Vector3 place, Quaternion look) = (eye.Transform.Position, eye.Transform.Rotation);
        (camera.Transform.Position, camera.Transform.Rotation) = (place with { Y = -place.Y }, new Quaternion(-look.X, look.Y, -look.Z, look.W));
    }
}
