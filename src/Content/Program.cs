using Kt;
using Velmo;
using Velmo.Content;
using Velmo.Content.Interface;
using Velmo.Content.Music;
using Velmo.Content.Stories;

try
{
    BuildOptions options = BuildOptions.Parse(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(BuildOptions.Help);
        return 0;
    }

    CommonLibrary.Start(Path.Join(options.Folder, "program"), Path.Join(options.Folder, "program"));
    return Run(options);
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message}\n\n{BuildOptions.Help}");
    return 2;
}
catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
{
    // A page of a song, a person or a card that nobody can read; a disk that is full or may not be written.
    Console.Error.WriteLine(error.Message);
    return 1;
}

static int Run(BuildOptions options)
{
    var builder = new Builder(options.Folder, options.Cores, Console.WriteLine);
    switch (options.Command)
    {
        case "build":
            if (options.IsBehindGame) EndWithGame();
            _ = Task.Run(static () => Step.StampOf(MasterTables.WriteAndCheck)); // Most code is known by the time the recipes are.
            return builder.Build(Catalogue.Recipes(), MasterTables.WriteAndCheck) ? 0 : 1;
        case "check":
            if (builder.Check(Catalogue.Recipes(), MasterTables.WriteAndCheck) is null) return 1;
            Console.WriteLine("All is well.");
            return 0;
        case "interface":
            string place = options.Resources ?? throw new FormatException("\"interface\" needs --resources");
            Parallel.Invoke(() => InterfacePictures.Write(place), () => MusicRecipes.WriteMenuSounds(place), () => StoryRecipes.WriteBuiltIn(place)); // A build waits for them.
            return 0;
        case "look": return Exhibit.ShowAll(Catalogue.Pictures(), options, "look");
        default: return Exhibit.ShowAll(Catalogue.Sounds(), options, "listen");
    }
}

// The game holds the other end of the input for as long as it lives. What has been made until then is kept.
static void EndWithGame() => new Thread(() =>
{
    Console.In.ReadToEnd();
    Environment.Exit(1);
}) { IsBackground = true }.Start();
