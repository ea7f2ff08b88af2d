using System.Net;
using System.Net.Sockets;

namespace Velmo.Client.Tests;

/// <summary>Where nobody listens. It lies below the ports that the system hands to whoever asks next, so it stays free until it is used.</summary>
internal static class FreePort
{
    private const int First = 10_000, Count = 22_000;

    /// <summary>Tests run in many programs at once: each begins far from its neighbours.</summary>
    private const int Apart = 997;

    private static int last = Environment.ProcessId % Count * Apart % Count;

    public static int Find()
    {
        while (true)
        {
            int port = First + (Interlocked.Increment(ref last) % Count);
            using var listener = new TcpListener(IPAddress.Loopback, port);
            try
            {
                listener.Start();
                return port;
            }
            catch (SocketException)
            {
                // Somebody else has this one.
            }
        }
    }
}
