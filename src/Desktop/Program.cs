using Velmo;
using Velmo.Engine;

if (args.Contains("--help"))
{
    Console.WriteLine(LaunchOptions.Help);
    return 0;
}

try
{
    return Launcher.Run(LaunchOptions.Parse(args), typeof(Bootstrap).Assembly);
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message}\n\n{LaunchOptions.Help}");
    return 2;
}
