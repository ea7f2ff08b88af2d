/*
 * Checks how a text gets its wording from a key. The master wordings are replaced first and then
 * loaded by AddMasterWording; after that a text finds its wording either by its WordingKey or by
 * SetWordingText with values to fill in.
 */
namespace Velmo.Client.Tests;

public class CustomTextTests : UITest
{
    [Fact]
    public void Shows_the_wording_of_its_key_from_the_first_frame_on()
    {
        GameContext.MasterWordings = () => [new MasterWording { wordingKey = "WORD_FERRY", value = "Ferry {0}" }];
        WordingManager.AddMasterWording();
        var keyed = Add<CustomText>(default, prepare: it => it.WordingKey = "WORD_FERRY");
        var written = Add<CustomText>(default);
        written.Content = "by code";

        Step();
        Assert.Equal("Ferry {0}", keyed.Content);
        Assert.Equal("by code", written.Content);

        keyed.SetWordingText("WORD_FERRY", 2.5f);
        Assert.Equal("Ferry 2.5", keyed.Content);

        keyed.Content = "changed";
        WordingManager.SetDispKey(true);
        string shown = keyed.Content;
        WordingManager.SetDispKey(false);
        // Showing the keys hides even a text set by code. Switching back builds the wording anew
        // from key and value, so "changed" is gone and 2.5 is filled in again.
        Assert.Equal(("WORD_FERRY", "Ferry 2.5"), (shown, keyed.Content));
    }

    [Fact]
    public void Shows_a_wording_that_does_not_fit_its_values_as_it_is()
    {
        // {3} asks for a fourth value where one is given. The raw wording is shown, and one error
        // is reported instead of an exception.
        GameContext.MasterWordings = () => [new MasterWording { wordingKey = "WORD_FERRY", value = "Ferry {3}" }];
        WordingManager.AddMasterWording();
        var text = Add<CustomText>(default);

        text.SetWordingText("WORD_FERRY", 1);

        Assert.Equal("Ferry {3}", text.Content);
        Assert.Single(TakeErrors());
    }
}
