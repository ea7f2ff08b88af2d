using System.Collections;

namespace Velmo;

/// <summary>Draws a page of the gallery while it moves, so that a moment can be judged picture by picture. Give the run its frames: sixty make a second.</summary>
[Scene("Draws a moving page into a folder, four pictures a second: --frames 300 --set page=NAME --set folder=DIR; --set apart=3 draws every third frame, --set from=400 begins there")]
public sealed class Strip : SceneEntryPoint
{
    public string Page { get; set; } = "LiveTop";

    public string Folder { get; set; } = Path.Join(Path.GetTempPath(), "velmo-strip");

    /// <summary>Frames from one picture to the next.</summary>
    public int Apart { get; set; } = 15;

    /// <summary>The first frame that is drawn.</summary>
    public int From { get; set; }

    /// <inheritdoc cref="Gallery.Player"/>
    public string Player { get; set; } = "far";

    protected override void OnFirstFrame()
    {
        SceneObject.AddComponent<Model2DManager>().Initialize();
        SoundManager.Instance.LoadSoundBundle("sound/menu/menu_common");
        StartRoutine(Draw());
    }

    private IEnumerator Draw()
    {
        Directory.CreateDirectory(Folder);
        GameLoop.Current.IsPreparing = true;
        if (GalleryPages.NeedsPlayer(Page)) yield return Gallery.Enter(Player);
        GalleryPages.Show(Page);
        GameLoop.Current.IsPreparing = false;
        for (int i = 0; i < From; i++) yield return null;
        for (int number = 0; ; number++)
        {
            GameLoop.Current.Graphics.IsResting = false;
            yield return Wait.EndOfFrame;
            Screenshot.SaveAsync(Path.Join(Folder, $"{number:000}.png")).Wait();
            for (int i = 0; i < Apart; i++) yield return null;
        }
    }
}
