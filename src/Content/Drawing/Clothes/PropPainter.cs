using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws things that hands hold; each passes through the fist at its own origin.</summary>
internal sealed class PropPainter(Pencil pencil)
{
    private static readonly Tint Gold = Tint.Of("#f4c33c");
    private static readonly Tint Navy = Tint.Of("#3d4678");
    private static readonly Tint Wood = Tint.Of("#b9743c");
    private static readonly Tint Paper = Tint.Of("#fff8ec");
    private static readonly Tint Steel = Tint.Of("#b9c4da");

    /// <summary>Where a held thing burns, seen from the fist; null if it does not.</summary>
    public static Vector2? FlameOf(string? thing) => thing switch
    {
        "lantern" => new Vector2(0, 42),
        "pole" => new Vector2(0, -158),
        _ => null,
    };

    /// <param name="degrees">Turns the thing about the fist, clockwise.</param>
    /// <param name="voice">The colour of whoever holds it.</param>
    public void Draw(string thing, Vector2 grip, float degrees, int side, Tint voice)
    {
        SKCanvas canvas = pencil.Canvas;
        canvas.Save();
        canvas.Translate(grip.X, grip.Y);
        canvas.RotateDegrees(degrees);
        switch (thing)
        {
            case "lantern": Lantern(); break;
            case "microphone": Microphone(voice); break;
            case "letter": Letter(voice); break;
            case "watch": Watch(); break;
            case "pole": Pole(); break;
            case "can": WateringCan(side, voice); break;
            case "cup": Cup(voice); break;
            case "book": Book(voice); break;
            case "flower": Flower(voice); break;
            case "wrench": Wrench(); break;
            case "umbrella": Umbrella(voice); break;
            case "trumpet": Trumpet(side); break;
            case "flag": Flag(side, voice); break;
            case "camera": Camera(voice); break;
            case "sticks": Stick(); break;
            case "baton": Baton(); break;
            case "compass": Compass(); break;
            case "pot": Pot(); break;
            case "plane": Plane(voice); break;
            case "pen": Pen(voice); break;
            case "ladle": Ladle(); break;
            case "needle": Needle(voice); break;
            case "bird": Bird(voice); break;
            default: throw new InvalidDataException($"There is no thing \"{thing}\".");
        }
        canvas.Restore();
    }

    private void Lantern()
    {
        pencil.Stroke(Shape.Curve(new Vector2(-9, 17), new Vector2(-7, 3), new Vector2(0, -1), new Vector2(7, 3), new Vector2(9, 17)), Navy.Line, 3);
        pencil.Stroke(Shape.Curve(new Vector2(-9, 17), new Vector2(-7, 3), new Vector2(0, -1), new Vector2(7, 3), new Vector2(9, 17)), Steel, 1.6f);
        SKPath glass = Shape.Polygon(new Vector2(-12, 24), new Vector2(12, 24), new Vector2(15, 55), new Vector2(-15, 55));
        SKPath roof = Shape.Pieces([new(-15, 25), new(-10, 16), new(0, 12), new(10, 16), new(15, 25)]);
        SKPath foot = Shape.Box(-17, 54, 34, 6.5f, 2);
        pencil.Outline(Navy.Line, glass, roof, foot);
        pencil.Fill(glass, SKShader.CreateRadialGradient(new SKPoint(0, 43), 20, [Tint.Of("#fffbe0"), Tint.Of("#ffe08a"), Tint.Of("#ffb94a")], SKShaderTileMode.Clamp));
        pencil.Fill(Motifs.Drop(new Vector2(0, 43), 6), Tint.Of("#ff8a2a"));
        pencil.Fill(Motifs.Drop(new Vector2(0, 45), 3.4f), Tint.Of("#fff2a8"));
        foreach (float x in new[] { -4.6f, 4.6f }) pencil.Stroke(Shape.Curve(new Vector2(x, 24), new Vector2(x * 1.25f, 55)), Navy, 1.5f);
        pencil.Tone(roof, Navy, 3);
        pencil.Tone(foot, Navy, 2);
    }

