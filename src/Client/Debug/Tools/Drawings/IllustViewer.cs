/*
 * Asks a server for drawings and shows a body and a background in a frame of the chosen shape.
 * Open fetches both lists and then sets up the selectors, which read those lists and call back
 * into ChangeMode, ChangeAspect and the two downloaders. OnFirstFrame starts this, and a further
 * call of Open refreshes the lists. The chosen shape is kept so that the frame can be computed
 * anew when the screen changes size.
 */
namespace Velmo.IllustViewer;

/// <summary>Drawings as the game would frame them, fresh from the folder in which they are saved.</summary>
[Scene("Drawings in the game's frames: ./play server --drawings DIR offers them")]
public sealed class IllustViewer : SceneEntryPoint
{
    [Part] private readonly SceneObject cover = null!;
    [Part] private readonly SceneObject waiting = null!;
    [Part] private readonly SceneObject problem = null!;
    [Part] private readonly SceneObject emptyText = null!;
    [Part] private readonly SceneObject debugPanel = null!;
    [Part] private readonly SceneObject showButton = null!;
    [Part] private readonly RectTransform mask = null!;
    [Part] private readonly Transform imageRoot = null!;
    [Part] private readonly TextureDownloader body = null!;
    [Part] private readonly TextureDownloader background = null!;
    [Part] private readonly SelectorBase[] selectors = null!;
    private Vector2 shape = DrawingSizes.Develop;

    public TextureDownloader Body => body;

    public TextureDownloader Background => background;

    public MasterGDriveGraphic[] MasterGDriveBodies { get; private set; } = [];

    public MasterGDriveGraphic[] MasterGDriveBackgrounds { get; private set; } = [];

    public void ChangeMode(DisplayMode mode)
    {
        body.ChangeMode(mode);
        background.ChangeMode(mode);
    }

    public void ChangeAspect(Vector2 to)
    {
        shape = to;
        Vector2 content = ScreenManager.Instance.ContentSize;
        // The mask takes the shape while the root scales the drawings; both depend on the content
        // size, so they are set together.
        mask.Size = DrawingSizes.MaskOf(content, shape);
        imageRoot.LocalScale = new Vector3(DrawingSizes.ScaleOf(content, shape));
    }

    /// <summary>The lists are asked for anew, each time: somebody may have drawn meanwhile.</summary>
    public async void Open()
    {
        (bool isProblem, bool isEmpty) = (false, false);
        problem.SetActive(false);
        waiting.SetActive(true);
        // Has to come first, as the calls below take their address from EnvironmentConfig.
        await EnvironmentConfig.FindServers();
        // The second list is asked for only if the first came; if either is missing, the problem
        // is shown and the old lists stay.
        if (await new GetGDriveBodyAPI().Call() is { } bodies && await new GetGDriveBackgroundAPI().Call() is { } backgrounds)
        {
            if (!this.IsAlive()) return;
            (MasterGDriveBodies, MasterGDriveBackgrounds) = (bodies, backgrounds);
            isEmpty = bodies.Length + backgrounds.Length == 0;
            SwitchPanel(isShown: true); // Selectors hear nothing before they are seen.
            // The lists must be set by now: Setup reads them and may show a picture at once.
            foreach (SelectorBase selector in selectors) selector.Setup(this);
        }
        else
        {
            if (!this.IsAlive()) return;
            isProblem = true;
        }

        waiting.SetActive(false);
        cover.SetActive(isProblem);
        problem.SetActive(isProblem);
        emptyText.SetActive(isEmpty);
    }

    public void HidePanel() => SwitchPanel(isShown: false);

    protected override void OnFirstFrame()
    {
        ScreenManager.Instance.OnChangeScreenSize += _ => ChangeAspect(shape);
        Open();
    }

    private void SwitchPanel(bool isShown)
    {
        debugPanel.SetActive(isShown);
        showButton.SetActive(!isShown);
    }
}
