using SkiaSharp;
using Velmo.Content.Concerts;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;
using Velmo.Content.Music;
using Velmo.Shared;

namespace Velmo.Content.Movies;

/// <summary>
/// A song's movie. Places of its singers pass by; before them the singers nod on the beat and sing their words, or the tune is written into the
/// air. Everything moves by whole pixels, which a movie packs to almost nothing.
/// </summary>
internal sealed class SongFilm : IDisposable
{
    /// <summary>Whole blocks of a movie, and every third picture of a screen: behind notes nobody misses more, and a song takes some 6 MB.</summary>
    public const int Width = 1024, Height = 576, Rate = 20;

    private const int Motes = 10;

    private readonly Score score;
    private readonly IReadOnlyList<FilmShot> shots;
    private readonly Dictionary<(int Person, bool IsTrained, bool IsLeft), FilmedSinger> singers = [];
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
    /// <param name="top">Pixels above the picture.</param>
    public static void Dim(SKCanvas canvas, int top, SKBlendMode mode)
    {
        using var paint = new SKPaint
        {
            BlendMode = mode,
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, top + (Height * 0.38f)), new SKPoint(0, top + Height), [new SKColor(18, 12, 48, 0), new SKColor(18, 12, 48, 176)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(paint);
    }

    public void Dispose()
    {
        foreach (FilmedSinger singer in singers.Values) singer.Dispose();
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
        for (int i = 0; i < shot.Singers.Length && !isWritten; i++) Draw(canvas, shot, i, time, frame);
        DrawMotes(canvas, frame);
    }

    /// <summary>The last beat before a chorus is black.</summary>
    private static bool IsHeld(Passage passage, double time) => passage.Kind == PassageKind.Build && time > passage.End - passage.Beat;

    private void Draw(SKCanvas canvas, FilmShot shot, int number, double time, int frame)
    {
        bool isLeft = (shot.Number + number) % 2 == 0;
        var key = (shot.Singers[number], shot.IsTrained, isLeft);
        if (!singers.TryGetValue(key, out FilmedSinger? singer)) singers[key] = singer = new FilmedSinger(key.Item1, key.IsTrained, isLeft);

        double beat = (time - shot.Passage.Start) / shot.Passage.Beat;
        float deep = shot.Passage.Kind == PassageKind.Hush ? 0 : shot.Passage.IsChorus ? 10 : 5;
        int sink = (int)MathF.Round(deep * (0.5f + (0.5f * MathF.Cos(MathF.Tau * (float)beat))));
        bool sings = number == 0 || shot.Passage.IsChorus;
        singer.Draw(canvas, sings ? VowelAt(time) : null, (frame + (shot.Singers[number] * 37)) % 71 < 3, sink);
    }

    private char? VowelAt(double time)
    {
        SungNote now = score.Voice.LastOrDefault(sung => sung.Note.Time <= time + 0.02);
        if (now.Syllable is null || time > now.Note.EndTime - 0.04) return null;
        SungNote begun = score.Voice.LastOrDefault(sung => sung.Note.Time <= now.Note.Time && sung.Syllable != SungNote.Held);
        return begun.Syllable is { Length: > 0 } syllable ? syllable[^1] : null;
    }

    /// <summary>As wide as what passes by.</summary>
    private SKSurface PlaceOf(FilmShot shot)
    {
        if (placed == shot) return place!;
        place?.Dispose();
        placed = shot;
        Traits person = TraitsReader.Of(shot.Leader);
        int wide = Width + shot.Way;
        Setting setting = CardReader.All.Where(card => card.Person == person).OrderByDescending(static card => card.Rarity).First().Scene(shot.IsTrained).Setting;
        bool isFar = shot.Singers.Length > 0 && !isWritten;
        setting = setting with { Camera = Camera.Plain with { Blur = isFar ? 3 : 0 }, Seat = null, Shade = null, Front = null, Air = null };
        float tall = Scenery.Width * Height / wide;
        using SKImage drawn = ScenePainter.Draw(setting, [], wide, Height, SKRect.Create(0, (Scenery.Height - tall) * 0.3f, Scenery.Width, tall));

        place = SKSurface.Create(drawn.Info);
        place.Canvas.DrawImage(drawn, 0, 0, SKSamplingOptions.Default);
        Dim(place.Canvas, 0, SKBlendMode.SrcOver);
        if (shot.Number == 0) WriteTitle(place.Canvas, wide);
        tune = null;
        if (!isWritten || shot.Singers.Length == 0) return place;
        WrittenTune.DrawStrings(place.Canvas, wide);
        tune = new WrittenTune(score, (double)shot.Start / Rate, (double)shot.End / Rate, wide, person.Colour);
        return place;
    }

    /// <summary>It hangs in the air of the place, and passes by with it.</summary>
    private void WriteTitle(SKCanvas canvas, int wide)
    {
        var brush = new Brush(canvas);
        SKColor shade = new(24, 16, 60, 150);
        float size = Math.Min(84, 84 * Width * 0.8f / Brush.WidthOf(score.Page.Title, 84));
        brush.Text(score.Page.Title, wide / 2f, Height * 0.3f, size, shade, outline: 14);
        brush.Text(score.Page.Title, wide / 2f, Height * 0.3f, size, SKColors.White);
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
