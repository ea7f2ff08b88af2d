using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>Places that people stand before in stories: where each unit is at home by day, in the evening and at night, and a few more.</summary>
internal static class Backdrops
{
    private const int Width = 1920, Height = 1080;

    /// <summary>Pixels: whoever stands there is sharper than what lies behind.</summary>
    private const float Blur = 1.6f;

    public static IEnumerable<Recipe> All() =>
    [
        .. from place in (string[])["deck", "greenhouse", "cables", "street", "workshop", "tower"]
           from hour in (string[])["day", "golden", "night"]
           select OfPlace(place, hour),
        OfPlace("deck", "dawn"), OfPlace("beach", "golden"), OfPlace("harbour", "day"), OfPlace("harbour", "dusk"), OfPlace("rooftop", "night"),
        OfPlace("studio", "dusk"), OfPlace("cellar", "night"), OfPlace("cabin", "day"),
    ];

    private static Recipe OfPlace(string place, string hour) => new()
    {
        Name = $"backdrop {place}_{hour}",
        Code = ["Content/Living/Backdrops.cs", "Content/Drawing/Places/", "Content/Drawing/Kit/", "Shared/SeededRandom.cs"],
        Make = output =>
        {
            string name = $"{place}_{hour}";
            output.Add(AssetBundleNames.GetScenarioBackgroundName(name), $"{name}.webp", Webp(place, hour));
        },
    };

    private static byte[] Webp(string place, string hour)
    {
        using SkiaSharp.SKImage picture = Picture.Draw(Width, Height, canvas => Picture.Soften(canvas, Blur, () =>
        {
            // A place is a little higher than a screen. Its ground is needed more than its sky.
            const float scale = Width / Scenery.Width;
            canvas.Scale(scale);
            canvas.Translate(0, Height / scale - Scenery.Height);
            PlaceBook.Of(place).Behind(new Scenery(canvas, Hour.Of(hour), place));
        }));
        return Picture.Webp(picture);
    }
}
