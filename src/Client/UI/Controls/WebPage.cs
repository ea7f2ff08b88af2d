/*
 * Picks headings, paragraphs, list items, links and pictures out of HTML with regular expressions,
 * without building a tree. Read walks the matches of Parts in page order, cleans their text with
 * TextOf and looks for links inside each block. It is lazy: the matching goes on only as the
 * caller enumerates.
 */
using System.Net;
using System.Text.RegularExpressions;

namespace Velmo.UI;

/// <summary>The few things that the game shows of a web page, in their order. Whatever else it holds is left out.</summary>
internal static partial class WebPage
{
    private const RegexOptions Options = RegexOptions.IgnoreCase | RegexOptions.Singleline;

    public enum Kind
    {
        Title, Heading, Paragraph, Item, Link, Picture,
    }

    public static IEnumerable<(Kind Kind, string Text, string Address)> Read(string html)
    {
        foreach (Match part in Parts().Matches(html))
        {
            if (part.Groups["picture"] is { Success: true } picture)
            {
                yield return (Kind.Picture, "", WebUtility.HtmlDecode(picture.Value));
                continue;
            }

            string inner = part.Groups["inner"].Value;
            string text = TextOf(inner);
            // A block that holds only links yields no text of its own: "<p><a
            // href="x">More</a></p>" gives one Link, while "<p>See <a href="x">more</a></p>" gives
            // the Paragraph "See more" and then the Link "more".
            if (text.Length > 0 && TextOf(Links().Replace(inner, "")).Length > 0) yield return (KindOf(part.Groups["tag"].Value.ToLowerInvariant()), text, "");
            foreach (Match link in Links().Matches(inner))
                yield return (Kind.Link, TextOf(link.Groups["inner"].Value), WebUtility.HtmlDecode(link.Groups["to"].Value));
        }
    }

    /// <summary>
    /// Tags go before entities are decoded, so that an encoded "&amp;lt;b&amp;gt;" survives as
    /// visible text.
    /// </summary>
    private static string TextOf(string html) => WebUtility.HtmlDecode(Spaces().Replace(Tags().Replace(html, ""), " ")).Trim();

    private static Kind KindOf(string tag) => tag switch
    {
        "h1" => Kind.Title,
        "li" => Kind.Item,
        "p" => Kind.Paragraph,
        _ => Kind.Heading,
    };

    /// <summary>
    /// The \b keeps "&lt;p" from matching "&lt;pre", and \k&lt;tag&gt; ends a block only at the
    /// closing tag of its own kind.
    /// </summary>
    [GeneratedRegex("""<(?<tag>h[1-6]|p|li)\b[^>]*>(?<inner>.*?)</\k<tag>>|<img\b[^>]*?\bsrc="(?<picture>[^"]*)"[^>]*>""", Options)]
    private static partial Regex Parts();

    [GeneratedRegex("""<a\b[^>]*?\bhref="(?<to>[^"]*)"[^>]*>(?<inner>.*?)</a>""", Options)]
    private static partial Regex Links();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tags();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();
}
