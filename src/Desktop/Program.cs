using Velmo;
using Velmo.Engine;

if (args.Contains("--help"))
{
    Console.WriteLine(LaunchOptions.Help);
    return 0;
}

try
{
    LaunchOptions options = LaunchOptions.Parse(args);
    ClientLibrary.Start(options.DataFolder);
    return Launcher.Run(options, typeof(Bootstrap).Assembly);
}
catch (InvalidDataException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message}\n\n{LaunchOptions.Help}");
    return 2;
}
