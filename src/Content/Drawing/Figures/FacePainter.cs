using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws the face of a turned head: contour, ear, cheeks, nose, mouth, eyes and brows.</summary>
internal sealed class FacePainter(Pencil pencil, Head head, FaceTraits face, Mood mood, Tint glow)
{
    private static readonly Vector2[] Front =
    [
        new(-37, -18), new(-38.2f, 0), new(-36.2f, 15), new(-29.4f, 29.6f), new(-13.4f, 42), new(0, 46.4f), new(13.4f, 42),
        new(29.4f, 29.6f), new(36.2f, 15), new(37.4f, 8), new(38.2f, 0), new(38, -10), new(36, -24),
    ];

    private static readonly Vector2[] Side =
    [
        new(-33, -18), new(-33.4f, 2), new(-31, 16), new(-21.8f, 30.5f), new(-3, 43), new(8.5f, 46.8f), new(17.6f, 42.4f),
        new(29, 30), new(34.8f, 17.5f), new(34.8f, 10), new(33, 2), new(34.6f, -9), new(34, -24),
    ];

    private readonly float turned = head.Turned;
    private readonly int side = head.Side;

    /// <summary>From the hairline over the near ear, the chin and the far temple.</summary>
    public SKPath Contour()
    {
        var points = new Vector2[Front.Length];
        for (int i = 0; i < points.Length; i++)
        {
            Vector2 point = Vector2.Lerp(Front[i], Side[i], turned);
            float low = Math.Clamp((point.Y - 12) / 20, 0, 1);
            point.X *= float.Lerp(1, face.Jaw, low);
            point.Y += face.Chin * Math.Clamp((point.Y - 16) / 30, 0, 1);
            points[i] = new Vector2(point.X * side, point.Y);
        }
        return Shape.Pieces(points, [points[^1], new Vector2(0, -44), points[0]]);
    }

    public Vector2 Eye(int eyeSide)
    {
        bool isNear = eyeSide != side;
        return new Vector2(side * float.Lerp(isNear ? -20.4f : 20.4f, isNear ? -15.6f : 22, turned), 9);
    }

    private Vector2 MouthPlace => new(side * 8.2f * turned, 32.4f + face.Chin * 0.35f);

    public void DrawSkin()
    {
        SKPath contour = Contour();
        SKPath[] ears = [.. Ears()];
        pencil.Outline(face.Skin.Line, [contour, .. ears]);
        foreach (SKPath ear in ears)
        {
            pencil.Tone(ear, face.Skin, 2);
            SKRect box = ear.Bounds;
            float inward = MathF.Sign(-box.MidX);
            pencil.Brush(
                face.Skin.Line.Fade(0.7f), 1.1f, Taper.Both,
                [
                    new(box.MidX + inward * 1.6f, box.Top + 4), new(box.MidX - inward * 1.8f, box.MidY - 2),
                    new(box.MidX + inward * 0.6f, box.Bottom - 5)]);
        }
        pencil.Fill(contour, face.Skin);
        pencil.Within(contour, () =>
        {
            using SKPath shade = contour.Op(contour.Moved(5 * pencil.Light, -3), SKPathOp.Difference);
            pencil.Fill(shade, face.Skin.Shade);
            DrawCheeks();
        });
    }

    public void DrawFeatures()
    {
        DrawNose(new Vector2(side * 11.5f * turned, 23.5f));
        new MouthPainter(pencil, face).Draw(mood.Mouth, MouthPlace, (1 - 0.12f * turned) * face.MouthWidth, side);

        var eyes = new EyePainter(pencil, face, glow);
        foreach (int eyeSide in new[] { -1, 1 })
        {
            bool isNear = eyeSide != side;
            bool isClosed = mood.Eyes == 0 || (mood.Winks && !isNear);
            eyes.Draw(Eye(eyeSide), eyeSide, isNear ? 1 : 1 - 0.22f * turned, mood, isClosed, head.Gaze);
        }
    }

