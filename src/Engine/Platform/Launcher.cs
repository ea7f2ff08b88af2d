using System.Reflection;

namespace Velmo.Engine;

/// <summary>Plays a program's scenes in a window, as the command line asks.</summary>
public static class Launcher
{
    /// <summary>Returns what the program ends with: 0, or 1 when an error line was logged.</summary>
    /// <param name="addTools">Runs before the first scene, if somebody wants tools.</param>
    public static int Run(LaunchOptions options, Assembly program, string firstScene, Action? addTools = null)
    {
        var catalog = new SceneCatalog(program);
        if (options.ListsScenes)
        {
            foreach ((string name, string about) in catalog.List) Console.WriteLine($"{name,-20} {about}");
            return 0;
        }

        int errors = Log.Errors;
        Log.Written += Print;
        if (options.Sources is { } sources) Sources.Use(sources);
        try
        {
            Play(options, catalog, options.Scene ?? firstScene, addTools);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }

        Log.Written -= Print;
        return Log.Errors == errors ? 0 : 1;
    }

    private static void Play(LaunchOptions options, SceneCatalog catalog, string wanted, Action? addTools)
    {
        if (catalog.Find(wanted) is not { } scene)
        {
            Log.Error($"There is no scene named \"{wanted}\"; --scenes lists them");
            return;
        }

        Folders.Use(options.DataFolder);
        (int width, int height) = options.Size ?? (1600, 900);
        using var window = new Window("Velmo", width, height, options.IsOffscreen);
        if (options.Size is null) window.ShrinkToDisplay();
        else window.SetSizeInPixels(width, height);
        // Counted frames carry the time of everything: of touches, too, or a song would be played beside its beat.
        using var game = new GameLoop(options.Frames is null ? () => Window.Now : () => GameLoop.Current.Clock.UnscaledNow);
        if (options.Frames is null) game.Audio = AudioSystem.OnDevice(() => game.RealtimeSinceStartup);
        if (options.Picture is { } picture)
        {
            game.FrameEnd.Join(() =>
            {
                if (window.IsLastFrame && !game.IsPreparing) Screenshot.Save(picture);
            });
        }

        if (options.Texts is { } texts) game.FrameEnd.Join(ReadableTexts.KeepIn(texts));
        if (options.Sources is not null) game.Pointers.Join(Sources.RenewOnKey);
        catalog.AddTo(game.Scenes, options.Values);
        if (options.HasTools) addTools?.Invoke();
        game.Scenes.Load(scene);
        window.Run(game, options.Frames);
    }

    private static void Print(LogLine line)
    {
        if (line.Kind == LogKind.Information) Console.WriteLine(line.Text);
        else Console.Error.WriteLine($"{line.Kind}: {line.Text}{(line.Kind == LogKind.Exception ? "\n" + line.Stack : "")}");
    }
}
