using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws the face of a turned head: contour, ear, cheeks, nose, mouth, eyes and brows.</summary>
internal sealed partial class FacePainter(Pencil pencil, Head head, FaceTraits face, Mood mood, Tint glow)
{
    private static readonly Vector2[] Front =
    [
        new(-36, -20), new(-37.4f, -4), new(-36.9f, 9), new(-34, 21.5f), new(-26.4f, 33), new(-13.4f, 41.2f), new(-5, 44.1f), new(0, 44.6f),
        new(5, 44.1f), new(13.4f, 41.2f), new(26.4f, 33), new(34, 21.5f), new(36.9f, 9), new(37.4f, -4), new(36, -20),
    ];

    /// <summary>At 35 degrees: the jaw of the near side runs up to the ear, the far side has a hollow beside the eye and a round cheek below it.</summary>
    private static readonly Vector2[] Turned =
    [
        new(-35, -20), new(-35.6f, -6), new(-34.6f, 8), new(-30.6f, 21), new(-18.6f, 33), new(-2.4f, 41.4f), new(5.4f, 44.3f), new(10, 44.8f),
        new(14.6f, 43.8f), new(20.8f, 39.8f), new(28.4f, 31), new(32.6f, 21.5f), new(33.2f, 12.5f), new(31.2f, 2), new(32.6f, -20),
    ];

    /// <summary>How far eyes, nose, mouth and chin stand out.</summary>
    private const float EyeDepth = 12, NoseDepth = 20, MouthDepth = 17, ChinDepth = 16.5f;

    private readonly float turned = Math.Min(1.25f, MathF.Abs(head.Turn) / 35);
    private readonly int side = head.Side;

    /// <summary>From the hairline over the near ear, the chin and the far temple.</summary>
    public SKPath Contour()
    {
        if (head.IsFromSide) return Profile();
        var points = new Vector2[Front.Length];
        for (int i = 0; i < points.Length; i++)
        {
            Vector2 point = Vector2.Lerp(Front[i], Turned[i], turned);
            // Everything is measured from the middle of the face, which moves with the turn.
            float middle = 10 * turned * Math.Clamp((point.Y + 10) / 50, 0, 1), x = point.X - middle, low = Math.Clamp((point.Y - 12) / 20, 0, 1);
            float chin = Math.Clamp((point.Y - 36) / 8, 0, 1), cheek = 1 - MathF.Min(1, MathF.Abs(point.Y - 20) / 16);
            x *= (0.975f - 0.055f * face.Grown) * float.Lerp(1, face.Jaw, low) * float.Lerp(1, face.ChinWidth, chin) * (1 + (face.Cheeks - 1) * cheek);
            point.Y += Longer * Math.Clamp((point.Y - 12) / 32, 0, 1);
            float ahead = ChinDepth * Math.Clamp((point.Y - 20) / 24, 0, 1) * (1 - x * x / 1700);
            point.Y -= 1.8f * ahead * MathF.Sin(head.Nod * MathF.PI / 180);
            points[i] = new Vector2((x + middle) * side, point.Y);
        }
        return Shape.Pieces(points, [points[^1], new Vector2(0, -44), points[0]]);
    }

    /// <summary>By how much the lower half is longer than a child's.</summary>
    private float Longer => 0.8f * face.Chin + 4 * face.Grown - 2.2f;

    /// <summary>Forehead, nose, lips and chin, then along the jaw to the ear.</summary>
    private SKPath Profile()
    {
        float nose = face.NoseSize - 1, low = Longer;
        Vector2[] brow = [P(29, -30), P(34.6f, -17), P(35.9f, -7), P(34.4f, 2.6f), P(35.2f, 8.6f), P(38 + nose * 2, 15.4f), P(41.2f + nose * 4, 19.8f)];
        Vector2[] lip = [brow[^1], P(40.4f + nose * 3, 21.8f), P(36.8f, 23.4f), P(36.9f, 25.8f), P(37.9f, 27.8f), P(35.8f, 29.4f)];
        Vector2[] chin =
        [
            lip[^1], P(36.6f, 31.4f), P(34.4f, 33.8f + low * 0.5f), P(34.4f, 38 + low * 0.8f), P(31.2f, 42 + low), P(25, 42.8f + low), P(12, 38.6f + low * 0.8f),
            P(-3, 33 + low * 0.5f), P(-17, 26), P(-21, 10),
        ];
        return Shape.Pieces(brow, lip, chin, [chin[^1], P(-18, -26), brow[0]]);

        Vector2 P(float x, float y) => new(x * side, y - 0.45f * (x + 6) * MathF.Sin(head.Nod * MathF.PI / 180));
    }

    public Vector2 Eye(int eyeSide)
    {
        if (head.IsFromSide) return new Vector2(side * (eyeSide == side ? 46 : 23.5f), 9 - 11 * MathF.Sin(head.Nod * MathF.PI / 180));
        return head.OnFace(eyeSide * face.EyeDistance, 12 - 4 * face.Grown, EyeDepth);
    }

