using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>What a page says of the light of a passage, such as "one blue lamp" or "gold pink beams". What it leaves out stays as it is by rule.</summary>
internal sealed record LightWish(IReadOnlyList<Color> Colors, float? Amount, bool HasLamps, bool HasBeams)
{
    private static readonly Dictionary<string, float> Amounts = new() { ["no"] = 0, ["one"] = 0.125f, ["few"] = 0.4f, ["half"] = 0.5f, ["all"] = 1 };

    /// <summary>It names lamps or beams: the others stay dark.</summary>
    public bool Chooses => HasLamps || HasBeams;

    /// <exception cref="FormatException">It names the word that means nothing.</exception>
    public static LightWish Parse(string[] words)
    {
        var colors = new List<Color>();
        float? amount = null;
        bool hasLamps = false, hasBeams = false;
        foreach (string word in words)
        {
            if (LightNames.Colors.TryGetValue(word, out Color color)) colors.Add(color);
            else if (Amounts.TryGetValue(word, out float share)) amount = share;
            else if (word is "lamp" or "lamps") hasLamps = true;
            else if (word is "beam" or "beams") hasBeams = true;
            else throw new FormatException($"\"{word}\" is no light; there are {string.Join(", ", LightNames.Colors.Keys)}, {string.Join(", ", Amounts.Keys)}, lamps, beams");
        }

        return new LightWish(colors, amount, hasLamps, hasBeams);
    }
}
