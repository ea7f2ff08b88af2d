/*
 * Guards calls with a limit on failures for each home address, held in memory. Watch refuses a
 * home with too many recent failures, then checks the word if the call needs one, and only then
 * runs the handler. A refusal with status 403, from the check or from the handler, is noted
 * against the home and passed on.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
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
        List<DateTimeOffset> own = failures.GetOrAdd(HomeOf(context.Connection.RemoteIpAddress ?? IPAddress.None), _ => []);
        // This stands outside the try, so a call turned away here adds no failure and does not
        // lengthen the wait.
        if (CountFresh(own) >= MostFailures)
            throw new Refusal(StatusCodes.Status429TooManyRequests, ClientErrorInfomation.ERROR_CODE_TOO_MANY_TRIES, "Too many tries: wait a minute");

        try
        {
            if (needsWord && !Knows(context.Request.Headers[Invitation.Header]))
                throw new Refusal(StatusCodes.Status403Forbidden, ClientErrorInfomation.ERROR_CODE_WRONG_WORD, "This is not the word of the invitation");
            return handle();
        }
        catch (Refusal refusal) when (refusal.Status == StatusCodes.Status403Forbidden)
        {
            // Calls from one home share this list and may run at once, hence the lock here and in
            // CountFresh.
            lock (own) own.Add(clock.GetUtcNow());
            throw;
        }
        finally
        {
            // Homes without a recent failure are dropped once the table has grown past its limit,
            // since every caller gets an entry.
            if (failures.Count > MostAddresses)
                foreach (var home in failures.Where(home => CountFresh(home.Value) == 0)) failures.TryRemove(home);
        }
    }

    /// <summary>One machine may have any number of IPv6 addresses. The first half of each tells the home.</summary>
    private static IPAddress HomeOf(IPAddress address)
    {
        // Mapped IPv4 addresses stay whole: their first eight bytes are all zero, so cutting them
        // would make one home of them all.
        if (address.IsIPv4MappedToIPv6 || address.AddressFamily != AddressFamily.InterNetworkV6) return address;
        return new IPAddress([.. address.GetAddressBytes()[..8], .. new byte[8]]);
    }

    private int CountFresh(List<DateTimeOffset> own)
    {
        lock (own)
        {
            // A failure that is exactly a minute old no longer counts.
            own.RemoveAll(failure => clock.GetUtcNow() - failure >= Wait);
            return own.Count;
        }
    }

    private bool Knows(string? told) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(told ?? ""), Encoding.UTF8.GetBytes(word));
}
