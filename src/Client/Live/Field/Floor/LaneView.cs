namespace Velmo;

/// <summary>The floor under the notes. It narrows upwards, and is as opaque as the player likes it.</summary>
public sealed class LaneView : Component
{
    private const float PixelsPerUnit = 100;

    private static readonly ValueName Opacity = "_Opacity", Fever = "_Fever";

    private readonly ShaderValues values = new();
    private Mesh? mesh;

    /// <summary>A hundredth of a unit each: the picture is painted by a shader, in any size.</summary>
    public Vector2 Pixels { get; set; } = new(1024, 2048);

    /// <summary>The widths of the upper and the lower edge, as shares of the whole width.</summary>
    public float TopRange { get; set; } = 0.1f;

    public float BottomRange { get; set; } = 1;

    /// <summary>How far up the whole width is reached, as a share of the height.</summary>
    public float SideRange { get; set; } = 0.05f;

    public int SortingOrder { get; set; } = FieldOrder.Floor;

    public void Setup(Color color)
    {
        mesh = CreateMesh(color);
        MeshRenderer renderer = SceneObject.AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shader.Find("Velmo/LaneFloor")));
        (renderer.SortingOrder, renderer.Values) = (SortingOrder, values);
    }

    /// <summary>Fades it in and out, from 0 to 1.</summary>
    public void SetFade(float alpha) => values.Set(Opacity, alpha);

    /// <summary>Lets the lanes glow like gold, from 0 to 1.</summary>
    public void SetFever(float part) => values.Set(Fever, part);

    public Mesh CreateMesh(Color color)
    {
        Vector2 size = Pixels / PixelsPerUnit;
        ReadOnlySpan<Vector2> places =
        [
            new(0.5f - TopRange / 2, 1), new(0.5f + TopRange / 2, 1), new(0.5f - BottomRange / 2, 0), new(0.5f + BottomRange / 2, 0),
            new(0, SideRange), new(1, SideRange),
        ];
        var positions = new Vector3[places.Length];
        for (int i = 0; i < places.Length; i++) positions[i] = new Vector3((places[i] - new Vector2(0.5f)) * size, 0);

        var floor = new Mesh { Name = "Lane" };
        floor.SetPositions(positions);
        floor.SetUv(0, places);
        floor.SetColors([color, color, color, color, color, color]);
        floor.SetTriangles([0, 1, 2, 1, 3, 2, 4, 0, 2, 5, 3, 1]);
        return floor;
    }

    protected override void OnDestroyed() => mesh.OrNone()?.Destroy();
}
