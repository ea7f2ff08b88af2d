/*
 * Checks that links in README.md and the pages under docs lead to a path that exists and, where a
 * heading is named, to a heading in that page. The pages are read from the source tree, which is
 * found through the path of this source at compile time. Links yields page and heading, and Exists
 * compares the heading with the anchors that ToAnchor makes.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Velmo.Model.Tests;

public sealed partial class DocsTests
{
    [Fact]
    public void Every_link_between_the_pages_leads_somewhere()
    {
        // Two folders up from tests/Model is the root of the repository, so moving this class to
        // another depth means changing "../..".
        string root = Path.GetFullPath(Path.Join(Path.GetDirectoryName(SourceFile()), "../.."));
        string[] pages = [Path.Join(root, "README.md"), .. Directory.GetFiles(Path.Join(root, "docs"), "*.md", SearchOption.AllDirectories)];
        // Dead links are gathered first, so that one failure lists them together. An empty target
        // such as "#heading" means the page it stands in; targets with "://" are left out.
        string[] dead =
        [
            .. from page in pages
               from link in Links().Matches(File.ReadAllText(page))
               let target = link.Groups["page"].Value
               let heading = link.Groups["heading"].Value
               where !target.Contains("://", StringComparison.Ordinal) && !Exists(target.Length == 0 ? page : Path.Join(Path.GetDirectoryName(page), target), heading)
               select $"{Path.GetRelativePath(root, page)}: {target}#{heading}",
        ];
        Assert.Empty(dead);
    }

    private static bool Exists(string path, string heading) =>
        Path.Exists(path) && (heading.Length == 0 || Headings().Matches(File.ReadAllText(path)).Any(found => ToAnchor(found.Groups[1].Value) == heading));

    /// <summary>"Who joins in, and when" is linked as "#who-joins-in-and-when".</summary>
    private static string ToAnchor(string heading) => Marks().Replace(heading.ToLowerInvariant(), "").Replace(' ', '-');

    /// <summary>
    /// The compiler fills in the caller's path, so the tests need the sources where they were
    /// built.
    /// </summary>
    private static string SourceFile([CallerFilePath] string path = "") => path;

    /// <summary>
    /// The page ends at a "#", a space or the closing bracket, so a title after the address isn't
    /// taken for part of it.
    /// </summary>
    [GeneratedRegex(@"\]\((?<page>[^)#\s]*)(#(?<heading>[^)\s]+))?")]
    private static partial Regex Links();

    [GeneratedRegex("^#+ (.+)$", RegexOptions.Multiline)]
    private static partial Regex Headings();

    /// <summary>
    /// Spaces stay here and become hyphens one by one: "Build &amp; run" loses its "&amp;" and
    /// turns into "build--run".
    /// </summary>
    [GeneratedRegex(@"[^\w\s-]")]
    private static partial Regex Marks();
}
