/*
 * Runs the server from the command line until it is asked to stop, and turns the outcome into an
 * exit code: 0 for help or an ordinary end, 2 with the help text for a format error, 1 for bad
 * data or failing files.
 */
using Kt;
using Velmo;
using Velmo.Server;

try
{
    ServerArguments arguments = ServerArguments.Parse(args);
    if (arguments.WantsHelp)
    {
        Console.WriteLine(ServerArguments.Help);
        return 0;
    }

    CommonLibrary.Start(arguments.DataFolder, arguments.DataFolder);
    await using GameServer server = await GameServer.StartAsync(arguments.ToOptions(Settings.Current.Messages));
    Console.WriteLine(server.Invitation is { } invitation ? $"Friends come in with\n\n./play --connect {invitation}\n" : $"The server is at {server.Address}");
    await Shutdown.Asked();
    return 0;
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message}\n\n{ServerArguments.Help}");
    return 2;
}
catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