    private void Microphone(Tint voice)
    {
        pencil.Part(Shape.Tube(new Vector2(0, -8), new Vector2(0, 17), 4.3f, 3.1f), Navy, 2);
        SKPath ball = Shape.Oval(0, -17, 9.6f, 9.8f);
        pencil.Part(ball, Steel.Light, 3);
        pencil.Within(ball, () =>
        {
            for (int i = -3; i <= 3; i++)
            {
                pencil.Stroke(Shape.Curve(new Vector2(i * 4, -30), new Vector2(i * 4, -4)), Steel.Shade, 0.8f);
                pencil.Stroke(Shape.Curve(new Vector2(-12, -17 + i * 4), new Vector2(12, -17 + i * 4)), Steel.Shade, 0.8f);
            }
        });
        pencil.Part(Shape.Box(-9.6f, -15.5f, 19.2f, 4, 1.5f), voice, 1);
    }

    private void Letter(Tint voice)
    {
        SKPath sheet = Shape.Box(-22, -30, 44, 31, 2);
        pencil.Part(sheet, Paper, 3);
        pencil.Stroke(Shape.Polygon(new Vector2(-22, -30), new Vector2(0, -12), new Vector2(22, -30)), Paper.Line.Fade(0.7f), 1);
        pencil.Part(Shape.Oval(0, -13, 4, 4), voice, 1);
    }

    private void Watch()
    {
        pencil.Stroke(Shape.Curve(new Vector2(0, -1), new Vector2(1, 16), new Vector2(0, 30)), Gold.Line, 3.4f);
        pencil.Stroke(Shape.Curve(new Vector2(0, -1), new Vector2(1, 16), new Vector2(0, 30)), Gold, 2, 3, 2.4f);
        pencil.Part(Shape.Box(-3, 28, 6, 6, 2), Gold, 1);
        pencil.Part(Shape.Oval(0, 47, 15, 15), Gold, 3);
        pencil.Part(Shape.Oval(0, 47, 11.4f, 11.4f), Paper, 2);
        for (int i = 0; i < 12; i++) pencil.Dot(new Vector2(0, 47) + Motifs.Way(i * 30) * 9, i % 3 == 0 ? 1 : 0.55f, Navy);
        pencil.Stroke(Shape.Curve(new Vector2(0, 40), new Vector2(0, 47), new Vector2(5, 49)), Navy, 1.4f);
    }

    private void Pole()
    {
        SKPath rod = Shape.Tube(new Vector2(0, 64), new Vector2(0, -150), 3.3f, 3.3f);
        pencil.Part(rod, Wood, 2);
        foreach (float y in new[] { -40f, -118, 20 }) pencil.Part(Shape.Box(-4, y, 8, 5, 1), Gold, 1);
        pencil.Part(Shape.Pieces([new(-3, -148), new(-6, -160), new(0, -172), new(6, -160), new(3, -148)]), Tint.Of("#ffb03a"), 1.5f);
        pencil.Fill(Motifs.Drop(new Vector2(0, -158), 6.5f), Tint.Of("#fff0a0"));
    }

    private void WateringCan(int side, Tint voice)
    {
        pencil.Canvas.Scale(side, 1);
        pencil.Stroke(Shape.Curve(new Vector2(-14, 20), new Vector2(-12, 3), new Vector2(0, -1), new Vector2(12, 3), new Vector2(14, 20)), voice.Line, 5.4f);
        pencil.Stroke(Shape.Curve(new Vector2(-14, 20), new Vector2(-12, 3), new Vector2(0, -1), new Vector2(12, 3), new Vector2(14, 20)), voice, 3.6f);
        SKPath spout = Shape.Tube(new Vector2(14, 42), new Vector2(42, 15), 5.4f, 3);
        SKPath rose = Shape.Oval(44, 13, 8, 4.6f).Turned(SKMatrix.CreateRotationDegrees(48, 44, 13));
        SKPath can = Shape.Pieces([new(-19, 17), new(19, 17)], [new(19, 17), new(21, 50)], [new(21, 50), new(0, 54), new(-21, 50)], [new(-21, 50), new(-19, 17)]);
        pencil.Outline(voice.Line, spout, rose, can);
        pencil.Tone(spout, voice, 2);
        pencil.Tone(rose, voice.Light, 1.5f);
        pencil.Tone(can, voice, 5);
        pencil.Stroke(Shape.Curve(new Vector2(-19, 26), new Vector2(0, 29), new Vector2(19, 26)), voice.Light, 2.4f);
    }

