namespace Velmo;

/// <summary>Draws a bar between each two notes that are to be played at the same time, as long as both are still coming.</summary>
public sealed class PairNoteLineView : Component
{
    /// <summary>Bars in a frame; further pairs wait.</summary>
    public const int PoolCount = 50;

    private const int BarVertices = 4;
    private const float HalfHeight = 0.2f;

    private static readonly Predicate<INote> IsOver = static note =>
        note.State > NoteState.Playing || note.PairNote!.State >= NoteState.InputBegan;

    private readonly Vector3[] vertices = new Vector3[PoolCount * BarVertices];
    private readonly List<INote> pairNotes = new(PoolCount);
    private readonly Mesh mesh = new() { Name = "PairNoteLine" };

    /// <summary>Four corners for each bar: upper left, upper right, lower left, lower right. All are 0 where there is none.</summary>
    public ReadOnlySpan<Vector3> Bars => vertices;

    public void Setup()
    {
        var uv = new Vector2[vertices.Length];
        for (int i = 0; i < uv.Length; i++) uv[i] = new Vector2(i % 2, i / 2 % 2);
        mesh.SetPositions(vertices);
        mesh.SetUv(0, uv);
        mesh.SetTriangles(MeshParts.Repeat([0, 1, 2, 2, 1, 3], BarVertices, PoolCount));
        MeshParts.Show(this, mesh, "Materials/Live/PairNoteLine", FieldOrder.PairBars);
    }

    /// <summary>Takes a pair by its left note, and nothing else.</summary>
    public void Add(INote note)
    {
        if (note.PairNote is { } pair && note.LaneStart < pair.LaneStart && HasBar(note) && HasBar(pair)) pairNotes.Add(note);
    }

    public void Clear()
    {
        pairNotes.Clear();
        Rebuild();
    }

    public void Excute()
    {
        if (pairNotes.Count == 0) return;
        pairNotes.RemoveAll(IsOver);
        Rebuild();
    }

    protected override void OnDestroyed() => mesh.Destroy();

    private static bool HasBar(INote note) => note.Category is not (NoteCategory.Hidden or NoteCategory.Connection);

    private void Rebuild()
    {
        for (int i = 0; i < PoolCount; i++)
        {
            Span<Vector3> corners = vertices.AsSpan(i * BarVertices, BarVertices);
            if (i < pairNotes.Count && pairNotes[i].State == NoteState.Playing) Write(corners, pairNotes[i]);
            else corners.Clear();
        }

        mesh.SetPositions(vertices);
    }

    private static void Write(Span<Vector3> corners, INote note)
    {
        float view = LiveConfig.GetNoteViewProgress(note.Progress);
        var left = new Vector3(FieldPlace.Recede(FieldPlace.OnLine(note.LaneStart, note.LaneEnd), view), 0);
        var right = new Vector3(FieldPlace.Recede(FieldPlace.OnLine(note.PairNote!.LaneStart, note.PairNote.LaneEnd), view), 0);
        var up = new Vector3(0, HalfHeight * view, 0);
        (corners[0], corners[1], corners[2], corners[3]) = (left + up, right + up, left - up, right - up);
    }
}
