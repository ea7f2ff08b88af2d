/*
 * Sets up a game for tests that call a server, and puts back global state it has changed. The
 * constructor gives the library a temporary folder, fills the static configuration and creates the
 * screen manager under which dialogs open. A derived test names its server with PlayAt, starts its
 * calls, waits with Finish, and reads Dialogs or answers them with Press. Folders, configuration
 * and NetContext are static, so Dispose has to run before another game starts.
 */
namespace Velmo.Client.Tests;

/// <summary>A game with a data folder of its own that calls a server on this machine. Its clock hardly moves while it waits for that.</summary>
public abstract class NetTest : ClientTest
{
    /// <summary>
    /// Field initialisers run before the constructor of the base class, so these are the folders
    /// from before this game was set up.
    /// </summary>
    private readonly (string Data, string Cache) foldersBefore = (DataFolders.PersistentData, DataFolders.TemporaryCache);
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velmo-net-");

    protected NetTest()
    {
        StartLibrary(DataFolder, Path.Join(folder.FullName, "cache"));
        EnvironmentConfig.ConfigData = new PlayerSettingConfig { ClientMajorVersion = "1", Snapshot = "" };
        EnvironmentConfig.VersionData = new ApplicationLocalVersionData();
        NetContext.RequestTitle = () => TitleRequests++;
        NetContext.IsInTitle = () => false;
        UseShippedTexts();
        WordingManager.ForceInit();
        SingletonManager.CreateInstance<SingletonManager>();
        Templates.Library.Get(nameof(ScreenManager)).Create();
        Step();
    }

    protected string DataFolder => Path.Join(folder.FullName, "data");

    protected int TitleRequests { get; private set; }

    /// <summary>The dialogs that are open, by title, message and buttons: "Connection: The server takes its time. [Try again] [Cancel]".</summary>
    protected static string[] Dialogs =>
    [
        .. ScreenManager.Instance.SceneObject.GetComponentsInChildren<DialogBase>()
            .Where(static dialog => dialog.CurrentState is not (DialogState.PlayCloseAnimation))
            .Select(Describe),
    ];

    /// <summary>The server is always awaited.</summary>
    protected override double FrameTime => ShortFrame;

    private protected static APIManager Api => APIManager.Instance;

    public override void Dispose()
    {
        EnvironmentConfig.FindServersBy(null);
        EnvironmentConfig.ConfigData = null;
        // The delegate from the constructor captures this test and would go on counting into it;
        // this one captures nothing.
        NetContext.RequestTitle = static () => { };
        StartLibrary(foldersBefore.Data, foldersBefore.Cache);
        EnvironmentConfig.VersionData = new ApplicationLocalVersionData();
        base.Dispose();
        // Comes last, after the library has been pointed elsewhere and the base class has cleaned
        // up.
        folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    protected static void PlayAt(string address) => EnvironmentConfig.FindServersBy(() => Task.FromResult(ServerSettings.At(address)));

    /// <summary>Until no call is running or waits.</summary>
    protected void Finish() => Until(() => !Api.IsExecutingSerialAPI());

    /// <summary>Lets a dialog open, and presses the button with this text.</summary>
    protected void Press(string text)
    {
        Step(20);
        // Takes the buttons of all dialogs in one row. The whole label has to match, the last
        // match wins, and Last throws if there is none.
        CustomButton button = ScreenManager.Instance.SceneObject.GetComponentsInChildren<DialogBase>()
            .SelectMany(static dialog => dialog.SceneObject.GetComponentsInChildren<CustomButton>())
            .Last(it => it.SceneObject.GetComponentsInChildren<CustomText>().Any(label => label.Content == text));
        button.OnClick.Invoke();
        Step(20);
    }

    private static void StartLibrary(string data, string cache) => CommonLibrary.Start(data, cache);

    private static string Describe(DialogBase dialog)
    {
        string[] buttons = [.. dialog.SceneObject.GetComponentsInChildren<CustomButton>().Select(static it => $"[{TextOf(it.SceneObject)}]")];
        // Labels inside buttons are left out because they follow in brackets, and empty texts
        // because they would leave stray colons.
        IEnumerable<string> texts = dialog.SceneObject.GetComponentsInChildren<CustomText>()
            .Where(static it => it.Content.Length > 0 && it.SceneObject.GetComponentInParent<CustomButton>() == null).Select(static it => it.Content);
        return $"{string.Join(": ", texts).Replace('\n', ' ')} {string.Join(' ', buttons)}";
    }

    private static string TextOf(SceneObject button) => button.GetComponentInChildren<CustomText>()?.Content ?? "";
}
