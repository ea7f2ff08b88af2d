using System.Net;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Velmo.Server;

/// <summary>The few pages that the game shows: "rule/index.html" lies beside this file. Their pictures come with the content.</summary>
internal static class Pages
{
    /// <summary>In the address that asks whose token it is.</summary>
    public const string TokenWord = "id_token";

    private const string Folder = "pages/";
    private const string ContactPage = "contact/index.html";

    /// <summary>Their paths, such as "rule/index.html".</summary>
    public static IEnumerable<string> Names =>
        from name in typeof(Pages).Assembly.GetManifestResourceNames()
        where name.StartsWith(Folder, StringComparison.Ordinal)
        select name[Folder.Length..].Replace('\\', '/');

    public static void Map(IEndpointRouteBuilder routes, Task<GameContent> content)
    {
        routes.MapGet("/platform/tokeninfo", TellSubject);
        routes.MapGet("/news/{picture}.webp", async context => await SendPicture(context, await content));
        foreach (string name in Names)
        {
            string type = name.EndsWith(".css", StringComparison.Ordinal) ? "text/css" : "text/html; charset=utf-8";
            routes.MapGet($"/{name}", context => context.Reply(StatusCodes.Status200OK, name == ContactPage ? FillContact(context.Request.Query) : Read(name), type));
        }
    }

    public static byte[] Read(string path)
    {
        Assembly pages = typeof(Pages).Assembly;
        string name = pages.GetManifestResourceNames().First(name => name.Replace('\\', '/') == Folder + path);
        using Stream stream = pages.GetManifestResourceStream(name)!;
        var page = new byte[stream.Length];
        stream.ReadExactly(page);
        return page;
    }

    /// <summary>The platform's page that tells whose token it is.</summary>
    private static Task TellSubject(HttpContext context) => context.Request.Query[TokenWord].ToString() is { Length: > 0 } token
        ? context.Reply(StatusCodes.Status200OK, JsonSerializer.SerializeToUtf8Bytes(new { sub = PlatformAccount.SubjectOf(token) }), "application/json")
        : context.Reply(StatusCodes.Status400BadRequest);

    private static Task SendPicture(HttpContext context, GameContent content) => content.FindShipped($"Pages{context.Request.Path}") is { } path
        ? context.Reply(StatusCodes.Status200OK, File.ReadAllBytes(path), "image/webp")
        : context.Reply(StatusCodes.Status404NotFound);

    /// <summary>Whoever asks for help copies from here what the address says of the game.</summary>
    private static byte[] FillContact(IQueryCollection query)
    {
        string facts = query.Count == 0 ? "game: Velmo\ncomputer: " : string.Join('\n', query.Select(static fact => $"{fact.Key.Replace('_', ' ')}: {fact.Value}"));
        return Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(Read(ContactPage)).Replace("{facts}", WebUtility.HtmlEncode(facts)));
    }
}
