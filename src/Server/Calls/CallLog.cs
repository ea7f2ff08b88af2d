using System.Diagnostics;
using System.Globalization;
using Kt;
using Microsoft.Data.Sqlite;

namespace Velmo.Server;

/// <summary>
/// Writes a line for each call: verb, path, status and time. What calls carry stays out of it, and so do ids that open an account. Whoever has an
/// answer finds its line: it is written just before the answer leaves. That of a game's line to its room waits until the room is left.
/// </summary>
internal sealed class CallLog(Action<string> log)
{
    private const string Api = "/api/";

    private static readonly string[] SecretValues = ["inheritId", "credentialId"];

    /// <summary>How a call is named in the log and among the faults: "system", not "/api/system".</summary>
    public static string NameOf(PathString path)
    {
        string text = path.Value ?? "";
        return text.StartsWith(Api, StringComparison.Ordinal) ? text[Api.Length..] : text;
    }

    /// <summary>Without what would move about in the terminal of whoever runs the server, or begin a line there.</summary>
    public static string Plain(string text) => new([.. text.Select(static letter => char.IsControl(letter) ? '?' : letter)]);

    public void Use(WebApplication app) => app.Use(async (context, next) =>
    {
        long start = Stopwatch.GetTimestamp();
        bool isWritten = false;
        context.Response.OnStarting(() =>
        {
            if (context.Response.StatusCode != StatusCodes.Status101SwitchingProtocols) WriteOnce();
            return Task.CompletedTask;
        });
        try
        {
            await next(context);
        }
        catch (Exception error) when (error is OperationCanceledException || context.RequestAborted.IsCancellationRequested)
        {
            // The caller or the server is on the way out, or a fault has cut the line.
        }
        catch (BadHttpRequestException error)
        {
            // Too large, or broken off.
            await context.Reply(error.StatusCode);
        }
        catch (Exception error)
        {
            log(error.ToString());
            bool isFullDisk = FileUtility.IsFullDisk(error) || error is SqliteException { SqliteErrorCode: PlayerDatabase.FullDiskCode };
            int status = isFullDisk ? StatusCodes.Status507InsufficientStorage : StatusCodes.Status500InternalServerError;
            if (!context.Response.HasStarted) await context.Reply(status);
        }

        WriteOnce();

        void WriteOnce()
        {
            if (isWritten) return;
            isWritten = true;
            Write(context, Stopwatch.GetElapsedTime(start));
        }
    });

    private void Write(HttpContext context, TimeSpan time)
    {
        string path = NameOf(context.Request.Path);
        foreach (string name in SecretValues)
            if (context.GetRouteValue(name) is string secret) path = path.Replace(secret, "***");
        string query = context.Request.Query.ContainsKey(Pages.TokenWord) ? "?***" : $"{context.Request.QueryString}";
        log(Plain(string.Create(CultureInfo.InvariantCulture, $"{context.Request.Method} {path}{query} {context.Response.StatusCode} {time.TotalMilliseconds:0.0} ms")));
    }
}
