using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Text;

namespace Velmo.Server;

/// <summary>Asks whoever wants an account for the word of the invitation, and lets whoever guesses wait.</summary>
internal sealed class DoorKeeper(string word, TimeProvider clock)
{
    private const int MostFailures = 10;
    private const int MostAddresses = 10_000;
    private static readonly TimeSpan Wait = TimeSpan.FromMinutes(1);

    private readonly ConcurrentDictionary<IPAddress, List<DateTimeOffset>> failures = [];

    /// <param name="needsWord">An account is made here, or comes here.</param>
    public byte[] Watch(HttpContext context, bool needsWord, Func<byte[]> handle)
    {
        List<DateTimeOffset> own = failures.GetOrAdd(context.Connection.RemoteIpAddress ?? IPAddress.None, _ => []);
        lock (own)
        {
            own.RemoveAll(failure => clock.GetUtcNow() - failure >= Wait);
            if (own.Count >= MostFailures)
                throw new Refusal(StatusCodes.Status429TooManyRequests, ClientErrorInfomation.ERROR_CODE_TOO_MANY_TRIES, "Too many tries: wait a minute");
        }

        try
        {
            if (needsWord && !Knows(context.Request.Headers[Invitation.Header]))
                throw new Refusal(StatusCodes.Status403Forbidden, ClientErrorInfomation.ERROR_CODE_WRONG_WORD, "This is not the word of the invitation");
            return handle();
        }
        catch (Refusal refusal) when (refusal.Status == StatusCodes.Status403Forbidden)
        {
            lock (own) own.Add(clock.GetUtcNow());
            throw;
        }
        finally
        {
            if (failures.Count > MostAddresses) failures.Clear();
        }
    }

    private bool Knows(string? told) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(told ?? ""), Encoding.UTF8.GetBytes(word));
}
