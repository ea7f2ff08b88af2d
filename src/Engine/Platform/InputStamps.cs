using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Velmo.Engine;

/// <summary>Sees to it that keys, buttons and fingers are stamped when the hand moves them, not when a frame comes to fetch them.</summary>
internal static unsafe class InputStamps
{
    /// <summary>Seconds that input may wait for a frame. A server that seems further away has another clock, as over a network.</summary>
    private const double LongestWait = 10;

    /// <summary>What X11 calls the events of keys, buttons and the pointer, and those of touches and other devices.</summary>
    private const int FirstCoreEvent = 2, LastCoreEvent = 6, DeviceEvent = 35;

    /// <summary>Where they hold their time, in words of 64 bits. Devices have it in data of their own.</summary>
    private const int CoreTime = 7, DeviceData = 6, DeviceTime = 5;

    private static double? serverStamp;
    private static double leastGap;

    /// <summary>Seconds on the system's clock, by which display servers tell time.</summary>
    private static double SystemTime => (double)Stopwatch.GetTimestamp() / Stopwatch.Frequency;

    /// <summary>Between that clock and the library's. Read in this order: whatever comes in between only makes it larger, for this once.</summary>
    private static double Gap => -SystemTime + Window.Now;

    /// <summary>Keys of Windows come from a thread of their own; its messages tell the time in steps of 16 ms.</summary>
    public static void Prepare() => SDL_SetHint(SDL_HINT_WINDOWS_RAW_KEYBOARD, "1"u8);

    /// <summary>For a window that has just been opened.</summary>
    public static void Begin()
    {
        switch (SDL_GetCurrentVideoDriver())
        {
            case "x11":
                SDL_SetX11EventHook(&ReadServerTime, 0);
                SDL_SetEventFilter(&StampByServer, 0);
                break;
            case "wayland":
                leastGap = Gap;
                SDL_SetEventFilter(&CloseGap, 0);
                break;
        }
    }

    /// <summary>Seconds since a moment that a server tells in whole milliseconds, which begin anew every 50 days.</summary>
    /// <param name="now">In seconds.</param>
    /// <returns>None when the server's clock is not this one.</returns>
    internal static double? AgeOf(ulong moment, double now)
    {
        double age = Math.IEEERemainder(now * 1e3 - moment - 0.5, uint.MaxValue + 1.0) / 1e3;
        return age is > -1e-3 and < LongestWait ? Math.Max(age, 0) : null;
    }

    /// <summary>On X11 the library stamps events when they are fetched. The hook sees each one before the library makes its own of it.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool ReadServerTime(nint data, nint it)
    {
        ulong? moment = *(int*)it switch
        {
            >= FirstCoreEvent and <= LastCoreEvent => ((ulong*)it)[CoreTime],
            DeviceEvent => ((ulong**)it)[DeviceData][DeviceTime],
            _ => null,
        };
        serverStamp = moment is { } known ? Window.Now - AgeOf(known, SystemTime) : null;
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool StampByServer(nint data, SDL_Event* it)
    {
        if (IsOfHand(it->Type) && serverStamp is { } time) it->common.timestamp = (ulong)(time * 1e9);
        return true;
    }

    /// <summary>
    /// On Wayland the library takes the smallest gap ever seen between the server's clock and its own. But the system's time service speeds up
    /// one of them and not the other, so the gap grows, by a tenth of a second in an hour.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool CloseGap(nint data, SDL_Event* it)
    {
        if (!IsOfHand(it->Type)) return true;
        double gap = Gap;
        leastGap = Math.Min(leastGap, gap);
        it->common.timestamp += (ulong)((gap - leastGap) * 1e9);
        return true;
    }

    private static bool IsOfHand(SDL_EventType type) => type
        is (>= SDL_EventType.SDL_EVENT_KEY_DOWN and <= SDL_EventType.SDL_EVENT_MOUSE_WHEEL)
        or (>= SDL_EventType.SDL_EVENT_FINGER_DOWN and <= SDL_EventType.SDL_EVENT_FINGER_CANCELED);
}
