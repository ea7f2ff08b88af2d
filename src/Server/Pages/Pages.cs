using System.Reflection;
using System.Text.Json;

namespace Velmo.Server;

/// <summary>The few pages that the game shows: "rule/index.html" lies beside this file.</summary>
internal static class Pages
{
    /// <summary>In the address that asks whose token it is.</summary>
    public const string TokenWord = "id_token";

    private const string Folder = "pages/";

    /// <summary>Their paths, such as "rule/index.html".</summary>
    public static IEnumerable<string> Names =>
        from name in typeof(Pages).Assembly.GetManifestResourceNames()
        where name.StartsWith(Folder, StringComparison.Ordinal)
        select name[Folder.Length..].Replace('\\', '/');

    public static void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/platform/tokeninfo", TellSubject);
        foreach (string name in Names)
            routes.MapGet($"/{name}", context => context.Reply(StatusCodes.Status200OK, Read(name), "text/html; charset=utf-8"));
    }

    /// <summary>The platform's page that tells whose token it is.</summary>
    private static Task TellSubject(HttpContext context) => context.Request.Query[TokenWord].ToString() is { Length: > 0 } token
        ? context.Reply(StatusCodes.Status200OK, JsonSerializer.SerializeToUtf8Bytes(new { sub = PlatformAccount.SubjectOf(token) }), "application/json")
        : context.Reply(StatusCodes.Status400BadRequest);

    public static byte[] Read(string path)
    {
        Assembly pages = typeof(Pages).Assembly;
        string name = pages.GetManifestResourceNames().First(name => name.Replace('\\', '/') == Folder + path);
        using Stream stream = pages.GetManifestResourceStream(name)!;
        var page = new byte[stream.Length];
        stream.ReadExactly(page);
        return page;
    }
}
