using System.Globalization;
using System.Text;

namespace Velmo.Engine;

/// <summary>
/// A text that names a material's shader in its first line, and in each further one a value: "_Weight 0.5", "_Color #ff5599",
/// "_Range 0 1 2 3", or "_MainTex ribbon" for the picture of that name beside it.
/// </summary>
public static class MaterialFile
{
    public const string Extension = ".material";

    /// <exception cref="InvalidDataException">A line is damaged, or its picture is not there.</exception>
    public static Material Read(AssetSet set, string name, byte[] data)
    {
        string[] lines = Encoding.UTF8.GetString(data).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (lines.Length == 0) throw new InvalidDataException("it names no shader");
        var material = new Material(Shader.Find(lines[0])) { Name = name };
        foreach (string line in lines.AsSpan(1))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2) throw new InvalidDataException($"\"{line}\" holds no value");
            float[] numbers = Array.ConvertAll(
                words[1..], static word => float.TryParse(word, CultureInfo.InvariantCulture, out float it) ? it : float.NaN);
            if (!numbers.Any(float.IsNaN)) material.Values.Set(words[0], numbers);
            else if (Color.TryParse(words[1], out Color color)) material.Values.Set(words[0], color);
            else if (set.Load<Texture>(words[1]) is { } picture) material.Values.Set(words[0], picture);
            else throw new InvalidDataException($"there is no picture \"{words[1]}\"");
        }

        return material;
    }
}
