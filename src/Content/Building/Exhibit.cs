using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content;

/// <summary>Something that people look at or listen to while they make content.</summary>
/// <param name="Name">Also of the file, without its ending.</param>
/// <param name="Write">Gets the path without an ending and writes one file or several beside each other.</param>
public sealed record Exhibit(string Name, Action<string> Write)
{
    internal static Exhibit Of(string name, Func<SKImage> draw) => new(name, path =>
    {
        using SKImage image = draw();
        Shared.SafeFile.Write($"{path}.png", Picture.Png(image));
    });

    internal static int ShowAll(IEnumerable<Exhibit> exhibits, BuildOptions options, string folder)
    {
        Exhibit[] wanted = [.. exhibits.Where(exhibit => options.Wants(exhibit.Name))];
        string place = Directory.CreateDirectory(Path.Join(Path.GetDirectoryName(Path.GetFullPath(options.Folder)), folder)).FullName;
        Parallelism.ForEach(wanted, options.Cores, exhibit =>
        {
            string path = Path.Join(place, exhibit.Name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            exhibit.Write(path);
            Console.WriteLine(path);
        });
        if (wanted.Length > 0) return 0;
        Console.Error.WriteLine($"Nothing here is called \"{string.Join(' ', options.Words)}\"");
        return 1;
    }
}
