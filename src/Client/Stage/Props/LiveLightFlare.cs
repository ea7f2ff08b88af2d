namespace Velmo;

/// <summary>The glare of a lamp. It fades for a camera from which something hides it, which the lamp's own collider tells.</summary>
public sealed class LiveLightFlare : TurningProp
{
    private readonly Dictionary<Camera, View> cameraScale = [];
    private int steps;

    public float Scale { get; set; } = 1;

    /// <summary>The share of the way that it fades in a sixtieth of a second.</summary>
    public float Speed { get; set; } = 0.1f;

    public Color Color { get; set; } = Color.White;

    protected override void OnUpdate()
    {
        if (Time.HasSixtiethStep) steps++;
    }

    /// <summary>A camera may rest in every other frame: it takes its step when it draws next.</summary>
    protected override void OnDrawing(Camera camera)
    {
        View view = cameraScale.GetValueOrDefault(camera, new View(Scale, -1));
        if (view.Step != steps) cameraScale[camera] = view = new View(Fade(view.Scale, IsSeenFrom(camera.Transform.Position)), steps);
        Values!.Set(ShaderPropertyID.COLOR_ID, Color);
        Values.Set(ShaderPropertyID.SCALE_ID, view.Scale);
    }

    private float Fade(float old, bool isSeen) =>
        isSeen ? MathF.Min(old + (Scale - old) * Speed, Scale) : MathF.Max(old - old * Speed, 0);

    private bool IsSeenFrom(Vector3 eye) => Rays.First(eye, Transform.Position - eye)?.Collider.SceneObject == SceneObject;

    private readonly record struct View(float Scale, int Step);
}
