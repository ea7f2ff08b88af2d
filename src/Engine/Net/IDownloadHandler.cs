namespace Velmo.Engine;

/// <summary>Takes a reply piece by piece on the main thread, instead of having it whole in memory.</summary>
public interface IDownloadHandler
{
    /// <summary>The reply has begun.</summary>
    /// <param name="length">Its size in bytes, or −1 when the server did not say.</param>
    void Begin(long length);

    /// <param name="data">Valid during the call only: the buffer is used again.</param>
    /// <returns>False breaks off the transfer.</returns>
    bool Receive(ReadOnlySpan<byte> data);
}
