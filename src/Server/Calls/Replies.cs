/*
 * Sets status, length and type before the first byte is written, because headers can no longer
 * change once a reply has started.
 */
namespace Velmo.Server;

/// <summary>Sends a whole reply with its length.</summary>
internal static class Replies
{
    public static Task Reply(this HttpContext context, int status, byte[]? body = null, string type = "application/octet-stream")
    {
        context.Response.StatusCode = status;
        // Without a body the length is 0 and nothing is written.
        context.Response.ContentLength = body?.Length ?? 0;
        if (body is null) return Task.CompletedTask;
        context.Response.ContentType = type;
        return context.Response.Body.WriteAsync(body, context.RequestAborted).AsTask();
    }
}
