/*
 * Saves one picture of each area of the town. The routine Walk signs the player in, shows the Home
 * page, waits until it is ready, and then takes the areas in turn: change, settle, draw, save.
 * IsPreparing is true only until Home is ready; after that, resting graphics spare the frames
 * nobody sees.
 */
using System.Collections;

namespace Velmo;

/// <summary>Walks home through the whole town, and draws each area as the player finds it.</summary>
[Scene("Home in each area of the town, a picture of each: --set folder=DIR --set hour=12 --set player=far, with --frames 6000")]
public sealed class HomeTour : SceneEntryPoint
{
    /// <summary>Frames until the camera stands still.</summary>
    private const int Settling = 150;

    public string Folder { get; set; } = Path.Join(Path.GetTempPath(), "velmo-home");

    /// <inheritdoc cref="TownPage.Hour"/>
    public float Hour { get => TownPage.Hour; set => TownPage.Hour = value; }

    public string Player { get; set; } = "far";

    protected override void OnFirstFrame()
    {
        SceneObject.AddComponent<Model2DManager>().Initialize();
        SoundManager.Instance.LoadSoundBundle("sound/menu/menu_common");
        StartRoutine(Walk());
    }

    private IEnumerator Walk()
    {
        Directory.CreateDirectory(Folder);
        GameLoop.Current.IsPreparing = true;
        yield return Gallery.Enter(Player);
        GalleryPage home = GalleryPages.Show("Home");
        while (!home.IsReady) yield return null;
        GameLoop.Current.IsPreparing = false;
        AreaController town = ScreenManager.Instance.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!.AreaController;
        // Areas are numbered from 1, and the first number without a master entry ends the walk.
        for (int area = 1; MasterDataManager.Instance.GetMasterArea(area) is not null; area++)
        {
            bool isThere = town.CurrentAreaId == area;
            if (!isThere) town.ChangeArea(AreaTransitioner.TransitionType.Immediately, area, Vector2.Zero, changeBGM: false, () => isThere = true);
            // Frames count only once the area has changed: until the callback sets isThere the
            // step is 0, so a slow change takes nothing from the 150 frames.
            for (int settled = 0; settled < Settling; settled += isThere ? 1 : 0)
            {
                GameLoop.Current.Graphics.IsResting = true; // In each frame anew.
                yield return null;
            }

            for (int i = 0; i < 4; i++) yield return null; // Some pictures are made of earlier ones.
            GameLoop.Current.Graphics.IsResting = false;
            yield return Wait.EndOfFrame;
            // Waits for the file, so that the next area starts only when this picture is written.
            Screenshot.SaveAsync(Path.Join(Folder, $"{area:00}.png")).Wait();
        }
    }
}
