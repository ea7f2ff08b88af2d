using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>Pictures of what the player sees.</summary>
public static class Screenshot
{
    /// <summary>Saves the window's picture as PNG. To be called at the end of a frame, before it is shown.</summary>
    public static void Save(string path)
    {
        if (GameLoop.Current.Graphics.Device is not { } device) throw new InvalidOperationException("Nothing is drawn, so there is no picture");
        byte[] pixels = device.Read(null, Screen.Width, Screen.Height);
        // The screen is opaque, whatever the last drawing left behind.
        for (int i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        SafeFile.Write(path, PictureFile.WritePng(pixels, Screen.Width, Screen.Height));
    }
}
