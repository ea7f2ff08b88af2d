namespace Velmo;

/// <summary>Fills a place before a stage with people, row behind row, and gives the renderer beside it their mesh.</summary>
public sealed class PenlightCrowd : Component
{
    private Mesh? mesh;

    public int Rows { get; set; } = 14;

    /// <summary>How many stand in a row.</summary>
    public int Seats { get; set; } = 28;

    /// <summary>Metres between two in a row.</summary>
    public float Gap { get; set; } = 0.64f;

    /// <summary>Metres from row to row.</summary>
    public float Depth { get; set; } = 0.7f;

    /// <summary>The middle of the first row.</summary>
    public Vector3 First { get; set; }

    protected override void OnCreated()
    {
        var random = new RandomNumbers(Rows * Seats);
        var people = new Vector3[Rows * Seats];
        for (int i = 0; i < people.Length; i++)
        {
            (int row, int seat) = (i / Seats, i % Seats);
            float x = (seat - (Seats - 1) / 2f + row % 2 * 0.5f - 0.25f) * Gap + random.Range(-0.2f, 0.2f) * Gap;
            people[i] = First + new Vector3(x, random.Range(-0.12f, 0.06f), row * Depth + random.Range(-0.2f, 0.2f) * Depth);
        }

        if (this.GetComponent<MeshRenderer>() is { } renderer) renderer.Mesh = mesh = PenlightMesh.CreateCrowd(people);
    }

    protected override void OnDestroyed() => mesh?.DestroyImmediate();
}
