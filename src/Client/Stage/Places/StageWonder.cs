namespace Velmo;

/// <summary>
/// Many small things on their way: lanterns that rise, water of a fountain, petals, paper. Where each of them is follows from the song's time
/// alone, so a moment is the same picture however one came there.
/// </summary>
public sealed class StageWonder : StageProp
{
    private static readonly ValueName Amounts = "_SpeckAmount", Forces = "_SpeckForces", Forms = "_SpeckForms";

    private Mesh? mesh;
    private StageWonder? above;

    /// <summary>How many of them there are: 0 is none, 1 is all. Whatever hangs below another one has as many as that.</summary>
    public float Amount { get; set; }

    public int Count { get; set; } = 100;

    /// <summary>Things of one group begin in one place at the same time, as sparks of a firework do.</summary>
    public int Group { get; set; } = 1;

    /// <summary>One corner of the space in which they begin.</summary>
    public Vector3 From { get; set; }

    /// <summary>The opposite corner.</summary>
    public Vector3 To { get; set; }

    /// <summary>How they set out, in metres a second.</summary>
    public Vector3 Way { get; set; }

    /// <summary>How far each one's way may differ.</summary>
    public Vector3 Spread { get; set; }

    /// <summary>Each sets out at the same speed, anywhere within its spread.</summary>
    public bool IsRound { get; set; }

    /// <summary>How fast they fall faster.</summary>
    public float Gravity { get; set; }

    /// <summary>How soon the air stops them.</summary>
    public float Drag { get; set; }

    /// <summary>How far they swing aside.</summary>
    public float Sway { get; set; }

    /// <summary>Turns in a second: flat things show their edge in between.</summary>
    public float Spin { get; set; }

    /// <summary>Seconds that each leaves behind it as a streak of light.</summary>
    public float Trail { get; set; }

    /// <summary>Seconds until each begins anew.</summary>
    public float Life { get; set; } = 10;

    /// <summary>In metres.</summary>
    public float Size { get; set; } = 0.1f;

    /// <summary>How many pictures stand side by side on the material's.</summary>
    public int Cells { get; set; } = 1;

    /// <summary>Colours to choose from.</summary>
    public Color[] Colors { get; set; } = [Color.White];

    protected override void OnFirstFrame()
    {
        above = SceneObject.Parent?.GetComponent<StageWonder>();
        if (Renderer is MeshRenderer renderer) renderer.Mesh = mesh = CreateMesh();
    }

    protected override void OnLateUpdate()
    {
        if (Values is not { } values) return;
        values.Set(Amounts, above?.Amount ?? Amount);
        values.Set(ShaderPropertyID.LOCAL_TIME_ID, LiveMonitor.MusicTime);
        values.Set(Forces, new Vector4(Gravity, Drag, Sway, Spin));
        values.Set(Forms, new Vector4(Size, Cells, Trail, 0));
    }

    protected override void OnDestroyed() => mesh?.DestroyImmediate();

    private Mesh CreateMesh()
    {
        var random = new RandomNumbers(Count);
        int corners = Count * 4;
        Vector3[] places = new Vector3[corners], ways = new Vector3[corners];
        Vector2[] lives = new Vector2[corners], forms = new Vector2[corners];
        var colors = new Color[corners];
        (Vector3 place, Vector2 life, float chance) = (default, default, 0);
        for (int i = 0; i < Count; i++)
        {
            if (i % Group == 0)
            {
                place = new Vector3(random.Range(From.X, To.X), random.Range(From.Y, To.Y), random.Range(From.Z, To.Z));
                life = new Vector2(Life * random.Range(0.8f, 1.2f), random.Range(0f, 1));
                chance = random.Range(0f, 1);
            }

            var own = new Vector3(random.Range(-1f, 1), random.Range(-1f, 1), random.Range(-1f, 1));
            if (IsRound) own = Vector3.Normalize(own + new Vector3(0, 0, 1e-4f));
            int first = i * 4;
            places.AsSpan(first, 4).Fill(place);
            ways.AsSpan(first, 4).Fill(Way + own * Spread);
            lives.AsSpan(first, 4).Fill(life);
            forms.AsSpan(first, 4).Fill(new Vector2(random.Range(0.7f, 1.3f), random.Range(0, Cells) + random.Range(0f, 0.99f)));
            colors.AsSpan(first, 4).Fill(Colors[(Group > 1 ? i / Group : i) % Colors.Length].WithAlpha(chance));
        }

        var made = new Mesh { Name = "specks" };
        made.SetPositions(places);
        made.SetNormals(ways);
        made.SetUv(1, lives);
        made.SetUv(2, forms);
        made.SetColors(colors);
        MeshParts.SetQuads(made);
        return made;
    }
}