    /// <summary>A short stroke around its far side, a little shade under it, and light on its tip.</summary>
    private void DrawNose(Vector2 at)
    {
        float size = face.NoseSize;
        pencil.Fill(
            Shape.Blob([P(-1.9f, 0.9f), P(0.2f, 0.1f), P(2.1f, 0.7f), P(0.6f, 2.3f)]), face.Skin.Shade.Mix(face.Skin.Line, 0.2f).Fade(0.8f));
        pencil.Brush(face.Skin.Line.Fade(0.9f), 1.15f, Taper.Both, P(1.2f, -3), P(2.5f, -0.3f), P(1.6f, 0.9f), P(-0.5f, 0.8f));
        pencil.Fill(Shape.Oval(at.X + 0.7f * pencil.Light, at.Y - 2.2f * size, 0.85f, 1.25f), face.Skin.Light.Fade(0.85f));

        Vector2 P(float x, float y) => at + new Vector2(side * x, y) * size;
    }

    /// <summary>Faint over the fringe, full under it.</summary>
    public void DrawBrows(Tint hair, float opacity)
    {
        SKColor colour = hair.Line.Mix(hair, 0.25f).Fade(opacity);
        foreach (int eyeSide in new[] { -1, 1 })
        {
            float unit = 25 * MathF.Min(1, face.EyeSize), width = eyeSide != side ? 1 : 1 - 0.22f * turned;
            Vector2 at = Eye(eyeSide);
            pencil.Canvas.Save();
            pencil.Canvas.Translate(at.X, at.Y - mood.Brow * unit);
            pencil.Canvas.Scale(eyeSide * unit * width, unit);
            pencil.Canvas.RotateDegrees(-mood.BrowTilt, 0, -0.75f);
            var brow = new Ribbon([new(-0.38f, -0.68f), new(-0.12f, -0.76f), new(0.2f, -0.78f), new(0.5f, -0.66f)], (t, _) =>
                0.052f * face.BrowWeight * MathF.Pow(1 - t, 0.45f) * MathF.Sqrt(Math.Min(1, t * 9)));
            pencil.Fill(brow.Outline(), colour);
            pencil.Canvas.Restore();
        }
    }

    private IEnumerable<SKPath> Ears()
    {
        // From the front both ears stand out a little, turned only the near one, and that one lies inside the contour.
        float near = -side * float.Lerp(38.4f, 32.5f, turned);
        yield return Ear(near, -side);
        if (turned < 0.35f) yield return Ear(side * 37.4f, side);

        static SKPath Ear(float x, int outwards) => Shape.Blob(
            new Vector2(x - outwards * 3, 3), new Vector2(x + outwards * 3.4f, 0.5f), new Vector2(
                x + outwards * 6.2f, 5), new Vector2(x + outwards * 4.6f, 13),
            new Vector2(x + outwards * 1.4f, 19.5f), new Vector2(x - outwards * 2.5f, 18));
    }

    private void DrawCheeks()
    {
        Tint blush = face.Skin.Mix(Tint.Of("#ff4a62"), 0.34f);
        pencil.Haze(new Vector2(side * 9 * turned, 20), 13, 5.5f, blush.Fade(0.3f));
        foreach (int eyeSide in new[] { -1, 1 })
        {
            Vector2 at = Eye(eyeSide) + new Vector2(eyeSide * 4.5f, 15.5f);
            pencil.Haze(at, 11.5f, 7.5f, blush.Fade(mood.Blush));
            if (face.HasFreckles)
            {
                for (int i = 0; i < 5; i++) pencil.Dot(
                    at + new Vector2(-5 + i * 2.5f, i % 2 == 0 ? -0.6f : 1.5f), 0.62f, face.Skin.Line.Fade(0.55f));
            }
            else
            {
                pencil.Fill(Shape.Oval(at.X + 2 * pencil.Light, at.Y - 2.4f, 2, 1.1f), face.Skin.Light.Fade(0.5f));
            }
        }
        if (face.HasMole) pencil.Dot(Eye(-side) + new Vector2(-side * 2, 14), 0.85f, face.Skin.Line);
        if (face.HasPlaster) DrawPlaster(Eye(-side) + new Vector2(-side * 4, 16.5f));
    }

    private void DrawPlaster(Vector2 at)
    {
        pencil.Canvas.Save();
        pencil.Canvas.Translate(at.X, at.Y);
        pencil.Canvas.RotateDegrees(18);
        SKPath strip = Shape.Box(-6, -2.6f, 12, 5.2f, 2.6f);
        pencil.Part(strip, Tint.Of("#fff3e0"), 1);
        pencil.Fill(Shape.Box(-2, -2.2f, 4, 4.4f, 0.8f), Tint.Of("#f2cfae"));
        pencil.Canvas.Restore();
    }
}