    private void Cup(Tint voice)
    {
        SKPath cup = Shape.Pieces([new(-12, -16), new(12, -16)], [new(12, -16), new(11, 4), new(6, 9)], [new(6, 9), new(-6, 9)], [new(-6, 9), new(-11, 4), new(-12, -16)]);
        pencil.Part(cup, Paper, 3);
        pencil.Within(cup, () => pencil.Tone(Shape.Box(-20, -8, 40, 6), voice, 2));
        pencil.Part(Shape.Oval(0, -16, 12, 3.2f), Tint.Of("#7a4a30"), 1);
        foreach (float x in new[] { -4f, 4 }) pencil.Brush(Tint.White.Fade(0.8f), 2.4f, Taper.Both, new Vector2(x, -22), new Vector2(x + 3, -29), new Vector2(x - 2, -36), new Vector2(x + 2, -43));
    }

    private void Book(Tint voice)
    {
        pencil.Part(Shape.Polygon(new Vector2(-30, -27), new Vector2(0, -22), new Vector2(30, -27), new Vector2(30, 10), new Vector2(0, 15), new Vector2(-30, 10)), voice.Shade, 3);
        foreach (int half in new[] { -1, 1 })
        {
            SKPath page = Shape.Pieces([new(0, -21), new(half * 13, -28), new(half * 27, -25)], [new(half * 27, -25), new(half * 27, 7)], [new(half * 27, 7), new(half * 13, 5), new(0, 12)]);
            pencil.Part(page, Paper, 2);
            for (int i = 0; i < 5; i++) pencil.Stroke(Shape.Curve(new Vector2(half * 5, -14 + i * 4.6f), new Vector2(half * 14, -18 + i * 4.6f), new Vector2(half * 23, -17 + i * 4.6f)), Paper.Shade.Shade, 0.9f);
        }
    }

    private void Flower(Tint voice)
    {
        var green = Tint.Of("#4fb57c");
        pencil.Stroke(Shape.Curve(new Vector2(1, 22), new Vector2(-1, 0), new Vector2(2, -28)), green.Line, 3.8f);
        pencil.Stroke(Shape.Curve(new Vector2(1, 22), new Vector2(-1, 0), new Vector2(2, -28)), green, 2.3f);
        pencil.Part(Motifs.Leaf(new Vector2(9, -15), 9, -30), green, 2);
        pencil.Part(Motifs.Leaf(new Vector2(-9, -19), 8, -150), green, 2);
        pencil.Part(Motifs.Flower(new Vector2(2, -34), 14), voice, 3);
        pencil.Part(Shape.Oval(2, -34, 4, 4), Gold, 1.2f);
    }

    private void Wrench()
    {
        SKPath head = Shape.Oval(0, -38, 10, 10).Op(Shape.Box(-3.6f, -52, 7.2f, 14, 1), SKPathOp.Difference);
        SKPath wrench = Shape.Union(Shape.Box(-3.6f, -32, 7.2f, 54, 3), head, Shape.Oval(0, 24, 6.5f, 6.5f));
        pencil.Part(wrench, Steel, 2.4f);
        pencil.Part(Shape.Oval(0, 24, 2.6f, 2.6f), Navy, 1);
    }

    private void Umbrella(Tint voice)
    {
        pencil.Part(Shape.Tube(new Vector2(0, 16), new Vector2(0, -172), 2, 2), Wood, 1.5f);
        pencil.Stroke(Shape.Curve(new Vector2(0, 14), new Vector2(1, 24), new Vector2(8, 26), new Vector2(11, 18)), Wood.Line, 5.6f);
        pencil.Stroke(Shape.Curve(new Vector2(0, 14), new Vector2(1, 24), new Vector2(8, 26), new Vector2(11, 18)), Wood, 3.6f);
        pencil.Canvas.Translate(0, -68);
        SKPath roof = Shape.Pieces(
            [new(-86, -68), new(-66, -103), new(0, -126), new(66, -103), new(86, -68)],
            [new(86, -68), new(71, -76), new(54, -68)], [new(54, -68), new(36, -78), new(18, -68)], [new(18, -68), new(0, -77), new(-18, -68)], [new(-18, -68), new(-36, -78), new(-54, -68)], [new(-54, -68), new(-71, -76), new(-86, -68)]);
        pencil.Part(roof, voice, 8);
        pencil.Within(roof, () =>
        {
            foreach (float x in new[] { -54f, -18, 18, 54 }) pencil.Stroke(Shape.Curve(new Vector2(x, -66), new Vector2(x * 0.75f, -98), new Vector2(0, -126)), voice.Line.Fade(0.7f), 1.4f);
            pencil.Fill(Shape.Pieces([new(-18, -66), new(-13, -98), new(0, -127), new(13, -98), new(18, -66)]), voice.Light.Fade(0.55f));
        });
        pencil.Part(Shape.Tube(new Vector2(0, -126), new Vector2(0, -133), 2, 1.3f), Gold, 1);
    }

