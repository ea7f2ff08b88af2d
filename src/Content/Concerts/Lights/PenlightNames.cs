using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>Which light of the shop is nearest to somebody's colour.</summary>
internal static class PenlightNames
{
    private static readonly Lazy<Row[]> All = new(static () => TableReader.ReadHelper<Row>("penlightColors", Text));

    public static string Text => EmbeddedText.Read("tables/penlightColors.txt");

    /// <returns>A row of the table.</returns>
    public static int Of(int person) => Of(Color.Parse(TraitsReader.All[person].ColourCode));

    /// <inheritdoc cref="Of(int)"/>
    public static int Of(Color color)
    {
        Vector4 wanted = Hue(color);
        return 1 + Array.IndexOf(All.Value, All.Value.MinBy(row => Vector4.Distance(Hue(Color.Parse(row.colorCode)), wanted)));
    }

    /// <summary>Pale and dark ones of a colour are the same lamp.</summary>
    private static Vector4 Hue(Color color)
    {
        float least = MathF.Min(color.R, MathF.Min(color.G, color.B)) * 0.8f;
        var strong = new Vector4(color.R - least, color.G - least, color.B - least, 0);
        return strong / MathF.Max(0.01f, strong.Length());
    }

    internal sealed class Row
    {
        public string unit = "", colorCode = "", name = "", assetbundleName = "", description = "";
        public int characterId;
    }
}
