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
    ServerChoice choice = ServerChoice.TakeFrom(words);
    LaunchOptions options = LaunchOptions.Parse(words);
    ClientLibrary.Start(options.DataFolder);

    bool isDeveloper = words.Contains("--scene") || options.Frames is not null;
    EnvironmentConfig.KeepsLog = isDeveloper;

    using var server = new OwnServer(options.DataFolder, choice.ContentFolder);
    EnvironmentConfig.FindServersBy(choice.Address is { } address ? () => Task.FromResult(ServerSettings.At(address)) : server.Start);

    // A game needs its server soon, a developer's scene only when it asks for one.
    if (!words.Contains("--scene") && !options.ListsScenes) _ = EnvironmentConfig.FindServers();
    return Launcher.Run(options, typeof(Bootstrap).Assembly);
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
