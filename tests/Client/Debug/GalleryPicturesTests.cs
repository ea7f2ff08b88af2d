/*
 * Steps the game through the gallery and saves one picture per page and window shape. Most frames
 * run without a graphics device; device and file name are set for a single step, and the FrameEnd
 * hook takes the screenshot in it. Saving runs in the background, so its tasks are collected and
 * awaited before files are counted and measured.
 */
namespace Velmo.Client.Tests;

/// <summary>Draws every page of the gallery in three shapes of window, for people to look at: see artifacts/gallery.</summary>
public class GalleryPicturesTests : GalleryTest
{
    private static readonly (int Width, int Height)[] Sizes = [(1920, 1080), (2400, 1080), (1440, 1080)];

    private readonly List<Task> saving = [];
    /// <summary>
    /// The path for the picture of the current frame, or null while frames are not to be saved.
    /// </summary>
    private string? wanted;

    [Fact]
    public void Every_page_has_its_pictures()
    {
        string folder = Path.Combine(FindRoot(), "artifacts", "gallery");
        Directory.CreateDirectory(folder);
        // As wide as the widest of the sizes, and all three share its height, so each shape fits
        // into the one window.
        using var window = new Window("Gallery", 2400, 1080, offscreen: true);
        using var device = new GraphicsDevice(window.FindFunction);
        WordingManager.ForceInit();
        Game.FrameEnd.Join(() =>
        {
            if (wanted is not null) saving.Add(Screenshot.SaveAsync(wanted));
        });
        foreach (Type page in Gallery.Pages)
        {
            // A page opens in the first shape and gets 80 steps to settle; after that a new shape
            // needs just 10 to lay itself out.
            Game.Display.SetSize(Sizes[0].Width, Sizes[0].Height);
            Gallery.Show(page);
            Step(80);
            foreach ((int width, int height) in Sizes)
            {
                Game.Display.SetSize(width, height);
                Step(10);
                (Game.Graphics.Device, wanted) = (device, Path.Combine(folder, $"{page.Name[..^"Page".Length]} {width}x{height}.png"));
                // The one step that is drawn and saved. A page called ButtonsPage would give
                // "Buttons 1920x1080.png".
                Step();
                (Game.Graphics.Device, wanted) = (null, null);
            }
        }

        FinishSaving();
        Assert.Equal(Gallery.Pages.Count * Sizes.Length, saving.Count);
        Assert.DoesNotContain(new DirectoryInfo(folder).GetFiles(), static file => file.Length < 20_000);
    }

    /// <summary>The game's own way to wait needs frames, which no longer come.</summary>
    private void FinishSaving() => Task.WaitAll([.. saving]);

    private static string FindRoot()
    {
        // Climbs from the test binaries to the folder with the solution file. Without one, the
        // climb passes the drive root and ends in an exception.
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Velmo.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
