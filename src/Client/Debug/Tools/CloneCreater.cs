using System.Globalization;
using System.Text;
using Kt;

namespace Velmo;

/// <summary>Fills the floor of a hall with copies of one thing, ring by ring, and keeps where they stand.</summary>
public sealed class CloneCreater : Component
{
    private const float FirstRing = 9, LastRing = 50, LeastStep = 0.1f, LeastDistance = 1;

    /// <summary>How far a copy may stand from its place in the ring, as a part of the margins.</summary>
    private const float Stray = 0.3f;

    private bool isFull;

    public Template Original { get; set; } = null!;

    /// <summary>Between two rings, in metres.</summary>
    public float Lenmargine { get; set; } = 2;

    /// <summary>Between two copies of a ring, in degrees. Farther rings take a little less.</summary>
    public float Anglemargine { get; set; } = 2;

    /// <summary>How high the floor lies below a place; none beside it.</summary>
    public Func<Vector2, float?> Floor { get; set; } = static _ => 0;

    public static string MapPath => Path.Join(Folders.Persistent, "PenlightMap.csv");

    /// <summary>Places that a map holds: "x,y,z," in each line.</summary>
    public static IEnumerable<Vector3> Read(string map) =>
        from line in map.Split('\n', StringSplitOptions.RemoveEmptyEntries)
        let numbers = line.Split(',')
        where numbers.Length >= 3
        select new Vector3(Parse(numbers[0]), Parse(numbers[1]), Parse(numbers[2]));

    /// <summary>Looks for places anew, fills them with copies and keeps them. There are as many as the floor takes, whatever the number says.</summary>
    public void CreateObject(int num, SceneObject parent)
    {
        Vector3[] places = [.. Scatter()];
        Fill(places, parent);
        var map = new StringBuilder();
        foreach (Vector3 place in places) map.Append(CultureInfo.InvariantCulture, $"{place.X},{place.Y},{place.Z},\n");
        FileUtility.WriteAllBytes(MapPath, Encoding.UTF8.GetBytes(map.ToString()));
    }

    protected override void OnFirstFrame()
    {
        if (!isFull && File.Exists(MapPath)) Fill(Read(File.ReadAllText(MapPath)), SceneObject);
    }

    internal IEnumerable<Vector3> Scatter()
    {
        var random = new RandomNumbers(seed: 1);
        Vector3? last = null;
        for (float ring = FirstRing; ring <= LastRing; ring += MathF.Max(LeastStep, Lenmargine))
        {
            for (float turn = 0; turn <= 360; turn += MathF.Max(LeastStep, Anglemargine - ring * 0.02f))
            {
                (float u, float v) = (random.Range(-Stray, Stray), random.Range(-Stray, Stray));
                (float sine, float cosine) = MathF.SinCos(float.DegreesToRadians(turn + Anglemargine * v));
                Vector2 place = (ring + Lenmargine * u) * new Vector2(cosine, sine);
                if (Floor(place) is not { } height) continue;
                var found = new Vector3(place.X, height, place.Y);
                if (last is { } before && Vector3.Distance(before, found) < LeastDistance) continue;
                last = found;
                yield return found;
            }
        }
    }

    private void Fill(IEnumerable<Vector3> places, SceneObject parent)
    {
        isFull = true;
        foreach (Vector3 place in places) Original.Create(parent).Transform.LocalPosition = place;
    }

    private static float Parse(string number) => float.Parse(number, CultureInfo.InvariantCulture);
}