    private Vector2 MouthPlace => head.IsFromSide
        ? new Vector2(side * 36.2f, 28.7f - 16 * MathF.Sin(head.Nod * MathF.PI / 180))
        : head.OnFace(0, 33.2f + Longer * 0.6f, MouthDepth);

    public void DrawSkin()
    {
        SKPath contour = Contour();
        SKPath[] ears = [.. Ears()];
        if (head.Nod > 4 && !head.IsFromSide)
        {
            // Under a lifted chin the jaw runs back to the throat.
            float middle = 10 * turned * side, low = 40 + Longer * 0.6f;
            SKPath throat = Shape.Blob(
                new(middle - side * 24, low - 18), new(middle + side * 14, low - 18), new(middle + side * 9, low - 3), new(middle * 0.5f + side * 5, low + 4),
                new(middle * 0.5f - side * 9, low + 5), new(middle - side * 18, low - 3));
            pencil.Fill(throat, face.Skin.Shade);
        }
        DrawOutline([contour, .. ears]);
        foreach (SKPath ear in ears) DrawEar(ear);
        FillSkin(contour);
        if (!head.IsFromSide) return;
        // From the side the ear lies on the cheek; only short curls leave it free.
        foreach (SKPath ear in ears)
        {
            pencil.Stroke(ear, face.Skin.Line, 1.5f);
            DrawEar(ear);
        }
    }

    private void DrawEar(SKPath ear)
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

    private void FillSkin(SKPath contour)
    {
        pencil.Fill(contour, face.Skin);
        pencil.Within(contour, () =>
        {
            using SKPath shade = contour.Op(contour.Moved(4.2f * pencil.Light, -2.6f), SKPathOp.Difference);
            pencil.Fill(shade, face.Skin.Shade);
            DrawCheeks();
        });
    }

    /// <summary>Finer than that of clothes, or a face looks cut out.</summary>
    private void DrawOutline(SKPath[] parts)
    {
        foreach (SKPath part in parts)
        {
            SKPath line = part.Moved(-0.25f * pencil.Light, 0.35f);
            pencil.Stroke(line, face.Skin.Line, 1.5f);
            pencil.Fill(line, face.Skin.Line);
        }
    }

    public void DrawFeatures()
    {
        if (!head.IsFromSide) DrawNose(head.OnFace(0, 24.4f - 0.4f * face.Grown, NoseDepth));
        // From the side only its near half shows.
        pencil.Within(Contour(), () => new MouthPainter(pencil, face).Draw(mood.Mouth, MouthPlace, (1 - 0.14f * MathF.Min(1, turned)) * face.MouthWidth, side));

        var eyes = new EyePainter(pencil, face, glow);
        foreach (int eyeSide in new[] { -1, 1 })
        {
            bool isNear = eyeSide != side;
            if (head.IsFromSide && !isNear) continue;
            bool isClosed = mood.Eyes == 0 || (mood.Winks && !isNear);
            eyes.Draw(Eye(eyeSide), eyeSide, Narrowed(eyeSide), mood, isClosed, head.Gaze, Bow);
        }
    }

    /// <summary>How narrow an eye looks that has turned away.</summary>
    private float Narrowed(int eyeSide) => head.IsFromSide
        ? 0.66f
        : MathF.Min(1, MathF.Cos((MathF.Abs(head.Turn) + (eyeSide == side ? 14 : -14)) * MathF.PI / 180) / 0.97f);

    /// <summary>Degrees by which the outer corners of eyes and brows sink when the face is lifted.</summary>
    private float Bow => 16 * MathF.Sin(head.Nod * MathF.PI / 180);

    /// <summary>A short stroke around its far side, a little shade under it, and light on its tip.</summary>
    private void DrawNose(Vector2 at)
    {
        float size = face.NoseSize;
        pencil.Fill(
            Shape.Blob([P(-2, 0.9f), P(0.2f, 0.2f), P(2, 0.7f), P(0.5f, 2.2f)]), face.Skin.Shade.Mix(face.Skin.Line, 0.3f).Fade(0.85f));
        pencil.Brush(face.Skin.Line.Fade(0.92f), 1.1f, Taper.Both, P(1.3f, -2.6f), P(2.5f, -0.2f), P(1.7f, 0.9f), P(-0.4f, 0.9f));
        // Grown people have a bridge.
        float bridge = Math.Clamp((face.Grown - 0.45f) * 1.6f + (size - 1) * 0.8f, 0, 1);
        if (bridge > 0.1f) pencil.Brush(
            face.Skin.Shade.Mix(face.Skin.Line, 0.25f).Fade(0.75f * bridge), 1.3f, Taper.Both, P(2.2f, -15), P(1.6f, -9), P(2.4f, -2.5f));
        pencil.Fill(Shape.Oval(at.X + 0.6f * pencil.Light, at.Y - 2.1f * size, 0.8f, 1.3f), face.Skin.Light.Fade(0.9f));

        Vector2 P(float x, float y) => at + new Vector2(side * x, y) * size;
    }