    private void Trumpet(int side)
    {
        pencil.Canvas.Scale(side, 1);
        SKPath tube = new Ribbon([new(-40, -4), new(6, -4), new(26, -4), new(46, -4)], (t, _) => t < 0.62f ? 2.6f : 2.6f + 13 * MathF.Pow((t - 0.62f) / 0.38f, 2.4f)).Outline();
        SKPath loop = Shape.Box(-20, -4, 34, 15, 7).Op(Shape.Box(-16, 0, 26, 7, 3), SKPathOp.Difference);
        SKPath[] valves = [.. Enumerable.Range(0, 3).Select(i => Shape.Box(-10 + i * 7, -12, 5, 22, 2))];
        pencil.Outline(Gold.Line, [tube, loop, .. valves]);
        pencil.Tone(loop, Gold, 2);
        foreach (SKPath valve in valves) pencil.Part(valve, Gold.Light, 1.5f);
        pencil.Tone(tube, Gold, 2);
        pencil.Part(Shape.Oval(-42, -4, 2.6f, 4.6f), Gold, 1);
        pencil.Part(Shape.Oval(46, -4, 4, 15.6f), Gold.Shade, 1.5f);
    }

    private void Flag(int side, Tint voice)
    {
        pencil.Canvas.Scale(side, 1);
        pencil.Part(Shape.Tube(new Vector2(0, 22), new Vector2(0, -70), 2, 2), Wood, 1.5f);
        SKPath cloth = Shape.Pieces([new(1, -69), new(20, -75), new(40, -66), new(60, -70)], [new(60, -70), new(58, -32)], [new(58, -32), new(40, -29), new(20, -37), new(1, -31)]);
        pencil.Part(cloth, voice, 5);
        pencil.Within(cloth, () => pencil.Fill(Shape.Pieces([new(0, -56), new(20, -62), new(40, -53), new(62, -57)], [new(62, -45), new(40, -41), new(20, -50), new(0, -44)]), Paper));
    }

    private void Camera(Tint voice)
    {
        pencil.Part(Shape.Box(-11, -30, 14, 8, 2), Navy, 1.5f);
        pencil.Part(Shape.Box(-21, -24, 42, 28, 5), voice, 4);
        pencil.Part(Shape.Oval(2, -10, 10.5f, 10.5f), Navy, 2.5f);
        pencil.Part(Shape.Oval(2, -10, 6.6f, 6.6f), Tint.Of("#7ec8ee"), 2);
        pencil.Dot(new Vector2(5, -13), 1.8f, Tint.White);
        pencil.Dot(new Vector2(-15, -18), 2, Gold);
    }

    private void Stick()
    {
        pencil.Part(Shape.Tube(new Vector2(0, 14), new Vector2(0, -46), 2.2f, 1.6f), Tint.Of("#e8bd84"), 1.2f);
        pencil.Part(Shape.Oval(0, -48, 2.6f, 3.6f), Tint.Of("#e8bd84"), 1);
    }

    private void Baton()
    {
        pencil.Part(Shape.Tube(new Vector2(0, 0), new Vector2(0, -60), 1.5f, 0.8f), Paper, 0.8f);
        pencil.Part(Motifs.Drop(new Vector2(0, 6), 6), Wood, 1.5f);
    }

    private void Compass()
    {
        pencil.Part(Shape.Oval(0, -12, 16, 16), Gold, 3);
        pencil.Part(Shape.Oval(0, -12, 12.2f, 12.2f), Paper, 2);
        pencil.Fill(Shape.Polygon(new Vector2(-3, -12), new Vector2(5, -21), new Vector2(3, -12)), Tint.Of("#ee5566"));
        pencil.Fill(Shape.Polygon(new Vector2(-3, -12), new Vector2(-5, -3), new Vector2(3, -12)), Navy);
    }

