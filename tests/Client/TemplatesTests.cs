/*
 * Runs TemplateCheck over all templates of the client, and then over small broken ones to show
 * that the check itself finds what it should. The constructor fills a library with the shipped
 * templates and loads the shipped texts, and tests add their own template to that library. As the
 * shipped ones are meant to have no faults, a test that adds one bad screen expects exactly one
 * fault from the searches.
 */
using System.Text.RegularExpressions;

namespace Velmo.Client.Tests;

public class TemplatesTests : ClientTest
{
    private readonly TemplateLibrary library = new();

    public TemplatesTests()
    {
        library.AddAll(typeof(Bootstrap).Assembly);
        // The texts come before WordingManager is initialised, as the check looks up wording keys
        // there.
        UseShippedTexts();
        WordingManager.ForceInit();
    }

    [Fact]
    public void No_template_has_a_fault()
    {
        string[] faults = [.. library.Names.SelectMany(name => TemplateCheck.Run(library, name)), .. TemplateCheck.FindTwins(library), .. TemplateCheck.FindForeignNames(library)];
        // All faults are put into the message, so one run shows the whole list and not just the
        // first.
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData("<Part class='UIPartsNumberChanger'/>", "UIPartsNumberChanger needs a part \"numberBeforeText\"")]
    [InlineData("<Text weight='4'/>", "Text has no field or part \"weight\"")]
    [InlineData("<Text style='shouted'/>", "Text has no style \"shouted\"")]
    [InlineData("<CustomButton onClick='OnNothing'/>", "there is no operation \"OnNothing\"")]
    [InlineData("<CustomImage atlas='UI/Interface' sprite='nothing'/>", "nothing")]
    [InlineData("<CustomRawImage texture='UI/nothing'/>", "UI/nothing")]
    [InlineData("<CustomText wordingKey='WORD_NOTHING'/>", "there is no text \"WORD_NOTHING\"")]
    [InlineData("<CustomText name='later'/>", "\"later\" has neither a text nor a sample")]
    [InlineData("<Text sample='Only wide windows have room for it' isWrapped='false' dock='top' stretch='width' height='50' margin='800 800 0 0'/>",
        ", but has 320 × 50")]
    [InlineData("<Text text='Gone' dock='left' size='100 50' position='-60 0'/>", "\"Text\" stands outside of the canvas")]
    [InlineData("<CustomButton name='top' dock='top' size='90 700'/>", "\"top\" can be pressed at the same point as \"middle\"")]
    [InlineData("<CustomButton name='top' dock='top' size='90 700' overlaps='true'/>", null)]
    public void A_fault_is_named_with_file_and_line(string part, string? fault)
    {
        library.Add("UI/Broken.xml", $"<Part>\n<CustomButton name='middle' size='100 100'/>\n{part}\n</Part>");
        IReadOnlyCollection<string> faults = TemplateCheck.Run(library, "Broken");
        // There must be a single fault over all three windows. Margins of 800 leave 320 of 1920,
        // but 800 of 2400; the two windows that are 1920 wide give the same sentence, which is
        // kept once.
        if (fault is null) Assert.Empty(faults);
        else Assert.Matches($@"^UI/Broken\.xml\(3\): .*{Regex.Escape(fault)}", Assert.Single(faults));
    }

    [Fact]
    public void No_screen_keeps_the_second_name_of_the_one_before()
    {
        // A first name without a second one is the fault here, and no shipped screen may have it,
        // or there would be more than one.
        library.Add("UI/ScreenLayerPier.xml", "<ScreenLayerData screenType='Present' screenName='WORD_OK'/>");
        Assert.StartsWith("UI/ScreenLayerPier.xml(1): \"ScreenLayerPier\"", Assert.Single(TemplateCheck.FindForeignNames(library)));
    }

    [Fact]
    public void No_name_or_type_is_used_twice()
    {
        // The shipped header has this type already. The screen that was added later is the one
        // named as the fault.
        library.Add("UI/SecondHeader.xml", "<ScreenLayerData screenType='Header'/>");
        Assert.Equal("UI/SecondHeader.xml(1): \"SecondHeader\" has the screen type Header of \"ScreenLayerHeader\"", Assert.Single(TemplateCheck.FindTwins(library)));

        // A name is the file name without folder and ending, so the same name in another folder is
        // refused on adding. The message has to lead to the file that holds it already.
        var error = Assert.Throws<TemplateException>(() => library.Add("More/Common1ButtonDialog.xml", "<Part/>"));
        Assert.Contains("UI/Dialogs/Common1ButtonDialog.xml", error.Message, StringComparison.Ordinal);
    }
}