    /// <summary>They are read through the fringe as well, so they are drawn once under it and once, thinner, over it.</summary>
    public void DrawBrows(Tint hair, float opacity)
    {
        foreach (int eyeSide in new[] { -1, 1 })
            if (!head.IsFromSide || eyeSide != side) DrawBrow(eyeSide, hair.Line.Mix(hair, 0.25f).Fade(opacity));
    }

    private void DrawBrow(int eyeSide, SKColor colour)
    {
        float unit = 25 * MathF.Min(1, face.EyeSize + 0.04f), arch = head.IsFromSide ? 0 : face.BrowArch;
        Vector2 at = Eye(eyeSide);
        pencil.Canvas.Save();
        pencil.Canvas.Translate(at.X, at.Y - mood.Brow * unit - 0.4f);
        pencil.Canvas.Scale(eyeSide * unit * Narrowed(eyeSide), unit);
        pencil.Canvas.RotateDegrees(Bow - mood.BrowTilt, 0, -0.75f);
        var brow = new Ribbon([new(-0.42f, -0.65f + 0.03f * arch), new(-0.14f, -0.76f - 0.03f * arch), new(0.2f, -0.79f - 0.08f * arch), new(0.54f, -0.66f + 0.05f * arch)], (t, _) =>
            0.056f * face.BrowWeight * MathF.Pow(1 - t, 0.42f) * MathF.Sqrt(Math.Min(1, t * 7 + 0.1f)));
        pencil.Fill(brow.Outline(), colour);
        pencil.Canvas.Restore();
    }

    /// <summary>Where the near ear ends and rings hang.</summary>
    public Vector2 Lobe => new(-side * (head.IsFromSide ? 7 : float.Lerp(38.5f, 33, MathF.Min(1, turned))), 20.5f);

    private IEnumerable<SKPath> Ears()
    {
        if (head.IsFromSide)
        {
            yield return Ear(-side * 6, -side);
            yield break;
        }
        // From the front both ears stand out a little, turned only the near one, and that one lies inside the contour.
        float near = -side * float.Lerp(37.6f, 31, MathF.Min(1, turned));
        yield return Ear(near, -side);
        if (turned < 0.3f) yield return Ear(side * 36.8f, side);

        static SKPath Ear(float x, int outwards) => Shape.Blob(
            new Vector2(x - outwards * 3, 3), new Vector2(x + outwards * 3.4f, 0.5f), new Vector2(
                x + outwards * 6.2f, 5), new Vector2(x + outwards * 4.6f, 13),
            new Vector2(x + outwards * 1.4f, 19.5f), new Vector2(x - outwards * 2.5f, 18));
    }

    private void DrawCheeks()
    {
        Tint blush = face.Skin.Mix(Tint.Of("#ff4a62"), 0.34f);
        // On dark skin the same red would glow.
        float strength = mood.Blush * Math.Clamp(face.Skin.L * 2 - 0.45f, 0.3f, 1);
        if (!head.IsFromSide) pencil.Haze(head.OnFace(0, 20, NoseDepth), 12, 5, blush.Fade(0.3f));
        foreach (int eyeSide in new[] { -1, 1 })
        {
            if (head.IsFromSide && eyeSide == side) continue;
            Vector2 at = Eye(eyeSide) + new Vector2(eyeSide * 4.5f * Narrowed(eyeSide), 14.5f + 1.5f * face.Grown);
            pencil.Haze(at, 11 * Narrowed(eyeSide), 7, blush.Fade(strength));
            if (face.HasFreckles)
            {
                for (int i = 0; i < 5; i++) pencil.Dot(
                    at + new Vector2(-5 + i * 2.5f, i % 2 == 0 ? -0.6f : 1.5f), 0.62f, face.Skin.Line.Fade(0.55f));
            }
            else
            {
                for (int i = 0; i < 3; i++) pencil.Brush(
                    blush.Mix(face.Skin.Line, 0.25f).Fade(0.55f * strength), 0.8f, Taper.Both, at + new Vector2(-3.6f + i * 3.2f, 1.5f),
                    at + new Vector2(-2.3f + i * 3.2f, -1.5f));
            }
        }
        if (face.HasMole) pencil.Dot(face.IsMoleLow ? MouthPlace + new Vector2(-side * 9.5f, 2.5f) : Eye(-side) + new Vector2(side * 1.5f, 14), 0.85f, face.Skin.Line);
        if (face.HasPlaster) DrawPlaster(Eye(-side) + new Vector2(-side * 4, 15.5f));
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
