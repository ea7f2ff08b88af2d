using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Velmo.Engine;

/// <summary>Ctrl+C, a log-out or a shutdown close the window as its cross does: the game can still save. Asked twice, the program ends at once.</summary>
internal sealed unsafe class EndFromOutside : IDisposable
{
    private readonly PosixSignalRegistration[] registrations;
    private bool isAsked;

    public EndFromOutside() =>
        registrations = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(it => PosixSignalRegistration.Create(it, CloseWindow))];

    public void Dispose()
    {
        foreach (PosixSignalRegistration it in registrations) it.Dispose();
    }

    private void CloseWindow(PosixSignalContext signal)
    {
        if (Interlocked.Exchange(ref isAsked, true)) return;
        signal.Cancel = true;
        var quit = new SDL_Event { quit = new SDL_QuitEvent { type = SDL_EventType.SDL_EVENT_QUIT } };
        SDL_PushEvent(&quit);
    }
}
