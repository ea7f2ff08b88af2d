namespace Velmo.Server;

/// <summary>Offers the pictures of two folders to whoever draws them, as they are at that moment, and nothing else of the disk.</summary>
internal static class DrawingRoutes
{
    private static readonly Dictionary<string, string> types = new(StringComparer.OrdinalIgnoreCase)
    {
        [".png"] = "image/png", [".jpg"] = "image/jpeg", [".jpeg"] = "image/jpeg", [".webp"] = "image/webp",
    };

    public static void Map(IEndpointRouteBuilder routes, string folder)
    {
        foreach (string kind in (string[])["body", "background"])
        {
            string place = Path.GetFullPath(Path.Join(folder, kind));
            routes.MapGet($"/api/illust/gdrive/{kind}", context => context.Response.WriteAsJsonAsync(
                FilesIn(place).Select(static file => new MasterGDriveGraphic(file.Name, Path.GetFileNameWithoutExtension(file.Name), "")).ToArray()));
            routes.MapPut($"/api/illust/s3/{kind}/{{id}}", context => Find(context, place) is { } file
                ? context.Response.WriteAsJsonAsync(new MasterS3Graphic(file.Name, AddressOf(context.Request, kind, file)))
                : context.Reply(StatusCodes.Status404NotFound));
            routes.MapGet($"/drawings/{kind}/{{id}}", context => Find(context, place) is { } file ? Send(context, file) : context.Reply(StatusCodes.Status404NotFound));
        }
    }

    /// <summary>By its place in the list alone: no text that came from outside becomes a path.</summary>
    private static FileInfo? Find(HttpContext context, string place) =>
        FilesIn(place).FirstOrDefault(file => file.Name == context.GetRouteValue("id") as string);

    private static IEnumerable<FileInfo> FilesIn(string place) => !Directory.Exists(place) ? [] : new DirectoryInfo(place).EnumerateFiles()
        .Where(file => types.ContainsKey(file.Extension) && IsInside(place, file)).OrderBy(static file => file.Name, StringComparer.Ordinal);

    /// <summary>A link that leads out of the folder is none of its pictures.</summary>
    private static bool IsInside(string place, FileInfo file) =>
        file.ResolveLinkTarget(returnFinalTarget: true) is not { } target || target.FullName.StartsWith(place + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>A changed drawing has another address, so nobody keeps the old one.</summary>
    private static string AddressOf(HttpRequest request, string kind, FileInfo file) =>
        $"{request.Scheme}://{request.Host}/drawings/{kind}/{Uri.EscapeDataString(file.Name)}?t={file.LastWriteTimeUtc.Ticks}";

    private static Task Send(HttpContext context, FileInfo file)
    {
        (context.Response.ContentType, context.Response.ContentLength) = (types[file.Extension], file.Length);
        return context.Response.SendFileAsync(file.FullName, context.RequestAborted);
    }
}
