/*
 * Stands in the pipeline ahead of the handlers and asks the switches about each call by method and
 * name. A call without a fault goes on untouched; otherwise Fail waits out the delay and then
 * plays a single kind of failure.
 */
using System.Security.Cryptography;
using Kt;

namespace Velmo.Server;

/// <summary>Lets calls fail as the switches say.</summary>
internal sealed class FaultInjector(FaultSwitches faults, AESCrypt crypt)
{
    private const int GarbageBytes = 48;

    public void Use(WebApplication app) => app.Use((context, next) =>
        faults.Take($"{context.Request.Method} {CallLog.NameOf(context.Request.Path)}") is { } fault
            ? Fail(context, next, fault, app.Lifetime.ApplicationStopping)
            : next(context));

    /// <summary>
    /// The first kind that is set wins, in the order below. A fault with a delay alone ends in the
    /// real handler, only later.
    /// </summary>
    private async Task Fail(HttpContext context, RequestDelegate next, Fault fault, CancellationToken stopping)
    {
        // Ends a delay or a silence when the caller hangs up or the server stops, so that neither
        // holds up the shutdown.
        using var end = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, stopping);
        if (fault.Delay > TimeSpan.Zero) await Task.Delay(fault.Delay, end.Token);
        if (fault.IsSilent)
        {
            // Returns normally when the token is cancelled, so the line is still cut afterwards.
            await faults.Silence(end.Token);
            context.Abort();
        }
        else if (fault.CutsBefore) context.Abort();
        else if (fault.Status is { } status) await context.Reply(status, BodyOf(status, fault.ErrorCode));
        else if (fault.IsGarbage) await context.Reply(StatusCodes.Status200OK, RandomNumberGenerator.GetBytes(GarbageBytes));
        else if (fault.CutsAfter is { } bytes) await Cut(context, next, bytes);
        else await next(context);
    }

    private byte[]? BodyOf(int status, string? code) => code is null
        ? null
        : crypt.Encrypt(BinarySerializer.Serialize(new Refusal(status, code, "A fault on purpose").ToRecord()));

    /// <summary>The server itself cuts the line when less has come than the reply's length says, but not before the first byte.</summary>
    private static async Task Cut(HttpContext context, RequestDelegate next, long bytes)
    {
        // The handler runs to its end and notices nothing; just its output is shortened. The real
        // body is put back afterwards.
        Stream whole = context.Response.Body;
        context.Response.Body = new ShortStream(whole, bytes);
        await next(context);
        context.Response.Body = whole;
        if (bytes == 0) context.Abort();
    }
}
