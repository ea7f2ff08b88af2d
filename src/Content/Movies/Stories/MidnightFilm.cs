/*
 * Draws a clock film of 11.6 seconds, working out each frame from its time. Make renders the
 * frames for an asset bundle and DrawStrip a sheet of chosen moments; both paint the still loft
 * once and lay it under each frame through Draw. Draw keeps two times: time runs on, while clock
 * stands from Stop to LastStroke, and each part gets the one it must follow. DrawWheels has to run
 * before DrawBird, which rides on the wheel it returns. Ring, Smooth and Spring turn times into
 * the curves of the movements.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Shared;
using static Velmo.Content.Music.Midnight;

namespace Velmo.Content.Movies;

/// <summary>
/// Midnight, seen from behind the town clock. It strikes twelve; then a wind-up bird comes home and rides on the wheel of the hours to its top, where
/// for one bar everything stands still. Then it strikes once more.
/// </summary>
internal static class MidnightFilm
{
    /// <summary>
    /// Names the recipe and the bundle and goes into each Scenery as well, so a change here reaches
    /// all three.
    /// </summary>
    public const string Name = "midnight";

    /// <summary>The shape in which movies of stories cover any window.</summary>
    private const int Width = 1168, Height = 720, Rate = 24;

    /// <summary>
    /// At 24 frames a second 11.6 seconds give 278.4, cut to 278 frames. The radius is in units of
    /// the scenery, not in pixels.
    /// </summary>
    private const float Seconds = 11.6f, GlassRadius = 352;

    /// <summary>Windows of most shapes cut off the upper and lower eighth.</summary>
    private static readonly Vector2 Middle = new(800, 486);
    private static readonly Tint Brass = Tint.Of("#d9a252"), Dark = Tint.Of("#3b2c66"), Warm = Tint.Of("#ffd98a"), Rose = Tint.Of("#ff7cb0");

    public static Recipe Recipe { get; } = new()
    {
        Name = $"movie {Name}",
        Effort = 12,
        Make = static output => MovieBundle.Add(output, AssetBundleNames.GetScenarioMovieName(Name), Make()),
    };

    /// <summary>Its moments beside and below each other.</summary>
    public static SKImage DrawStrip()
    {
        // Two stand in each row, so their number must stay even: ten make five rows, but eleven
        // would leave half a row of height for the last one.
        float[] moments = [0.4f, FirstStroke + 0.1f, 3.2f, FirstStroke + 11 * StrokeGap + 0.12f, Landing - 0.5f, Landing + 0.1f, Stop + 0.3f, Stop + 1.5f, LastStroke + 0.12f, LastStroke + 1.1f];
        using SKImage loft = DrawLoft();
        return Picture.Draw(Width * 2, Height * moments.Length / 2, canvas =>
        {
            for (int i = 0; i < moments.Length; i++)
            {
                // Draw moves and scales the canvas without undoing it, so each moment needs its
                // own Save and Restore. The clip keeps the enlarged picture out of its neighbours.
                canvas.Save();
                canvas.Translate(i % 2 * Width, i / 2 * Height);
                canvas.ClipRect(SKRect.Create(Width, Height));
                Draw(canvas, loft, moments[i]);
                canvas.Restore();
            }
        });
    }

    private static byte[] Make()
    {
        using SKImage loft = DrawLoft();
        return Film.Draw(Width, Height, Rate, (int)(Seconds * Rate), (canvas, frame) => Draw(canvas, loft, (float)frame / Rate));
    }

    /// <summary>All that never moves: the boards, and the night behind the glass.</summary>
    private static SKImage DrawLoft() => Picture.Draw(Width, Height, canvas =>
    {
        // From here on lengths are in scenery units. Draw sets the same scale only after it has
        // laid this image down in pixels, so the two fit.
        canvas.Scale(Width / Scenery.Width);
        var scene = new Scenery(canvas, Hour.Of("night"), Name);
        Tint wood = Tint.Of("#5d4680");
        Room.DrawBoards(scene, 0, 1000, 148, wood);
        scene.Dim(Middle, 1100, Tint.Of("#6a5aa8"));
        SKPath glass = Shape.Oval(Middle.X, Middle.Y, GlassRadius, GlassRadius);
        scene.Pencil.Within(glass, () =>
        {
            scene.Gradient(Shape.Box(0, 100, 1600, 840), 100, 860, scene.Hour.Sky);
            Sky.DrawStars(scene, 600, 110);
            scene.Glow(Middle - new Vector2(0, 20), 520, Warm, 0.5f);
            scene.Pencil.Dot(Middle - new Vector2(0, 20), 172, Tint.Of("#fff3d2"));
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-56, -72, 27), (48, -24, 37), (-24, 48, 21), (77, 56, 16)])
                scene.Pencil.Dot(Middle + new Vector2(x, y - 20), size, Tint.Of("#f4dfb4").Fade(0.7f));
            Houses.DrawRow(scene, 400, 1200, 880, 110, 0.4f);
        });
        // Three strokes from wide to narrow hide the edge of the night. Of the 58 units of wood,
        // 17 stay visible on either side of the 24 of brass.
        scene.Pencil.Stroke(glass, wood.Shade.Shade, 58);
        scene.Pencil.Stroke(glass, Brass.Mix(Dark, 0.35f), 24);
        scene.Pencil.Stroke(Shape.Oval(Middle.X, Middle.Y, GlassRadius - 9, GlassRadius - 9), Warm.Fade(0.8f), 4);
    });

    private static void Draw(SKCanvas canvas, SKImage loft, float time)
    {
        // While the bird holds it up, nothing here has a time.
        float clock = time < Stop ? time : MathF.Max(Stop, time - (LastStroke - Stop));
        // The divisor is what clock reaches at the end of the film, its length less the pause, so
        // the picture grows from 1 to 1.08 just as it ends and stands still during the pause.
        float near = 1 + 0.08f * Smooth(clock / (Seconds - LastStroke + Stop));
        // Moving there and back around the scaling keeps the point at 56% of the height in place.
        canvas.Translate(Width / 2f, Height * 0.56f);
        canvas.Scale(near);
        canvas.Translate(-Width / 2f, -Height * 0.56f);
        canvas.DrawImage(loft, 0, 0, SKSamplingOptions.Default);
        canvas.Scale(Width / Scenery.Width);

        var scene = new Scenery(canvas, Hour.Of("night"), Name);
        // Marks and waves follow time, because the last stroke sounds at the very moment when
        // clock has only just begun to move again.
        DrawMarks(scene, time);
        DrawHands(scene, clock);
        Wheel hours = DrawWheels(scene, clock);
        DrawWaves(scene, time);
        DrawDust(scene, clock);
        DrawBird(scene, hours, time, clock);
    }

    /// <summary>Each hour lights up with its stroke, the wrong way round from here. The thirteenth lights all of them.</summary>
    private static void DrawMarks(Scenery scene, float time)
    {
        for (int i = 0; i < 12; i++)
        {
            float since = time - FirstStroke - i * StrokeGap, last = Ring(time - LastStroke, 1.4f);
            // A mark jumps to 1 with its stroke, sinks to 0.79 after a quarter of a second and
            // stays at 0.72 from half a second on. Every third one is wider.
            float lit = since < 0 ? 0 : 0.72f + 0.28f * Ring(since, 0.5f), wide = i % 3 == 2 ? 12 : 7;
            // Angles fall with i, which mirrors the dial: the first stroke lights -120 degrees,
            // left of the top, and the twelfth -450, which is the top itself.
            Vector2 way = Motifs.Way(-90 - 30 * (i + 1)), side = new(-way.Y, way.X), from = Middle + way * (i % 3 == 2 ? 252 : 272), to = Middle + way * 312;
            if (lit + last > 0) scene.Glow((from + to) / 2, 60 + 60 * Ring(since, 0.4f) + 50 * last, last > 0.1f ? Rose : Warm, Math.Min(1, 0.7f * lit + last));
            SKPath bar = Shape.Polygon(from + side * wide, to + side * wide, to - side * wide, from - side * wide);
            scene.Fill(bar, Dark.Shade.Mix(Warm.Light, Math.Min(1, lit)).Mix(Rose.Light, last));
        }
    }

    private static void DrawHands(Scenery scene, float clock)
    {
        // Seen from behind, -84 degrees is a minute to twelve. The hand reaches -90 between 0.5
        // and 0.75 seconds, and goes on to -96 only when clock passes Stop, that is after the last
        // stroke.
        float minute = -90 + 6 * (1 - Smooth((clock - 0.5f) / 0.25f)) - 6 * Smooth((clock - Stop) / 0.2f);
        Hand(minute, 290, 11);
        Hand(-90, 196, 16);

        void Hand(float turn, float length, float wide)
        {
            Vector2 way = Motifs.Way(turn), side = new(-way.Y, way.X);
            scene.Fill(Shape.Polygon(Middle - way * 70 + side * wide, Middle + way * length, Middle - way * 70 - side * wide), Dark.Shade.Shade);
        }
    }

    /// <summary>They go on by a tooth with each beat.</summary>
    private static Wheel DrawWheels(Scenery scene, float clock)
    {
        // Whole beats count whole teeth, and Spring, which wants seconds, moves the newest one. It
        // starts at 0 and is exactly 1 after 0.34 seconds, so a longer beat hands over to the next
        // without a jump.
        float beats = clock / Beat, step = MathF.Floor(beats) + Spring((beats - MathF.Floor(beats)) * Beat);
        // A step is one of 44 teeth, about 8.2 degrees. The centre lies below the picture, so only
        // the upper part of the wheel shows.
        var hours = new Wheel(new Vector2(800, 1092), 44, step * 360 / 44);
        Wheel left = hours.Next(17, 207), right = hours.Next(13, 326), small = left.Next(10, 288), far = right.Next(18, 338);
        Tint metal = Brass.Mix(Dark, 0.42f);
        // Later wheels cover earlier ones, so the darkest is drawn first and the wheel of the
        // hours last.
        far.Draw(scene, metal.Mix(Dark, 0.4f), isFree: true);
        small.Draw(scene, metal.Mix(Dark, 0.3f), isFree: true);
        left.Draw(scene, metal.Mix(Dark, 0.1f), isFree: true);
        right.Draw(scene, metal, isFree: true);
        hours.Draw(scene, metal.Mix(Brass, 0.5f), isFree: true);
        scene.Glow(new Vector2(800, 640), 330, Warm, 0.22f);
        return hours;
    }

    /// <summary>What a stroke does to the air.</summary>
    private static void DrawWaves(Scenery scene, float time)
    {
        for (int i = 0; i <= 12; i++)
        {
            bool isLast = i == 12;
            float since = time - (isLast ? LastStroke : FirstStroke + i * StrokeGap), life = isLast ? 1.8f : 0.9f;
            // Besides saving work, this keeps the base of the power below from going negative,
            // which would give NaN.
            if (since < 0 || since > life) continue;
            for (int ring = 0; ring < (isLast ? 5 : 1); ring++)
            {
                // Each further ring starts 0.12 seconds later. At 0.3 seconds the radii are 246,
                // 148 and 49, and the fourth has not begun.
                float radius = (since - ring * 0.12f) * 820;
                if (radius <= 0) continue;
                scene.Pencil.Stroke(Shape.Oval(Middle.X, Middle.Y, radius, radius), (isLast ? Rose.Light : Warm).Fade(0.5f * MathF.Pow(1 - since / life, 1.5f)), isLast ? 6 : 4);
            }
        }
    }

    private static void DrawDust(Scenery scene, float clock)
    {
        // The same seed in each frame gives each speck the same values again. They are taken in a
        // fixed order, so one more or one fewer call changes all specks after it.
        var random = new SeededRandom(9);
        for (int i = 0; i < 46; i++)
        {
            float x = 1600 * random.NextFloat(), y = random.NextFloat(), size = 2 + 4 * random.NextFloat(), phase = MathF.Tau * random.NextFloat();
            // Specks rise and come in again below. The 1 keeps the remainder positive, as none
            // climbs a whole height during the film. The sine of y fades them out at both ends,
            // which hides the change.
            y = (y + 1 - clock * (0.012f + 0.02f * random.NextFloat())) % 1;
            float light = 0.35f + 0.35f * MathF.Sin(phase + clock * 1.7f);
            scene.Pencil.Dot(new Vector2(x + 16 * MathF.Sin(phase + clock * 0.8f), y * 986), size, Warm.Light.Fade(light * MathF.Sin(MathF.PI * y)));
        }
    }

    private static void DrawBird(Scenery scene, Wheel hours, float time, float clock)
    {
        // It sits between two teeth, which come to the top when the clock stops.
        float ride = hours.Turn - Stop / Beat * 360 / 44;
        Vector2 seat = hours.At + Motifs.Way(ride - 90) * 442;
        // The flight takes the 1.9 seconds before Landing; earlier there is nothing to draw.
        float way = Smooth((time - Landing + 1.9f) / 1.9f);
        if (way <= 0) return;
        // A quadratic curve from beyond the left edge. Its end is the seat of this very frame,
        // which moves with the wheel, so the bird meets it at Landing.
        Vector2 start = new(-140, 330), bend = new(420, 120), flying = (1 - way) * (1 - way) * start + 2 * way * (1 - way) * bend + way * way * seat;
        bool sits = time >= Landing;
        float shake = sits ? Ring(time - Landing, 0.35f) : 0, startled = Ring(time - LastStroke, 0.9f);
        // The head tilts by 24 degrees one beat into the pause and is back soon after 2.6 beats.
        // It follows time, so the bird moves while all else stands.
        float tilt = sits ? 24 * (Smooth((time - Stop - Beat) / 0.16f) - Smooth((time - Stop - 2.6f * Beat) / 0.2f)) : 0;
        WindUpBird.Draw(scene.Pencil, sits ? seat : flying + new Vector2(0, 12 * MathF.Sin(time * 19)), 80,
            lean: sits ? ride * 0.6f : -16 * (1 - way), wing: sits ? 0.12f + 0.88f * MathF.Max(startled, shake) * MathF.Abs(MathF.Sin(time * 24)) : 0.5f + 0.5f * MathF.Sin(time * 30),
            head: tilt, key: sits ? clock * 70 : time * 500, isFlying: !sits);
    }

    /// <summary>Falls from 1 to 0 after something has happened.</summary>
    private static float Ring(float since, float life) => since < 0 || since > life ? 0 : MathF.Pow(1 - since / life, 2);

    private static float Smooth(float x)
    {
        // Callers pass times from long before or after a movement. Without the clamp the curve
        // runs away: 2 would give -4.
        x = Math.Clamp(x, 0, 1);
        return x * x * (3 - 2 * x);
    }

    /// <summary>A tooth falls into place and trembles.</summary>
    private static float Spring(float since) => since > 0.34f ? 1 : 1 - MathF.Exp(-since * 16) * MathF.Cos(since * 34);
}
