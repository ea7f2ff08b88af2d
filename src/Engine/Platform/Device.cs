using System.Runtime.InteropServices;
using SDL;

namespace Velmo.Engine;

public enum BatteryStatus
{
    Unknown, Charging, Discharging, NotCharging, Full,
}

/// <summary>The machine that the game runs on.</summary>
public static class Device
{
    public static string Model => $"{RuntimeInformation.OSArchitecture} {Environment.ProcessorCount} cores";

    public static string SystemName => RuntimeInformation.OSDescription;

    /// <summary>Such as "Linux", without a version.</summary>
    public static string SystemFamily => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    /// <summary>A phone or a tablet: it turns its picture, warns of its battery, and tells news while the game sleeps.</summary>
    public static bool IsHandheld => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();

    public static string Clipboard
    {
        get => SDL3.SDL_GetClipboardText() ?? "";
        set => SDL3.SDL_SetClipboardText(value);
    }

    /// <summary>What is printed on a key of the keyboard at hand; nothing for one that writes no letter by itself, such as an accent.</summary>
    public static string LetterOn(Key key)
    {
        var letter = (int)SDL3.SDL_GetKeyFromScancode((SDL_Scancode)key, SDL_Keymod.SDL_KMOD_NONE, false);
        return letter is > ' ' and < char.MaxValue ? char.ToUpperInvariant((char)letter).ToString() : "";
    }

    /// <summary>Charge from 0 to 1; 1 without a battery.</summary>
    public static unsafe (BatteryStatus Status, float Level) Battery
    {
        get
        {
            int percent = -1;
            SDL_PowerState state = SDL3.SDL_GetPowerInfo(null, &percent);
            BatteryStatus status = state switch
            {
                SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => BatteryStatus.Discharging,
                SDL_PowerState.SDL_POWERSTATE_NO_BATTERY => BatteryStatus.NotCharging,
                SDL_PowerState.SDL_POWERSTATE_CHARGING => BatteryStatus.Charging,
                SDL_PowerState.SDL_POWERSTATE_CHARGED => BatteryStatus.Full,
                _ => BatteryStatus.Unknown,
            };
            return (status, percent < 0 ? 1 : percent / 100f);
        }
    }
}