    private void Pot()
    {
        var green = Tint.Of("#4fb57c");
        foreach (float turn in new[] { -150f, -30, -120, -60, -90 }) pencil.Part(Motifs.Leaf(new Vector2(0, -10) + Motifs.Way(turn) * 17, 17, turn), green, 3);
        foreach (Vector2 at in new Vector2[] { new(-12, -33), new(14, -29) })
        {
            pencil.Part(Motifs.Flower(at, 7), Tint.Of("#ffc1dc"), 1.5f);
            pencil.Dot(at, 2, Gold);
        }
        SKPath pot = Shape.Polygon(new Vector2(-18, -10), new Vector2(18, -10), new Vector2(14, 15), new Vector2(-14, 15));
        pencil.Part(pot, Tint.Of("#d9764a"), 4);
        pencil.Part(Shape.Box(-20, -14, 40, 8, 2), Tint.Of("#e58a5c"), 2.5f);
    }

    private void Plane(Tint voice)
    {
        SKPath far = Shape.Polygon(new Vector2(34, -22), new Vector2(-24, -30), new Vector2(-10, -9)), near = Shape.Polygon(new Vector2(34, -22), new Vector2(-28, -6), new Vector2(-12, -4));
        pencil.Part(far, Paper, 3);
        pencil.Part(Shape.Polygon(new Vector2(34, -22), new Vector2(-12, -4), new Vector2(-4, 7)), Paper.Shade, 1);
        pencil.Part(near, Paper, 3);
        pencil.Stroke(Shape.Curve(new Vector2(-19, -8), new Vector2(6, -14)), voice, 2.6f);
    }

    private void Pen(Tint voice)
    {
        pencil.Part(new Ribbon([new(2, 6), new(8, -18), new(22, -42)], (t, _) => 8 * MathF.Pow(4 * (t * 0.9f + 0.02f) * (1 - t * 0.9f - 0.02f), 0.7f)).Outline(), voice.Light, 3);
        pencil.Stroke(Shape.Curve(new Vector2(-5, 20), new Vector2(4, -4), new Vector2(20, -38)), voice.Line, 1.6f);
    }

    private void Ladle()
    {
        pencil.Part(Shape.Tube(new Vector2(0, 18), new Vector2(0, -44), 2.4f, 2.4f), Wood, 1.4f);
        pencil.Part(Shape.Oval(0, -54, 12, 14), Wood, 4);
        pencil.Fill(Shape.Oval(1, -54, 7.6f, 9.6f), Wood.Shade);
    }

    private void Needle(Tint voice)
    {
        pencil.Stroke(Shape.Curve(new Vector2(0, -4), new Vector2(14, 22), new Vector2(-14, 46), new Vector2(8, 76)), voice, 1.7f);
        pencil.Stroke(Shape.Curve(new Vector2(0, 4), new Vector2(0, -24)), Steel.Line, 2.6f);
        pencil.Stroke(Shape.Curve(new Vector2(0, 4), new Vector2(0, -24)), Steel.Light, 1.4f);
    }

    /// <summary>A wind-up bird on the back of the hand.</summary>
    private void Bird(Tint voice)
    {
        pencil.Canvas.Translate(0, -17);
        pencil.Part(Shape.Polygon(new Vector2(-12, -6), new Vector2(-34, -16), new Vector2(-30, 0)), voice.Shade, 2);
        pencil.Part(Shape.Blob(new Vector2(-17, -4), new Vector2(-4, -16), new Vector2(10, -17), new Vector2(16, -6), new Vector2(8, 8), new Vector2(-8, 8)), voice, 4);
        pencil.Part(Shape.Oval(13, -17, 9.4f, 9), voice, 3);
        pencil.Part(Shape.Polygon(new Vector2(21, -20), new Vector2(30, -16), new Vector2(21, -13)), Gold, 1);
        pencil.Part(Motifs.Leaf(new Vector2(-5, -5), 12, 160), voice.Light, 2);
        pencil.Dot(new Vector2(15, -19), 1.7f, Navy);
        pencil.Stroke(Shape.Curve(new Vector2(-4, -15), new Vector2(-6, -25)), Gold.Line, 3);
        pencil.Part(Shape.Union(Shape.Oval(-11, -27, 5, 4), Shape.Oval(-2, -28, 5, 4)), Gold, 1);
    }
}
