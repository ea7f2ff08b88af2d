/*
 * Opens the download dialog over a catalogue with one song bundle and one voice bundle, and checks
 * the sizes it shows and the choice it stores. The full size counts both bundles, the normal size
 * leaves out the additional voices.
 */
namespace Velmo.Client.Tests;

public class DownloadConfirmDialogTests : DeliveryTest
{
    /// <summary>
    /// Sizes are in bytes and rounded up to a tenth of a megabyte: a single byte gives 0.1, and
    /// 1048576 + 1 gives 1.1 while 1048576 alone is exactly 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "0", "0")]
    [InlineData(1, 0, "0.1", "0.1")]
    [InlineData(1048576, 1, "1.1", "1")]
    public void It_shows_both_sizes_and_keeps_the_choice(int songs, int voices, string full, string normal)
    {
        Add("song", "StartApp", songs);
        Add("voice", "AdditionalVoice", voices);
        Open();
        int agreed = 0;
        DownloadConfirmDialog dialog = Templates.Create<DownloadConfirmDialog>();
        dialog.Initialize("", "", "", "", () => agreed++, null, DialogSize.Manual);
        dialog.Setup();
        string[] sizes = [.. dialog.GetComponentsInChildren<CustomText>().Select(it => it.Content).Where(it => it.Contains("MB"))];
        Assert.Equal(2, sizes.Length);
        Assert.EndsWith($"<color={ColorUtility.FONT_COLOR_CODE_PINK}>({full}MB)</color>", sizes[0]);
        Assert.EndsWith($"<color={ColorUtility.FONT_COLOR_CODE_PINK}>({normal}MB)</color>", sizes[1]);

        dialog.OnClickOK();
        // The toggle has not been touched yet, so the full download is the preset choice.
        Assert.True(ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice);
        dialog.GetComponentInChildren<CustomIndexToggleGroup>()!.SelectedIndex = (int)DownloadConfirmDialog.DownloadSizeType.NORMAL;
        dialog.OnClickOK();
        Assert.False(ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice);
        Assert.Equal((2, false), (agreed, dialog.IsDestroyed));
    }

    private void Add(string name, string category, int size)
    {
        // A size of 0 adds no bundle at all, which covers an empty catalogue.
        if (size > 0) Server.Catalogue.bundles![name] = new AssetBundleElement { bundleName = name, cacheFileName = name, hash = "1", category = category, fileSize = size };
    }
}
