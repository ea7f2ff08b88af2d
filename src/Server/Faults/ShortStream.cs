/*
 * Wraps a response's body for a fault that cuts the reply: writes pass until the allowance is used
 * up, and later ones succeed without effect, so the writer sees no error. Writing works through
 * the asynchronous methods alone.
 */
namespace Velmo.Server;

/// <summary>Passes on the first bytes and swallows all others.</summary>
internal sealed class ShortStream(Stream inner, long left) : Stream
{
    public override bool CanRead => false;

    public override bool CanSeek => false;

    public override bool CanWrite => true;

    public override long Length => throw new NotSupportedException();

    public override long Position
    {
        get => throw new NotSupportedException();
        set => throw new NotSupportedException();
    }

    /// <summary>
    /// With 10 bytes left, writes of 6, 6 and 3 pass on 6, 4 and 0. The allowance must not begin
    /// below zero, or the slice throws.
    /// </summary>
    public override async ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken cancellationToken = default)
    {
        ReadOnlyMemory<byte> passed = buffer[..(int)Math.Min(left, buffer.Length)];
        left -= passed.Length;
        if (passed.Length > 0) await inner.WriteAsync(passed, cancellationToken);
    }

    /// <summary>
    /// Goes through the overload above, so that both draw on the same allowance.
    /// </summary>
    public override Task WriteAsync(byte[] buffer, int offset, int count, CancellationToken cancellationToken) =>
        WriteAsync(buffer.AsMemory(offset, count), cancellationToken).AsTask();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    /// <summary>
    /// Still reaches the inner stream after the allowance is spent.
    /// </summary>
    public override Task FlushAsync(CancellationToken cancellationToken) => inner.FlushAsync(cancellationToken);

    public override void Flush() => throw new NotSupportedException();

    public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();
}
