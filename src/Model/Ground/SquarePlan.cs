using System.Globalization;

namespace Velmo;

/// <summary>What stands where on the square before the hall, and where one can walk: the page "square.txt" beside this class.</summary>
public sealed class SquarePlan
{
    private const string File = "ground/square.txt";

    /// <summary>Nobody brushes what stands there.</summary>
    private const float Margin = 0.15f;

    private const float FieldSize = 0.25f;
    private const int Columns = 74, Rows = 61;

    /// <summary>Nearer to the viewer nobody walks: the camera stays, and they would stand before it.</summary>
    private static readonly Vector2 Corner = new(-9.25f, -2.75f);
    private static readonly Lazy<SquarePlan> shared = new(static () => Read(Text));

    private SquarePlan(IReadOnlyList<SquareThing> things, ILookup<string, Vector2> spots, Vector2 arrival)
    {
        (Things, Spots, Arrival) = (things, spots, arrival);
        Ring = things.First(static it => it.Kind == "ring").Place;
        Ground = CreateGround();
    }

    public static SquarePlan Instance => shared.Value;

    public static string Text
    {
        get
        {
            using var reader = new StreamReader(typeof(SquarePlan).Assembly.GetManifestResourceStream(File)!);
            return reader.ReadToEnd();
        }
    }

    public IReadOnlyList<SquareThing> Things { get; }

    /// <summary>Where people like to be, by name.</summary>
    public ILookup<string, Vector2> Spots { get; }

    public Vector2 Arrival { get; }

    public Vector2 Ring { get; }

    /// <summary>Searches change it: whoever walks on another thread needs one of their own, by <see cref="CreateGround"/>.</summary>
    public Fields Ground { get; }

    public Fields CreateGround() => new(Columns, Rows, FieldSize, Corner, at => !Things.Any(it => it.Covers(at, Margin) || it.Hides(at)), Arrival);

    /// <summary>How high the ground is: the floor of the ring lies a little above the stones.</summary>
    public float HeightAt(Vector2 place) => Vector2.Distance(place, Ring) < SquareThing.RingRadius + Margin ? SquareThing.FloorHeight : 0;

    /// <exception cref="FormatException">Names the line at fault.</exception>
    public static SquarePlan Read(string text)
    {
        var (things, spots, arrival) = (new List<SquareThing>(), new List<(string Name, Vector2 Place)>(), default(Vector2));
        foreach (string line in text.Split('\n').Select(static line => line.Trim()).Where(static line => line.Length > 0 && line[0] != '#'))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            int at = words[0] == "spot" ? 2 : 1;
            if (words.Length < at + 2) throw new FormatException($"\"{line}\" has no place");
            var place = new Vector2(Number(at), Number(at + 1));
            if (words[0] == "spot") spots.Add((words[1], place));
            else if (words[0] == "arrival") arrival = place;
            else if (SquareThing.Kinds.Contains(words[0])) things.Add(new SquareThing(words[0], place, words.Length > at + 2 ? Number(at + 2) : 0));
            else throw new FormatException($"there is no \"{words[0]}\", but {string.Join(", ", SquareThing.Kinds)}");

            float Number(int index) => float.TryParse(words[index], CultureInfo.InvariantCulture, out float number) ? number : throw new FormatException($"\"{words[index]}\" in \"{line}\" is no number");
        }

        return new SquarePlan(things, spots.ToLookup(static it => it.Name, static it => it.Place), arrival);
    }
}
