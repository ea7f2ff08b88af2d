namespace Velmo;

/// <summary>A part of the picture, nearer than life, between two strings that part.</summary>
public sealed class CloseUp : CardPainter
{
    /// <summary>Bands are painted a little higher than they are shown, so that the picture can move in them.</summary>
    private const float Spare = 1.1f;

    private const int StringPoints = 41;

    private static readonly ValueName NightValue = "_Night", LampValue = "_Lamp", LightValue = "_Light";

    private readonly Material art = new(Shader.Find("Velmo/CardArt"));
    private readonly ShaderValues ofPlace = new();

    /// <summary>Where the band lies and how high it is when it is open.</summary>
    public float Y { get; set; }

    public float Band { get; set; } = 2.5f;

    /// <summary>0 is a single string.</summary>
    public float Open { get; set; }

    /// <summary>How much of the night lies on it, and how far the lamp reaches that leaves the middle free.</summary>
    public float Night { get; set; } = 0.9f;

    public float Lamp { get; set; } = 0.9f;

    /// <summary>Of the strings.</summary>
    public Color Light { get; set; } = Color.White;

    /// <summary>The picture drifts this way.</summary>
    public float Drift { get; set; } = 1;

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Open > 0.004f && Person is not null)
        {
            if (Ground is not null) DrawLayer(list, camera, Ground, -0.5f, ofPlace);
            DrawLayer(list, camera, Person, 1, art.Values);
        }

        DrawString(list, camera, -1);
        DrawString(list, camera, 1);
    }

    /// <param name="depth">What is near moves more.</param>
    private void DrawLayer(DrawList list, Camera camera, Texture layer, float depth, ShaderValues values)
    {
        float wide = WideFor(camera) * 1.06f, aspect = (float)layer.Width / layer.Height;
        // It comes nearer all the time. A very wide window sees less of its height.
        float shown = (1 - 0.03f * Age) / Spare, across = shown * wide / Band / aspect;
        if (across > 1) (shown, across) = (shown / across, 1);
        var middle = new Vector2(0.5f + Math.Clamp(Drift * depth * 0.012f * (Age - 0.5f), (across - 1) / 2, (1 - across) / 2), 0.5f);
        values.Set(NightValue, Color with { A = Night });
        values.Set(LampValue, new Vector4(0.5f, 0.5f, Lamp, aspect));
        values.Set(LightValue, 1f);
        Span<Vertex> corners = list.AddQuads(layer, 1, art, values);
        Place(corners, new Vector3(0, Y, Distance), new Vector3(wide / 2, 0, 0), new Vector3(0, Band * Open / 2, 0), Color.White);
        foreach (ref Vertex corner in corners) corner.Uv = middle + (corner.Uv - new Vector2(0.5f)) * new Vector2(across, shown * Open);
    }

    private void DrawString(DrawList list, Camera camera, int side)
    {
        Span<(Vector3, float)> points = stackalloc (Vector3, float)[StringPoints];
        float wide = WideFor(camera) * 1.1f, runs = Course.Out(Age, 0, 0.2f), shake = Course.Strike(Age, 0.1f, 0.3f) * 0.09f;
        for (int i = 0; i < StringPoints; i++)
        {
            float u = (float)i / (StringPoints - 1);
            float y = Y + side * Band * Open / 2 + shake * MathF.Sin(Age * 80) * MathF.Sin(u * MathF.Tau);
            points[i] = (new Vector3((u - 0.5f) * wide, y, Distance - 0.01f), u <= runs ? 1.1f : 0);
        }

        AddThread(list, camera, points, 0.03f, Light);
    }
}
