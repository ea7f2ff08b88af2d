/*
 * Drives the drawing viewer scene with picture files written into the "body" folder of a temporary
 * drawings folder. The test saves, overwrites, cuts short and deletes files, and after each change
 * chooses a name in the drop-down and reads the texture on show. The helpers look their objects up
 * again on each use.
 */
using Velmo.IllustViewer;

namespace Velmo.Client.Tests;

public class IllustViewerTests : ServedTest
{
    [Fact]
    public void A_drawing_that_was_saved_again_is_seen_when_it_is_chosen_again_and_a_damaged_one_stops_nothing()
    {
        Drawings = Path.Join(Folder, "drawings");
        string body = Directory.CreateDirectory(Path.Join(Drawings, "body")).FullName;
        using PlayedGame game = OpenScene("IllustViewer", []);
        game.UntilSeen("There are no drawings yet");

        Save("wren.png", Draw(40));
        // Only the first 60 bytes are kept, so the file is listed like a picture but cannot be
        // read as one.
        Save("broken.png", Draw(40)[..60]);
        game.FindAll<IllustViewer.IllustViewer>().Single().Open();
        // Three options: the two files and "なし", which shows nothing.
        game.Until(() => Choice.Options.Length == 3);
        Choose("wren");
        game.Until(() => Shown?.Width == 40);
        Save("wren.png", Draw(60));
        Choose("wren");
        game.Until(() => Shown?.Width == 60);

        Choose("broken");
        game.UntilSeen("The picture \"broken.png\" is damaged");
        File.Delete(Path.Join(body, "wren.png"));
        Choose("wren");
        game.UntilSeen("ダウンロードエラー");
        // One error is for the damaged file and one for the deleted file.
        Assert.Equal(2, game.TakeErrors().Length);
        Choose("なし");
        Assert.Null(Shown);

        void Choose(string name)
        {
            game.TapAt(Canvas.PlaceOf(Choice.RectTransform));
            game.Tap(name);
        }

        void Save(string name, byte[] file) => FileUtility.WriteAllBytes(Path.Join(body, name), file);
    }

    private static CustomDropDown Choice => GameLoop.Current.Scenes.Find("selectors")!.Parent!.GetComponentInChildren<BodySelector>()!.GetComponentInChildren<CustomDropDown>()!;

    private static Texture? Shown => GameLoop.Current.Scenes.Find("body")!.GetComponentInChildren<RawImage>()!.Texture;

    private static byte[] Draw(int size) => PictureFile.WritePng(new byte[size * size * 4], size, size);
}
