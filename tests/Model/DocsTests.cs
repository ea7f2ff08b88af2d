using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Velmo.Model.Tests;

public sealed partial class DocsTests
{
    [Fact]
    public void Every_link_between_the_pages_leads_somewhere()
    {
        string root = Path.GetFullPath(Path.Join(Path.GetDirectoryName(SourceFile()), "../.."));
        string[] pages = [Path.Join(root, "README.md"), .. Directory.GetFiles(Path.Join(root, "docs"), "*.md", SearchOption.AllDirectories)];
        string[] dead =
        [
            .. from page in pages
               from link in Links().Matches(File.ReadAllText(page))
               let target = link.Groups[1].Value
               where !target.Contains("://", StringComparison.Ordinal) && !Path.Exists(Path.Join(Path.GetDirectoryName(page), target))
               select $"{Path.GetRelativePath(root, page)}: {target}",
        ];
        Assert.Empty(dead);
    }

    private static string SourceFile([CallerFilePath] string path = "") => path;

    /// <summary>Without the heading that a link may name.</summary>
    [GeneratedRegex(@"\]\(([^)#\s]+)")]
    private static partial Regex Links();
}
