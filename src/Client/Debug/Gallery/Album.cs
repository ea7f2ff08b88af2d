using System.Collections;

namespace Velmo;

/// <summary>Draws everything that the gallery can show, in three shapes of window, into a folder for each feature.</summary>
[Scene("Draws all pages of the gallery into files: ./test pictures starts several")]
public sealed class Album : SceneEntryPoint
{
    private const int FramesToSettle = 110;

    private static readonly (int Width, int Height)[] Sizes = [(1920, 1080), (2400, 1080), (1440, 1080)];

    private readonly List<Task> saving = [];

    public string Folder { get; set; } = "";

    /// <inheritdoc cref="Gallery.Player"/>
    public string Player { get; set; } = "far";

    /// <inheritdoc cref="PartyPage.Players"/>
    public int Players { get => PartyPage.Players; set => PartyPage.Players = value; }

    /// <inheritdoc cref="PartyPage.AreRude"/>
    public bool AreRude { get => PartyPage.AreRude; set => PartyPage.AreRude = value; }

    /// <summary>What a page or its feature must have in its name: one of several, with commas between.</summary>
    public string Only { get; set; } = "";

    /// <summary>Every page of so many is drawn, beginning with that of number <see cref="First"/>.</summary>
    public int Every { get; set; } = 1;

    public int First { get; set; }

    protected override void OnFirstFrame()
    {
        // The program plays on until this has ended.
        GameLoop.Current.IsPreparing = true;
        (Screen.HasVerticalSync, Screen.TargetFrameRate) = (false, 1000);
        SceneObject.AddComponent<Model2DManager>().Initialize();
        SoundManager.Instance.LoadSoundBundle("sound/menu/menu_common");
        StartRoutine(DrawAll());
    }

    private IEnumerator DrawAll()
    {
        try
        {
            yield return Gallery.Enter(Player);
            string[] pages = [.. GalleryPages.FindAll().Where(IsWanted)];
            for (int i = First; i < pages.Length; i += Every)
            {
                int errors = Log.Errors;
                yield return Draw(pages[i]);
                if (Log.Errors > errors) Log.Error($"That was \"{pages[i]}\", seen by \"{Player}\"");
            }

            Task.WaitAll([.. saving]);
        }
        finally
        {
            GameLoop.Current.IsPreparing = false;
        }
    }

    /// <summary>What is the same for all players is drawn for one.</summary>
    private bool IsWanted(string page) =>
        (GalleryPages.NeedsPlayer(page) || Player == "far")
        && Only.Split(',').Any(wanted => $"{GalleryPages.FeatureOf(page)}/{page}".Contains(wanted, StringComparison.OrdinalIgnoreCase));

    private IEnumerator Draw(string page)
    {
        string folder = Directory.CreateDirectory(Path.Join(Folder, GalleryPages.FeatureOf(page))).FullName;
        foreach ((int width, int height) in Sizes)
        {
            Screen.SetSize(width, height);
            UserDataManager.Instance.UpdateAll(new UserDataAll { unreadUserTopics = [] }); // No help lies over the screens.
            GalleryPage shown = GalleryPages.Show(page);
            while (shown.IsAlive() && !shown.IsReady) yield return null;
            for (int i = 0; i < FramesToSettle || AssetManager.Instance.IsActive; i++) yield return null;
            GameLoop.Current.Graphics.IsResting = false;
            yield return Wait.EndOfFrame;
            saving.Add(Save(new HardWords(), Path.Join(folder, $"{page} {Player} {width}x{height}")));
        }
    }

    /// <summary>A text beside a picture lists the words in it that are hard to read.</summary>
    private static async Task Save(HardWords words, string path)
    {
        int width = Screen.Width;
        byte[] pixels = await Screenshot.SaveAsync($"{path}.png").ConfigureAwait(false);
        string[] faults = [.. words.Judge(pixels, width)];
        if (faults.Length > 0) File.WriteAllLines($"{path}.txt", faults);
    }
}
