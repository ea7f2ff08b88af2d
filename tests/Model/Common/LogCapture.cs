/*
 * Swaps the shared LogUtility.Output for a collector and restores the previous one on Dispose, so
 * nested captures must end in reverse order.
 */
using Kt;

namespace Velmo.Model.Tests.Common;

/// <summary>Collects what is logged while it lives.</summary>
internal sealed class LogCapture : IDisposable
{
    private readonly Action<LogChannel, string> before = LogUtility.Output;

    public LogCapture() => LogUtility.Output = (channel, text) => Lines.Add((channel, text));

    public List<(LogChannel Channel, string Text)> Lines { get; } = [];

    public void Dispose() => LogUtility.Output = before;
}
