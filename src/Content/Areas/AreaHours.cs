using System.Text;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Areas;

/// <summary>The light of a whole day in the town, mixed from the hours of the card art: a moment for each quarter of an hour.</summary>
internal static class AreaHours
{
    private const int MomentsAnHour = 4, SkyColours = 7, WaterColours = 4;

    private static readonly Key[] Keys =
    [
        new(0, "night", new(0.44f, 0.47f, 0.80f), new(0.20f, 0.22f, 0.52f), 0.85f, 0.62f),
        new(4.4f, "night", new(0.42f, 0.45f, 0.78f), new(0.20f, 0.22f, 0.52f), 0.85f, 0.3f),
        new(6, "dawn", new(1.00f, 0.88f, 0.92f), new(0.68f, 0.62f, 0.90f), 1, 0.16f),
        new(8, "day", new(1.02f, 1.00f, 0.98f), new(0.88f, 0.90f, 1.06f), 0.9f, 0),
        new(15.8f, "day", new(1.03f, 1.01f, 0.97f), new(0.90f, 0.90f, 1.02f), 0.9f, 0),
        new(17.6f, "golden", new(1.10f, 0.95f, 0.82f), new(0.84f, 0.68f, 0.86f), 0.95f, 0.1f),
        new(18.6f, "golden", new(1.02f, 0.82f, 0.78f), new(0.66f, 0.50f, 0.76f), 0.95f, 0.3f),
        new(19.5f, "dusk", new(0.76f, 0.60f, 0.82f), new(0.42f, 0.34f, 0.68f), 0.95f, 0.72f),
        new(21.2f, "night", new(0.46f, 0.48f, 0.82f), new(0.21f, 0.22f, 0.54f), 0.85f, 0.97f),
        new(24, "night", new(0.44f, 0.47f, 0.80f), new(0.20f, 0.22f, 0.52f), 0.85f, 0.62f),
    ];

    public static byte[] Write() => Encoding.UTF8.GetBytes(Json.Write(
        Enumerable.Range(0, 24 * MomentsAnHour + 1).Select(static i => At((float)i / MomentsAnHour)).ToArray()));

    private static AreaMoment At(float hour)
    {
        int next = Math.Max(1, Array.FindIndex(Keys, key => key.Hour >= hour));
        (Key from, Key to) = (Keys[next - 1], Keys[next]);
        float t = (hour - from.Hour) / (to.Hour - from.Hour);
        t = t * t * (3 - 2 * t);
        (Hour a, Hour b) = (Hour.Of(from.Name), Hour.Of(to.Name));
        return new AreaMoment
        {
            sky = Colours(a.Sky, b.Sky, SkyColours, t),
            water = Colours(a.Water, b.Water, WaterColours, t),
            cloud = Code(a.Cloud.Mix(b.Cloud, t)),
            glow = Code(a.Glow.Mix(b.Glow, t)),
            shine = Code(a.Sky[^1].Light.Mix(b.Sky[^1].Light, t)),
            // The air has the colour of the sky low over the horizon, a little of the far hills in it.
            air = Code(Stop(a.Sky, 0.8f).Mix(a.Far, 0.45f).Mix(Stop(b.Sky, 0.8f).Mix(b.Far, 0.45f), t)),
            thickness = float.Lerp(from.Air, to.Air, t),
            bright = Numbers(Vector3.Lerp(from.Bright, to.Bright, t)),
            dark = Numbers(Vector3.Lerp(from.Dark, to.Dark, t)),
            lit = float.Lerp(from.Lit, to.Lit, t),
            night = float.Lerp(a.IsDark ? 1 : 0, b.IsDark ? 1 : 0, t),
        };
    }

    private static string[] Colours(Tint[] from, Tint[] to, int count, float t) =>
        [.. Enumerable.Range(0, count).Select(i => Code(Stop(from, i / (count - 1f)).Mix(Stop(to, i / (count - 1f)), t)))];

    private static Tint Stop(Tint[] stops, float t)
    {
        float at = t * (stops.Length - 1);
        int i = Math.Min((int)at, stops.Length - 2);
        return stops[i].Mix(stops[i + 1], at - i);
    }

    private static string Code(SKColor colour) => $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}";

    private static float[] Numbers(Vector3 colour) => [MathF.Round(colour.X, 3), MathF.Round(colour.Y, 3), MathF.Round(colour.Z, 3)];

    /// <param name="Bright">Multiplies what is painted bright.</param>
    /// <param name="Dark">Multiplies what is painted dark: so shadows turn violet while walls stay warm.</param>
    /// <param name="Lit">The share of lights that are on.</param>
    private sealed record Key(float Hour, string Name, Vector3 Bright, Vector3 Dark, float Air, float Lit);
}
