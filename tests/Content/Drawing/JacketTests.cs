/*
 * Checks that no two songs share a jacket, by drawing each at a small size and comparing the PNG
 * bytes. Two new songs use the text of a known page, so only their names can set them apart.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Music;

namespace Velmo.Content.Tests;

public sealed class JacketTests
{
    [Fact]
    public void Every_song_has_a_jacket_of_its_own_a_new_one_too()
    {
        SongPage known = SongReader.ReadAll()[0];
        string page = EmbeddedText.Read($"songs/{known.Name}.txt");
        SongPage[] songs = [.. SongReader.ReadAll(), SongReader.Read("a_ninth_song", page), SongReader.Read("a_tenth_song", page)];

        byte[][] pictures = [.. songs.Select(song =>
        {
            using SKImage image = JacketPainter.Draw(song, 64);
            return Picture.Png(image);
        })];

        // Distinct compares arrays by reference, so the bytes are turned into strings that compare
        // by content.
        Assert.Equal(pictures.Length, pictures.Select(Convert.ToBase64String).Distinct().Count());
    }
}
