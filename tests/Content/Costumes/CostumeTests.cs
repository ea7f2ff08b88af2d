/*
 * Checks that CostumeReader turns a short page into a costume, refuses pages with faults, and that
 * the colours of a costume share one mesh. The first two tests work on the sample Page, whole or
 * with one piece of text replaced. The last runs over each costume that the reader knows and
 * builds its clothes through SolidPerson.
 */
using Velmo.Content.Costumes;
using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Content.Tests;

public sealed class CostumeTests
{
    /// <summary>
    /// The refusal test replaces pieces of this text. If a piece no longer occurs here, the page
    /// stays valid, nothing is thrown and that case fails.
    /// </summary>
    private const string Page = """
        costume 9 Rain Coat for fernhouse Greta
        designer Finn
        price coin x500, material 2
        rank 3
        colours Deep Sea #33bbee | Moss #5f9a4a
        top #ffffff
        sleeves colour cuff colour-light
        skirt colour length 80
        trousers #444466
        shoes #444466
        """;

    public static TheoryData<string> Names => [.. CostumeReader.All.Select(static page => page.Name)];

    [Fact]
    public void A_few_lines_are_a_costume()
    {
        CostumePage page = CostumeReader.Read(Page);
        Assert.Equal((9, "Rain Coat", 13, 3, false), (page.Id, page.Name, page.Designer, page.Rank, page.HasHeadwear));
        Assert.Equal([5, 6, 7, 8, 17], page.Wearers);
        Assert.Equal(["Deep Sea", "Moss"], page.Colours.Select(static colour => colour.Name));
        // "x500" gives a quantity of 500, while "material 2" has no such mark and counts as 1.
        Assert.Equal([500, 1], page.Price.Select(static amount => amount.Quantity));
        // Colours are counted from 0, so 1 is Moss, and the word "colour" on the skirt line takes
        // its tint.
        Assert.Equal(Tint.Of("#5f9a4a"), page.Dress(1, isSkirt: true).Find("skirt")!.Main);
        // The page has both a skirt and trousers, and the wearer decides: 17 gets the skirt, 5
        // does not.
        Assert.Equal((true, false), (page.WithSkirt(TraitsReader.All[17]), page.WithSkirt(TraitsReader.All[5])));
        Assert.Null(page.Dress(0, isSkirt: false).Find("skirt"));
    }

    /// <summary>Each change of the page, and a word that its author needs to read.</summary>
    [Theory]
    [InlineData("Greta", "Grete", "Grete")]
    [InlineData("shoes #444466", "shoes lilac", "lilac")]
    [InlineData("cuff colour-light", "cuff bright", "bright")]
    [InlineData("Moss #5f9a4a", "Moss", "Moss")]
    [InlineData("trousers", "trowsers", "trowsers")]
    [InlineData("top #ffffff", "collar #ffffff", "top")]
    [InlineData("top #ffffff", "top #ffffff neck deep", "neck")]
    [InlineData("length 80", "length 40", "short")]
    [InlineData("price coin x500, material 2", "", "price")]
    [InlineData("coin x500", "coin five", "five")]
    public void A_page_that_cannot_be_is_refused(string text, string instead, string named) =>
        Assert.Contains(named, Assert.ThrowsAny<Exception>(() => CostumeReader.Read(Page.Replace(text, instead, StringComparison.Ordinal))).Message, StringComparison.Ordinal);

    /// <summary>Other colours are pictures alone, for a mesh that stays.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void Each_colour_lies_where_the_first_does(string name)
    {
        CostumePage page = CostumeReader.Of(name);
        var body = new Content.Solid.Body(TraitsReader.All[page.Wearers[0]]);
        // All corners of a colour are joined into one string, so a single distinct string means
        // the same texture places in the same order for each colour.
        Assert.Single(Enumerable.Range(0, page.Colours.Length).Select(PlacesOf).Distinct());

        string PlacesOf(int colour)
        {
            using Figure clothes = SolidPerson.BuildClothes(body, page.Dress(colour, page.WithSkirt(TraitsReader.All[page.Wearers[0]])));
            // The string is complete before the figure is disposed, so nothing of the clothes is
            // read afterwards.
            return string.Join(' ', clothes.Corners.Select(static corner => corner.Texel));
        }
    }
}
