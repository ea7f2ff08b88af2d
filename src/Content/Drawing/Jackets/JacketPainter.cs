using SkiaSharp;
using Velmo.Content.Music;

namespace Velmo.Content.Drawing;

/// <summary>Draws the jackets of songs on a square of 100 units: a few large shapes that read at any size, and whoever the song is about.</summary>
internal static class JacketPainter
{
    private static readonly Dictionary<string, Action<Sleeve>> Motifs = new()
    {
        ["last_ferry_first_light"] = SeaJackets.Ferry,
        ["counting_harbour_lights"] = SeaJackets.Lights,
        ["moonbound_elevator"] = SkyJackets.Elevator,
        ["antenna_bouquet"] = SkyJackets.Bouquet,
        ["thirteen_pylons"] = SkyJackets.Pylons,
        ["cable_seven_going_up"] = TownJackets.Cable,
        ["greenhouse_weather"] = TownJackets.Greenhouse,
        ["little_bird_on_a_cogwheel"] = TownJackets.Bird,
        ["photosynthesis"] = RecordShopJackets.Sprout,
        ["coffee_after_lamps"] = RecordShopJackets.Cup,
        ["needle_and_sea"] = RecordShopJackets.Groove,
    };

    public static SKImage Draw(SongPage song, int size) => Picture.Draw(size, size, canvas =>
    {
        canvas.Scale(size / 100f);
        var sleeve = new Sleeve(canvas, song.Name, size);
        if (Motifs.TryGetValue(song.Name, out Action<Sleeve>? draw)) draw(sleeve);
        else DrawRecord(sleeve, song);
    });

    /// <summary>A song without a motif of its own gets its unit's sign on rings in colours that its name decides.</summary>
    private static void DrawRecord(Sleeve sleeve, SongPage song)
    {
        Tint unit = Emblems.ColourOf(song.Unit), ground = unit.Mix(Tint.Of("#2b1f55"), sleeve.Next(0.2f, 0.6f)), second = unit.Mix(Tint.Of("#fff0c8"), sleeve.Next(0.3f, 0.7f));
        sleeve.Box(0, 0, 100, 100, ground);
        float x = sleeve.Next(30, 70), y = sleeve.Next(34, 60);
        for (int i = 5; i > 0; i--) sleeve.Disc(x, y, i * 15, ground.Mix(second, (6 - i) * 0.15f));
        for (int i = 0; i < 5; i++) sleeve.Line(
            Tint.White.Fade(0.7f), 0.8f, new(-5, 74 + i * 4), new(30, 70 + i * 3.4f), new(x, 78 + i * 3), new(105, 68 + i * 5));
        Emblems.Draw(sleeve.Pencil, song.Unit, new Vector2(x, y), 17, Tint.White);
    }
}
