using System.Globalization;

namespace Velmo;

/// <summary>What a player gets or pays, as people write it: "jewel x50", "material 3 x10", "stamp 4", "honor 2 level3".</summary>
public readonly record struct Amount(string Type, int Id = 0, int Quantity = 1, int Level = 1)
{
    /// <summary>Several, with commas between them.</summary>
    /// <exception cref="FormatException">A text that is no such amount.</exception>
    public static Amount[] ParseAll(string text) => Array.ConvertAll(text.Split(',', StringSplitOptions.TrimEntries), Parse);

    public static Amount Parse(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int id = 0, quantity = 1, level = 1;
        foreach (string word in words.Skip(1))
        {
            bool isQuantity = word[0] == 'x', isLevel = word.StartsWith("level", StringComparison.Ordinal);
            string digits = isQuantity ? word[1..] : isLevel ? word["level".Length..] : word;
            if (!int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out int number))
                throw new FormatException($"\"{text}\" is no amount: write \"jewel x50\" or \"material 3 x10\"");
            if (isQuantity) quantity = number;
            else if (isLevel) level = number;
            else id = number;
        }

        return new Amount(words[0], id, quantity, level);
    }

    public UserResource ToResource() => new(Id, Type, Level, Quantity);
}
