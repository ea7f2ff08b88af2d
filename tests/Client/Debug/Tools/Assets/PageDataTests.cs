/*
 * Checks how PageData reads its lines: title, type, asset paths and an optional thumbnail, parted
 * by "|".
 */
namespace Velmo.Client.Tests;

public class PageDataTests
{
    [Fact]
    public void Each_line_is_a_page_and_one_that_makes_no_sense_is_named()
    {
        // The "#" line and the empty end give no page. A comma in the title becomes a line break,
        // and spaces part the paths.
        PageData page = Assert.Single(PageData.ReadAll("# words\nHarbour,at dusk | Image | a/ b/\n"));
        Assert.Equal(("Harbour\nat dusk", PageData.PageType.Image), (page.Title, page.Type));
        Assert.Equal(["a/", "b/"], page.AssetBundlePaths);
        // The fourth column names the thumbnail; the word "none" gives an empty name and sets
        // IsSimpleThumbnail instead.
        PageData[] others = PageData.ReadAll("Cards | Card | card/{0} | card_normal\nLong ones | Image | a/ | none");
        Assert.Equal([("card_normal", false), ("", true)], others.Select(static it => (it.ThumbnailName, it.IsSimpleThumbnail)));
        Assert.Contains("Odd | Nothing", Assert.Throws<FormatException>(static () => PageData.ReadAll("Odd | Nothing | a")).Message);
    }
}
