/*
 * Runs developer scenes in a bare GameLoop with a hand-driven clock and fails on logged errors.
 * The theory takes its names from the catalogue and plays each scene in a loop of its own; the
 * other test goes from the list into a scene and back. The constructor changes static settings,
 * and Dispose takes back the server lookup.
 */
namespace Velmo.Client.Tests;

/// <summary>Plays every scene of the developers without a window.</summary>
public sealed class ScenesTests : IDisposable
{
    /// <summary>
    /// Static because the theory asks for its names before a test object exists.
    /// </summary>
    private static readonly SceneCatalog Catalog = new(typeof(Bootstrap).Assembly);

    /// <summary>Some scenes call a server: here they go on looking for it.</summary>
    public ScenesTests()
    {
        EnvironmentConfig.KeepsLog = true; // The services switch the log off for players.
        SilentSounds.ShipAll();
        // This task does not complete, so a scene that looks for its server keeps waiting instead
        // of failing.
        EnvironmentConfig.FindServersBy(static () => new TaskCompletionSource<ServerSettings>().Task);
    }

    /// <summary>
    /// Scenes that SceneManager.Scene lists are left out; what remains belongs to the developers.
    /// </summary>
    public static TheoryData<string> Names => [.. Catalog.List.Select(it => it.Name).Except(Enum.GetNames<SceneManager.Scene>())];

    public void Dispose() => EnvironmentConfig.FindServersBy(null);

    [Theory]
    [MemberData(nameof(Names))]
    public void Plays_without_an_error(string name)
    {
        var errors = new List<string>();
        void Listen(LogLine line)
        {
            // The stack is preferred because it shows the origin; the text stands in when there is
            // none.
            if (line.Kind >= LogKind.Error) errors.Add(line.Stack.Length > 0 ? line.Stack : line.Text);
        }

        // Listens from before the loop is built until after it is disposed, so errors while
        // starting and closing count too.
        Log.Written += Listen;
        double now = 0;
        using (var game = new GameLoop(() => now))
        {
            Catalog.AddTo(game.Scenes, new Dictionary<string, string>());
            game.Scenes.Load(name);
            for (int frame = 0; frame < 300; frame++)
            {
                // 300 frames of a sixtieth of a second make five seconds of game time.
                now += 1 / 60.0;
                game.Step();
            }

            Assert.Equal(name, game.Scenes.ActiveName);
        }

        Log.Written -= Listen;
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    [Fact]
    public void A_press_in_the_list_opens_a_scene_and_escape_comes_back()
    {
        using var game = new GameLoop(() => 0);
        Catalog.AddTo(game.Scenes, new Dictionary<string, string>());
        game.Scenes.Load(nameof(Bootstrap));
        for (int frame = 0; frame < 3; frame++) game.Step();

        SceneObject row = game.Scenes.Find(nameof(BootstrapRow))!;
        Camera camera = game.Scenes.Find("UICamera")!.GetComponent<Camera>()!;
        game.Devices.Press(camera.WorldToScreen(row.Transform.Position).AsVector2());
        game.Step();
        game.Devices.Release();
        game.Step();
        // The list leaves itself out, so the row that was pressed leads to the first other scene
        // of the catalogue.
        Assert.Equal(Catalog.List.First(it => it.Name != nameof(Bootstrap)).Name, game.Scenes.ActiveName);

        game.Devices.KeyDown(Key.Escape);
        game.Step();
        Assert.Equal(nameof(Bootstrap), game.Scenes.ActiveName);
    }
}
