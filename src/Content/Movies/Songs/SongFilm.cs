using SkiaSharp;
using Velmo.Content.Concerts;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;
using Velmo.Content.Music;
using Velmo.Shared;

namespace Velmo.Content.Movies;

/// <summary>
/// A song's movie: places of its singers pass by, out of focus, or the tune is written into the air. The singers themselves are no part of it: a
/// live lets them stand where its window has room. Everything moves by whole pixels, which a movie packs to almost nothing.
/// </summary>
internal sealed class SongFilm : IDisposable
{
    /// <summary>Whole blocks of a movie, and every third picture of a screen: behind notes nobody misses more, and a song takes some 6 MB.</summary>
    public const int Width = 1024, Height = 576, Rate = 20;

    private const int Motes = 10;

    private readonly Score score;
    private readonly IReadOnlyList<FilmShot> shots;
    private readonly SKImage mote = DrawMote();
    private readonly SKPaint whole = new() { BlendMode = SKBlendMode.Src };
    private readonly bool isWritten;
    private SKSurface? place;
    private FilmShot? placed;
    private WrittenTune? tune;

    public SongFilm(SongPage song, SongMovie movie)
    {
        isWritten = movie == SongMovie.Tune;
        score = Composer.Compose(song);
        shots = FilmCuts.Of(score);
    }

    public byte[] Make() => Film.Draw(Width, Height, Rate, (int)(score.Length * Rate), Draw, Film.Plain);

    /// <summary>A moment of each shot.</summary>
    public SKImage DrawStrip()
    {
        const int across = 4;
        int rows = (shots.Count + across - 1) / across;
        return Picture.Draw(across * Width / 2, rows * Height / 2, canvas =>
        {
            for (int i = 0; i < shots.Count; i++)
            {
                using SKImage picture = Picture.Draw(Width, Height, shot => Draw(shot, (shots[i].Start + shots[i].End) / 2));
                canvas.DrawImage(picture, SKRect.Create(i % across * Width / 2, i / across * Height / 2, Width / 2, Height / 2), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
        });
    }

    /// <summary>Under the lanes it is dark and calm. What only moves to the side stays as dark as it is.</summary>
    private static void Dim(SKCanvas canvas)
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, Height * 0.38f), new SKPoint(0, Height), [new SKColor(18, 12, 48, 0), new SKColor(18, 12, 48, 176)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(paint);
    }

    public void Dispose()
    {
        place?.Dispose();
        mote.Dispose();
        whole.Dispose();
    }

    private void Draw(SKCanvas canvas, int frame)
    {
        FilmShot shot = shots.Last(it => it.Start <= frame);
        double time = (double)frame / Rate;
        if (IsHeld(shot.Passage, time))
        {
            canvas.Clear(SKColors.Black);
            return;
        }

        int passed = (frame - shot.Start) * Math.Abs(shot.Speed);
        SKSurface place = PlaceOf(shot);
        tune?.Write(place.Canvas, time);
        // What is written is read from the left.
        canvas.DrawSurface(place, shot.Speed > 0 || isWritten ? -passed : passed - shot.Way, 0, whole);
        DrawMotes(canvas, frame);
    }

    /// <summary>The last beat before a chorus is black.</summary>
    private static bool IsHeld(Passage passage, double time) => passage.Kind == PassageKind.Build && time > passage.End - passage.Beat;

    /// <summary>As wide as what passes by.</summary>
    private SKSurface PlaceOf(FilmShot shot)
    {
        if (placed == shot) return place!;
        place?.Dispose();
        placed = shot;
        Traits person = TraitsReader.Of(shot.Leader);
        int wide = Width + shot.Way;
        Setting setting = CardReader.Best[person.Id].Scene(shot.IsTrained).Setting;
        setting = setting with { Camera = Camera.Plain with { Blur = isWritten ? 0 : 3 }, Seat = null, Shade = null, Front = null, Air = null };
        float tall = Scenery.Width * Height / wide;
        using SKImage drawn = ScenePainter.Draw(setting, [], wide, Height, SKRect.Create(0, (Scenery.Height - tall) * 0.3f, Scenery.Width, tall));

        place = SKSurface.Create(drawn.Info);
        place.Canvas.DrawImage(drawn, 0, 0, SKSamplingOptions.Default);
        Dim(place.Canvas);
        tune = null;
        if (!isWritten || shot.Singers.Length == 0) return place;
        WrittenTune.DrawStrings(place.Canvas, wide);
        tune = new WrittenTune(score, (double)shot.Start / Rate, (double)shot.End / Rate, wide, person.Colour);
        return place;
    }

    /// <summary>Dust in the light, each at its own pace.</summary>
    private void DrawMotes(SKCanvas canvas, int frame)
    {
        var random = new SeededRandom(score.Page.Seed);
        using var paint = new SKPaint { BlendMode = SKBlendMode.Plus };
        for (int i = 0; i < Motes; i++)
        {
            int x = random.Next(0, Width), y = random.Next(0, Height), across = random.Next(-1, 2), up = random.Next(1, 3);
            canvas.DrawImage(mote, Turn(x + (frame * across), Width) - mote.Width, Turn(y - (frame * up), Height) - mote.Height, SKSamplingOptions.Default, paint);
        }

        int Turn(int place, int size) => ((place % (size + mote.Width)) + size + mote.Width) % (size + mote.Width);
    }

    private static SKImage DrawMote() => Picture.Draw(14, 14, static canvas =>
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(7, 7), 7, [new SKColor(255, 236, 190, 150), new SKColor(255, 236, 190, 0)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(paint);
    });
}
