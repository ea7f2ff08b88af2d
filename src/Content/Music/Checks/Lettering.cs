using SkiaSharp;

namespace Velmo.Content.Music;

internal static class Lettering
{
    /// <summary>The game's own letters, with those of Japan.</summary>
    public static SKTypeface Face { get; } =
        SKTypeface.FromStream(typeof(Engine.WaveFile).Assembly.GetManifestResourceStream("MPLUSRounded1c_500Medium.ttf"));
}
