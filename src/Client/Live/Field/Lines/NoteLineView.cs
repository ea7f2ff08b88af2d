namespace Velmo;

/// <summary>
/// Draws the ribbons of all holds in view, in buffers that are made once. A ribbon is a row of pieces, each as wide as its lanes and a soft
/// edge on both sides.
/// </summary>
public sealed class NoteLineView : Component
{
    /// <summary>Pieces in a frame. A part of a ribbon that does not fit is not drawn, nor is any after it.</summary>
    public const int PoolCount = 500;

    private const int PieceVertices = 4;
    private const float EdgeWidth = 0.4f, PulsesASecond = 2;

    private static readonly Color PressColor = Color.White, ReleaseColor = Color.Lerp(PressColor, new Color(0, 0.2666f, 0.1333f), 0.4f);

    private readonly Vector3[] vertices = new Vector3[PoolCount * PieceVertices];
    private readonly Color[] colors = new Color[PoolCount * PieceVertices];
    private readonly Vector2[] bodies = new Vector2[PoolCount * PieceVertices];
    private readonly Vector2[] status = new Vector2[PoolCount * PieceVertices];
    private readonly RibbonPoint[] points = new RibbonPoint[RibbonCurve.MostPoints];
    private readonly List<LongNote> longNotes = new(64);
    private readonly Mesh mesh = new() { Name = "NoteLine" };
    private float displayTime;
    private int meshCount;
    private Color color;
    private Vector2 statusValue;

    /// <summary>The pieces of this frame, four corners each: near left, far left, near right, far right.</summary>
    public ReadOnlySpan<Vector3> Pieces => vertices.AsSpan(0, meshCount * PieceVertices);

    /// <summary>For each corner a tint, and what the shader makes of it: the pulse of a held ribbon, and 1 for a critical one.</summary>
    public (Color Tint, Vector2 Status) LookOf(int corner) => (colors[corner], status[corner]);

    public void Setup(LiveSettingData settingData)
    {
        displayTime = LiveConfig.GetNoteDisplayOffsetTime(settingData.NoteSpeed);
        mesh.SetTriangles(MeshParts.Repeat([0, 1, 2, 1, 3, 2], PieceVertices, PoolCount));
        MeshParts.Show(this, mesh, "Materials/Live/LongNoteLine", FieldOrder.Ribbons);
        Upload();
    }

    public void Add(LongNote note) => longNotes.Add(note);

    public void Remove(LongNote note) => longNotes.Remove(note);

    public void Clear()
    {
        longNotes.Clear();
        Excute(0);
    }

    /// <param name="time">Chart time, in seconds.</param>
    public void Excute(float time)
    {
        int before = meshCount;
        meshCount = 0;
        foreach (LongNote note in longNotes)
            if (!TryDraw(note, time)) break;
        if (before == 0 && meshCount == 0) return;
        if (meshCount < before) Array.Clear(vertices, meshCount * PieceVertices, (before - meshCount) * PieceVertices);
        Upload();
    }

    protected override void OnDestroyed() => mesh.Destroy();

    private bool TryDraw(LongNote hold, float time)
    {
        bool isHeld = hold.State >= NoteState.Input;
        float pulse = isHeld ? 0.5f - 0.5f * MathF.Cos(MathF.Tau * PulsesASecond * (time - hold.Time)) : 0;
        statusValue = new Vector2(pulse, hold.Type == NoteType.Critical ? 1 : 0);
        color = hold.State == NoteState.Release ? ReleaseColor : PressColor;

        IReadOnlyList<INote> parts = hold.ViewNoteList;
        INote from = parts[0];
        for (int i = 1; i < parts.Count; i++)
        {
            INote to = parts[i];
            if (to.IsSkip) continue;
            int count = RibbonCurve.Sample(from, to, time, displayTime, points);
            if (meshCount + count > PoolCount) return false;
            for (int piece = 1; piece < count; piece++) Write(points[piece - 1], points[piece]);
            from = to;
        }

        return true;
    }

    private void Write(in RibbonPoint near, in RibbonPoint far)
    {
        int first = meshCount++ * PieceVertices;
        WriteAcross(first, near);
        WriteAcross(first + 1, far);
    }

    /// <summary>Near and far corners alternate.</summary>
    private void WriteAcross(int first, in RibbonPoint point)
    {
        var edge = new Vector2(EdgeWidth * point.View, 0);
        vertices[first] = new Vector3(point.Left - edge, 0);
        vertices[first + 2] = new Vector3(point.Right + edge, 0);
        for (int i = first; i <= first + 2; i += 2)
            (colors[i], bodies[i], status[i]) = (color, new Vector2(point.Left.X, point.Right.X), statusValue);
    }

    private void Upload()
    {
        mesh.SetPositions(vertices);
        mesh.SetColors(colors);
        mesh.SetUv(1, bodies);
        mesh.SetUv(2, status);
    }
}
