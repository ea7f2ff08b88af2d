using Microsoft.AspNetCore.Http.Features;

namespace Velmo.Server;

/// <summary>Hands out the catalogue and the bundles that it names.</summary>
internal static class AssetRoutes
{
    public static void Map(IEndpointRouteBuilder routes, Task<GameContent> content)
    {
        routes.MapGet($"/api/{Endpoints.GetAssetBundleInfoAPI.Path}", async context => await SendCatalogue(context, await content));
        routes.MapGet("/{version}/{hash}/android/{**name}", async context => await SendBundle(context, await content));
    }

    private static Task SendCatalogue(HttpContext context, GameContent content)
    {
        var asked = (context.GetRouteValue("version") as string, context.GetRouteValue("os") as string);
        return asked == (content.AssetVersion, "android")
            ? context.Reply(StatusCodes.Status200OK, content.CatalogueReply)
            : context.Reply(StatusCodes.Status404NotFound);
    }

    /// <summary>
    /// Takes the name as it was sent. The server has already resolved the path that it shows us, so that "a/%2E%2E/b" would pass for "b".
    /// </summary>
    private static Task SendBundle(HttpContext context, GameContent content)
    {
        string target = context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget;
        string root = $"/{content.AssetVersion}/{content.AssetHash}/android/";
        if (!target.StartsWith(root, StringComparison.Ordinal)) return context.Reply(StatusCodes.Status404NotFound);

        string name = target[root.Length..].Split('?')[0];
        if (content.FindBundle(name) is not { } path || !File.Exists(path)) return context.Reply(StatusCodes.Status404NotFound);
        context.Response.ContentType = "application/octet-stream";
        context.Response.ContentLength = new FileInfo(path).Length;
        return context.Response.SendFileAsync(path, context.RequestAborted);
    }
}
