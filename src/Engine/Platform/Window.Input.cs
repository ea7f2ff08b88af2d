/*
 * Turns SDL's mouse, finger, key and text events into calls on the game's input devices, and tells
 * SDL when and where text is being entered. Each frame, Run calls ApplyTextEntry first and then
 * drains the event queue, where Take hands TakeInput what is not about the window itself. That
 * order matters, because the typing state set by the first decides how key events are read by the
 * second. Positions leave here in pixels counted from the lower left corner.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Velmo.Engine;

public sealed unsafe partial class Window
{
    /// <summary>
    /// Whether SDL's text input is switched on: the state last applied, which may lag behind the
    /// entry's wish until the next ApplyTextEntry.
    /// </summary>
    private bool isTyping;
    private Rect typingArea;

    private void TakeInput(in SDL_Event it, InputDevices devices, Display display)
    {
        // SDL stamps in nanoseconds; divided, they are seconds on the same clock as Now.
        double time = it.common.timestamp / 1e9;
        switch (it.Type)
        {
            // Presses of other buttons match no case and are dropped.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when it.button.Button == SDLButton.SDL_BUTTON_LEFT:
                devices.Press(ToPixels(it.button.x, it.button.y, display), time);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when it.button.Button == SDLButton.SDL_BUTTON_LEFT:
                devices.Release(time);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                devices.Move(ToPixels(it.motion.x, it.motion.y, display), time);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                devices.Scroll(new Vector2(it.wheel.x, it.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION or SDL_EventType.SDL_EVENT_FINGER_UP
                or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(it, time, devices, display);
                break;
            // Flips only the wish; Apply carries it out later in the same frame.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when AsksForFullScreen(it.key):
                display.IsFullScreen = !display.IsFullScreen; // And nothing else: Enter would say yes, too.
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // Letters keep their character as code; other keys have codes far above.
                char letter = it.key.key < (SDL_Keycode)128 ? (char)it.key.key : '\0';
                // The cast needs Key to have the numbers of SDL's scancodes. While typing, the
                // written character is left out, since it arrives as a text event and would
                // otherwise count twice.
                devices.KeyDown((Key)it.key.scancode, time, letter, it.key.repeat, isTyping ? '\0' : WrittenBy(it.key));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                devices.KeyUp((Key)it.key.scancode, time);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                devices.TextEntry.Composition = "";
                devices.Type(Marshal.PtrToStringUTF8((nint)it.text.text) ?? "", time);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                devices.TextEntry.Composition = Marshal.PtrToStringUTF8((nint)it.edit.text) ?? "";
                // A negative start names no caret, so the largest number puts it behind whatever
                // is composed.
                devices.TextEntry.CompositionCaret = it.edit.start < 0 ? int.MaxValue : it.edit.start;
                break;
        }
    }

    /// <summary>What a key would write; nothing for those that write no sign.</summary>
    private static char WrittenBy(in SDL_KeyboardEvent key)
    {
        uint code = (uint)SDL_GetKeyFromScancode(key.scancode, key.mod, false);
        // Shift + A gives 'A'; Enter is a control character, and F1 has a code beyond 16 bits, so
        // both give '\0'.
        return code <= char.MaxValue && !char.IsControl((char)code) ? (char)code : '\0';
    }

    /// <summary>F11, or Alt + Enter: what players try.</summary>
    private static bool AsksForFullScreen(in SDL_KeyboardEvent key) =>
        !key.repeat && (key.scancode == SDL_Scancode.SDL_SCANCODE_F11
            || (key.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0));

    private static void TakeFinger(in SDL_Event it, double time, InputDevices devices, Display display)
    {
        SDL_TouchFingerEvent finger = it.tfinger;
        // The fingers on a touch pad move the mouse.
        if (SDL_GetTouchDeviceType(finger.touchID) is SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE
            or SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_RELATIVE) return;

        // Two touch devices may number their fingers alike, so the device goes into the upper
        // half: device 2, finger 5 gives 8589934597. Press, move and release must agree on it.
        long id = unchecked((long)((ulong)finger.fingerID + ((ulong)finger.touchID << 32)));
        // SDL gives fractions of the window from the top: at a height of 900, y = 0.25 becomes
        // 675.
        var position = new Vector2(finger.x * display.Width, (1 - finger.y) * display.Height);
        switch (it.Type)
        {
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                devices.Press(position, time, PointerDevice.Finger, id);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                devices.Move(position, time, PointerDevice.Finger, id);
                break;
            default:
                // Release takes no position, so the finger is first moved to where it was lifted.
                devices.Move(position, time, PointerDevice.Finger, id);
                devices.Release(time, PointerDevice.Finger, id, it.Type == SDL_EventType.SDL_EVENT_FINGER_CANCELED);
                break;
        }
    }

    /// <summary>From the window's points, which run down from the upper left corner.</summary>
    private Vector2 ToPixels(float x, float y, Display display)
    {
        float density = SDL_GetWindowPixelDensity(window);
        // With density 2 and a height of 1800 pixels, y = 100 points becomes 1600.
        return new Vector2(x * density, display.Height - y * density);
    }

    private void ApplyTextEntry(TextEntry entry, Display display)
    {
        if (entry.IsOn != isTyping)
        {
            isTyping = entry.IsOn;
            entry.Composition = "";
            if (isTyping) SDL_StartTextInput(window);
            else SDL_StopTextInput(window);
        }

        // SDL hears of the area only when it has changed, not every frame.
        if (!isTyping || entry.Area == typingArea) return;
        typingArea = entry.Area;
        float density = SDL_GetWindowPixelDensity(window);
        // The way back from ToPixels: the upper edge is Max.Y, so 1600 of 1800 pixels at density 2
        // becomes y = 100.
        var area = new SDL_Rect
        {
            x = (int)(typingArea.Min.X / density),
            y = (int)((display.Height - typingArea.Max.Y) / density),
            w = (int)(typingArea.Width / density),
            h = (int)(typingArea.Height / density),
        };
        SDL_SetTextInputArea(window, &area, 0);
    }
}
