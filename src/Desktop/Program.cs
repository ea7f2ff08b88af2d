/*
 * Starts the game from the command line: it reads the options, begins making content if asked to,
 * chooses between a friend's server and its own, and hands over to Launcher.Run, whose result is
 * the exit code. Bad options, missing content and file errors end it with code 2.
 */
using Velmo;
using Velmo.Desktop;
using Velmo.Engine;

const string help = $"{LaunchOptions.Help}\n{ServerChoice.Help}";
if (args.Contains("--help"))
{
    Console.WriteLine(help);
    return 0;
}

try
{
    List<string> words = [.. args];
    // Goes first because it removes its own words from the list; LaunchOptions then parses only
    // what is left.
    ServerChoice choice = ServerChoice.TakeFrom(words);
    LaunchOptions options = LaunchOptions.Parse(words);
    Resources.Add(BuiltContent.ShippedFolder(choice.ContentFolder));
    ClientLibrary.Start(options.DataFolder);
    if (choice.ContentProgram is { } program)
    {
        // Must be set before the server starts, since OwnServer.Start reads Current to learn which
        // task to wait for.
        ContentMaking.Current = new ContentMaking(new ContentProgram(program, choice.ContentFolder).Run);
        ContentMaking.Current.Start();
    }

    // Developers read the log, players have none.
    EnvironmentConfig.KeepsLog = (options.Scene ?? options.Texts) is not null || options.Frames is not null;

    using var server = new OwnServer(options.DataFolder, choice.ContentFolder);
    if (choice.Friend is { } friend) EnvironmentConfig.Visit(friend);
    else EnvironmentConfig.FindServersBy(server.Start);
    if (choice.Friend is null) DemoContent.AddPlayer = server.AddPlayer;

    // A game needs its server soon, a developer's scene only when it asks for one.
    if (options.Scene is null && !options.ListsScenes)
    {
        Templates.Library.AddAll(typeof(Bootstrap).Assembly); // A friend's server is found at once.
        // Nobody awaits this. The continuation also runs when no server was found, and LongRunning
        // asks for a thread apart from the pool, which the long compiling would otherwise occupy.
        _ = EnvironmentConfig.FindServers().ContinueWith(
            static _ =>
            {
                Templates.Library.ReadAhead();
                CodeAhead.Compile(typeof(Bootstrap).Assembly, typeof(GameLoop).Assembly, typeof(UserAccountData).Assembly);
            },
            TaskContinuationOptions.LongRunning);
    }

    return Launcher.Run(options, typeof(Bootstrap).Assembly, nameof(SceneManager.Scene.Splash), DebugConsole.Create);
}
catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message}\n\n{help}");
    return 2;
}
