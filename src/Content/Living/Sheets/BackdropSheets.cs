/*
 * Builds one exhibit for each place, with a cell for each of its hours. A cell is stacked from
 * four images: what lies behind, the figures tinted by the hour, the light, and what stands in
 * front. The figures come from one list that is painted on first use and shared by the cells, so
 * drawing must not dispose of their pictures.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>Each place of stories at its hours, with people of different colours standing in its light, about as the game shows them.</summary>
internal static class BackdropSheets
{
    private const int Width = 960, Height = 540;

    private static readonly Lazy<LivingPerson[]> People = new(() => [.. ((int[])[13, 20, 9]).Select(id => LivingSheets.Paint(TraitsReader.All[id]))]);

    private static readonly Vector3[] Lights = [Vector3.One, new(0.99f, 0.9f, 0.8f), new(0.83f, 0.86f, 0.91f)];

    /// <summary>
    /// The number of people goes 1, 2, 3, 1 and so on over the hours, so it stays within the three
    /// in the list.
    /// </summary>
    public static IEnumerable<Exhibit> All() => Backdrops.Places.Select(row => Exhibit.Of(
        $"backdrops/{row.place}", () => Sheet.Of(2, Width, Height, [.. row.hours.Select((hour, i) => Draw(row, hour, i % 3 + 1))])));

    private static Action<SKCanvas> Draw(Backdrop row, string hour, int people) => canvas =>
    {
        using SKImage behind = row.DrawBehind(hour), light = row.DrawLight(hour), front = row.DrawFront(hour);
        var whole = SKRect.Create(0, 0, Width, Height);
        var fine = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        canvas.DrawImage(behind, whole, fine);
        using SKImage figures = Picture.Draw(Width * 2, Height * 2, large =>
        {
            for (int i = 0; i < people; i++)
            {
                large.Save();
                // In pixels of the double-sized picture: two people stand at 480 and 1440 of 1920,
                // each in the middle of an equal share.
                large.Translate(Width * 2 * (i + 0.5f) / people, 470);
                large.Scale(2.3f);
                PuppetPicture.Draw(large, LivingSheets.Posed(People.Value[i], _ => { }), People.Value[i].Picture);
                large.Restore();
            }
        });
        // The light's enum value is the index here, so the order of the tones must follow that
        // enum.
        Vector3 tone = Lights[(int)row.LightAt(hour)];
        using SKColorFilter ambient = SKColorFilter.CreateColorMatrix([tone.X, 0, 0, 0, 0, 0, tone.Y, 0, 0, 0, 0, 0, tone.Z, 0, 0, 0, 0, 0, 1, 0]);
        using var paint = new SKPaint { ColorFilter = ambient };
        // Only the figures pass through the tint; the light and the front are laid over them
        // unfiltered.
        canvas.DrawImage(figures, whole, fine, paint);
        canvas.DrawImage(light, whole, fine);
        canvas.DrawImage(front, whole, fine);
    };
}
