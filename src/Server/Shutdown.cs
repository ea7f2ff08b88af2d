/*
 * Completes a task at the first SIGINT or SIGTERM, so that the caller awaiting it can finish its
 * own work before the process ends.
 */
using System.Runtime.InteropServices;

namespace Velmo.Server;

/// <summary>Waits until someone ends the program.</summary>
internal static class Shutdown
{
    public static async Task Asked()
    {
        var asked = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        void End(PosixSignalContext signal)
        {
            // Without this the runtime would end the process by itself.
            signal.Cancel = true;
            asked.TrySetResult();
        }

        using PosixSignalRegistration interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using PosixSignalRegistration terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        await asked.Task;
    }
}
