using System.Text;
using System.Xml.Linq;
using Velmo.Content.Drawing;

namespace Velmo.Content.Draws;

/// <summary>Writes the words before the pictures of a draw's banner: its name first, then who is featured.</summary>
internal static class BannerPages
{
    private const string Template = "GachaBannerPage", Word = "GachaBannerWord", Line = "GachaBannerLine";

    /// <summary>Letters as large as on a poster, and the width that a line has.</summary>
    private const int Largest = 150, Smaller = 80;
    private const float LineWidth = 1100;

    /// <summary>Letters in a line, unless a single word has more.</summary>
    private const int Longest = 10;

    /// <summary>Added to the bundle with the pictures "page_1", "page_2" and so on.</summary>
    public static void AddTo(Output output, MasterGacha draw, IEnumerable<Card[]> featured)
    {
        string bundle = AssetBundleNames.GetGachaScreenName(draw.assetbundleName);
        Card[][] pages = [.. featured];
        for (int i = 0; i < pages.Length; i++)
        {
            XElement page = new(Template, new XAttribute("picture", $"page_{i + 1}"), i == 0 ? NameOf(draw) : FeaturedOn(pages[i]));
            output.Add(bundle, $"screen_{i + 1}.xml", Encoding.UTF8.GetBytes(page.ToString()));
        }

        string list = string.Join('\n', Enumerable.Range(1, pages.Length).Select(static number => $"screen_{number}"));
        output.Add(bundle, "GachaData.txt", Encoding.UTF8.GetBytes(list));
    }

    /// <summary>Short lines like on a poster, the last one smaller and in another colour.</summary>
    private static XElement[] NameOf(MasterGacha draw)
    {
        List<string> lines = [];
        foreach (string word in draw.name!.Split(' '))
        {
            if (lines.Count > 0 && lines[^1].Length + word.Length < Longest) lines[^1] += ' ' + word;
            else lines.Add(word);
        }

        return
        [
            .. lines.SkipLast(1).Select(static line => WordOf(line, Largest)),
            WordOf(lines[^1], lines.Count == 1 ? Largest : Smaller, "#FFE08A"),
            new(Line, new XAttribute("text", draw.gachaInformation?.summary ?? "")),
        ];
    }

    private static XElement[] FeaturedOn(Card[] cards) =>
        [.. cards.SelectMany(static card => (XElement[])[WordOf(card.Title, Smaller, "#FFE08A"), new(Line, new XAttribute("text", new string('★', card.Rarity)))])];

    private static XElement WordOf(string text, int size, string color = "white") =>
        new(Word, new XAttribute("text", text), new XAttribute("size", (int)Math.Min(size, LineWidth / text.Length)), new XAttribute("color", color));
}
