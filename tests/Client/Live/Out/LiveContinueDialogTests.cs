/*
 * Shows the continue dialog to a user with 49 and with 50 paid crystals and checks that its
 * positive button is enabled only from 50 on, the price that LiveTables sets.
 */
namespace Velmo.Client.Tests;

/// <summary>Going on costs 50 crystals.</summary>
public sealed class LiveContinueDialogTests : ScreenTest
{
    [Theory]
    [InlineData(49, false)]
    [InlineData(50, true)]
    public void Whoever_lacks_the_price_sees_a_grey_button(int owned, bool canGoOn)
    {
        LiveTables.Load();
        UserDataManager.Instance.information = new() { userGamedata = new() { chargedCurrency = new() { paid = owned } } };
        var dialog = Manager.Show2ButtonDialog<LiveContinueDialog>()!;
        dialog.Setup(LivePlayMode.Free);
        Step(20);
        Assert.Equal(canGoOn, dialog.SceneObject.FindDeep("positiveButton")!.GetComponent<CustomButton>()!.Enabled);
    }
}
