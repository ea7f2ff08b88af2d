using System.Globalization;
using System.Text;

namespace Velmo;

/// <summary>Where the crowd of a hall stands, and what it looks at. As a text it is a place in each line, and what they look at comes first.</summary>
public sealed record AvatarMap(Vector3 CenterPosition, Vector3[] AvatarPositions)
{
    /// <summary>A damaged line is left out.</summary>
    public static AvatarMap Read(string text)
    {
        List<Vector3> places = [];
        foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] words = line.Split(' ');
            if (words.Length == 3 && Number(words[0]) is { } x && Number(words[1]) is { } y && Number(words[2]) is { } z) places.Add(new Vector3(x, y, z));
        }

        return places.Count == 0 ? new AvatarMap(default, []) : new AvatarMap(places[0], [.. places[1..]]);
    }

    public string Write()
    {
        var text = new StringBuilder();
        foreach (Vector3 it in (IEnumerable<Vector3>)[CenterPosition, .. AvatarPositions]) text.Append(CultureInfo.InvariantCulture, $"{it.X:0.##} {it.Y:0.##} {it.Z:0.##}\n");
        return text.ToString();
    }

    private static float? Number(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float it) && float.IsFinite(it) ? it : null;
}
