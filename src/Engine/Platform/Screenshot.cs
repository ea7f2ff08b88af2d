using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>Pictures of what the player sees.</summary>
public static class Screenshot
{
    /// <summary>Saves the window's picture as PNG. To be called at the end of a frame, before it is shown.</summary>
    public static void Save(string path) => SaveAsync(path).Wait();

    /// <summary>Takes the picture now and writes the file on another thread. The result is its pixels, from the lowest row up.</summary>
    public static Task<byte[]> SaveAsync(string path)
    {
        if (GameLoop.Current.Graphics.Device is not { } device) throw new InvalidOperationException("Nothing is drawn, so there is no picture");
        (int width, int height) = (Screen.Width, Screen.Height);
        byte[] pixels = device.Read(null, width, height);
        return Task.Run(() =>
        {
            // The screen is opaque, whatever the last drawing left behind.
            for (int i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
            SafeFile.Write(path, PictureFile.WritePng(pixels, width, height));
            return pixels;
        });
    }
}
