namespace Velmo;

public sealed class SeaSky : SeaPainter
{
    private static readonly ValueName RightValue = "_Right", UpValue = "_Up", ForwardValue = "_Forward", BelowValue = "_Below", TimeValue = "_Time";

    private readonly Material material = new(Shader.Find("Velmo/SeaSky"));

    // Both cameras draw the same list again and again: each needs values of its own.
    private readonly ShaderValues above = new(), below = new();

    /// <summary>The colours of the night, from the horizon to the top.</summary>
    public Color[] Night { get; set; } = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        material.Values.Set("_Sky", (Vector4[])[.. Night.Select(static color => color.ToVector4())]);
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        bool isBelow = Sea.IsBelow(camera);
        ShaderValues values = isBelow ? below : above;
        float high = MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2));
        Transform eye = camera.Transform;
        values.Set(RightValue, new Vector4(eye.Right * high * camera.Aspect, 0));
        values.Set(UpValue, new Vector4(eye.Up * high, 0));
        values.Set(ForwardValue, new Vector4(eye.Forward, 0));
        values.Set(BelowValue, isBelow ? 1f : 0);
        values.Set(TimeValue, Sea.Breath);
        AddGround(list, material, values);
    }
}
