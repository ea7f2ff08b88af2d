using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Velmo.Engine;

/// <summary>
/// On X11 the library stamps keys and buttons when they are fetched, up to a frame late. The display server knows when they were pressed.
/// </summary>
public sealed unsafe partial class Window
{
    /// <summary>Of key and button events: their kind comes first, the server's milliseconds here.</summary>
    private const int FirstKind = 2, LastKind = 6, TimeOffset = 56;

    private static double serverStart = double.PositiveInfinity;
    private static ulong stamp;

    private static void StampByServer()
    {
        if (SDL_GetCurrentVideoDriver() != "x11") return;
        SDL_SetX11EventHook(&ReadServerTime, 0);
        SDL_AddEventWatch(&Stamp, 0);
    }

    /// <summary>The event that came fastest tells how the two clocks differ.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool ReadServerTime(nint data, nint it)
    {
        stamp = 0;
        if (*(int*)it is < FirstKind or > LastKind) return true;
        double time = *(ulong*)(it + TimeOffset) / 1e3;
        serverStart = Math.Min(serverStart, Now - time);
        stamp = (ulong)((serverStart + time) * 1e9);
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Stamp(nint data, SDL_Event* it)
    {
        if (stamp != 0 && it->Type is >= SDL_EventType.SDL_EVENT_KEY_DOWN and <= SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP) it->common.timestamp = stamp;
        return true;
    }
}
