using Kt;
using Velmo;
using Velmo.Content;
using Velmo.Content.Interface;
using Velmo.Content.Music;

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
            if (!builder.Build(Catalogue.Recipes(), MasterTables.WriteAndCheck)) return 1;
            if (options.Resources is { } resources) ShippedFiles.Copy(BuiltContent.Load(options.Folder)!, options.Folder, resources);
            return 0;
        case "check":
            if (builder.Check(Catalogue.Recipes(), MasterTables.WriteAndCheck) is null) return 1;
            Console.WriteLine("All is well.");
            return 0;
        case "interface":
            string place = options.Resources ?? throw new FormatException("\"interface\" needs --resources");
            InterfacePictures.Write(place);
            MusicRecipes.WriteMenuSounds(place);
            return 0;
        case "look": return Exhibit.ShowAll(Catalogue.Pictures(), options, "look");
        default: return Exhibit.ShowAll(Catalogue.Sounds(), options, "listen");
    }
}
