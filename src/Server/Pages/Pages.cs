namespace Velmo.Server;

/// <summary>The few pages that the game shows: "rule/index.html" lies beside this file.</summary>
internal static class Pages
{
    private const string Folder = "pages/";

    public static void Map(IEndpointRouteBuilder routes)
    {
        foreach (string name in typeof(Pages).Assembly.GetManifestResourceNames())
        {
            if (!name.StartsWith(Folder, StringComparison.Ordinal)) continue;
            string path = name[Folder.Length..].Replace('\\', '/');
            routes.MapGet($"/{path}", context => context.Reply(StatusCodes.Status200OK, Read(name), "text/html; charset=utf-8"));
        }
    }

    private static byte[] Read(string name)
    {
        using Stream stream = typeof(Pages).Assembly.GetManifestResourceStream(name)!;
        var page = new byte[stream.Length];
        stream.ReadExactly(page);
        return page;
    }
}
