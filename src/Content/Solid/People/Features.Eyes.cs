/*
 * Builds an eye as a stack of thin sheets: rosy skin, ball, lashes, crease and lower line. Each is
 * worked out in a flat frame, with x from the inner corner outwards and y downwards, and OnEye
 * sets that frame on the face. Lids gives both lid lines for an expression, and all sheets start
 * from them, so they stay together when the eye shuts. Draw calls these functions for every
 * expression and keeps the differences as moves.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

internal sealed partial class Features
{
    /// <summary>The eye's picture in its own frame, whose inner corner lies at −0.5.</summary>
    private static readonly SKRect EyePicture = SKRect.Create(-0.6f, -0.56f, 1.2f, 1.2f);

    /// <summary>
    /// A distance of 18 gives 19.6, one of 20 gives 21.2. BuildBrow starts from the same middle, so
    /// brows move along with the eyes.
    /// </summary>
    private float EyeMiddle => 19.6f + (face.EyeDistance - 18) * 0.8f;

    private void BuildEye(int side)
    {
        Tint lash = face.Eyes.Mix(Tint.Of("#3a2038"), 0.72f) with { L = 0.25f }, warm = face.Skin.Line.Mix(Tint.Of("#7a2b40"), 0.5f);
        Patch dark = figure.Atlas.Add(48, 6, 1, 1, pencil => pencil.Fill(Shape.Box(0, 0, 1, 1), SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(1, 0), [warm, lash, lash, warm], [0, 0.3f, 0.8f, 1], SKShaderTileMode.Clamp)));
        Patch rosy = figure.Atlas.Flat(face.Skin.Mix(face.Skin.Mix(Tint.Of("#ff5a6a"), 0.3f).Shade, 0.42f)), crease = figure.Atlas.Flat(face.Skin.Line.Mix(face.Skin, 0.2f));

        // Thin skin above the lid looks rosy.
        Draw(10, 1, rosy, OnLid(side, 0.06f, 0.94f, 0.25f, static (u, v) => new Vector2(0.02f * (u - 0.5f), -v * (0.05f + 0.13f * MathF.Sin(u * MathF.PI)))));
        BuildBall(side);
        BuildLashes(side, dark);
        Draw(8, 1, crease, OnLid(side, 0.18f, 0.9f, 0.7f, static (u, v) =>
        {
            float bow = MathF.Sin(u * MathF.PI);
            return new Vector2(0.015f, -0.17f - 0.03f * bow + (v - 0.5f) * 0.04f * bow);
        }));
        // The outer half of the lower line.
        Draw(8, 1, dark, look =>
        {
            Vector2[] lower = Lids(look, side).Lower;
            // The line takes 0.5 to 0.98 of the lower lid. The sine starts near 0.16, is full at u
            // = 0.45 and is nothing from 0.95 on, so the line runs out before the outer corner.
            return (u, v) => OnEye(side, Along(lower, 0.5f + 0.48f * u) + new Vector2(0, (v - 0.5f) * 0.055f * MathF.Sin(MathF.PI * MathF.Min(1, 0.05f + u))), 0.7f);
        });
    }

    /// <summary>Lids move over the ball, and it stays where it is: its picture is laid on from the front.</summary>
    private void BuildBall(int side)
    {
        // Each eye needs a picture of its own, because PaintEye places the reflections by side.
        Patch eye = figure.Atlas.Add(200, 200, EyePicture.Width, EyePicture.Height, pencil =>
        {
            pencil.Canvas.Translate(-EyePicture.Left, -EyePicture.Top);
            PaintEye(pencil, side);
        });
        // Both functions get the same point between the lids: one puts it on the face, the other
        // finds it in the picture. The point (0, 0.1) reads (0.5, 0.55) whatever the expression,
        // so shutting lids cover the iris and do not squash it.
        Draw(12, 6, eye, look => Between(look, at => OnEye(side, at, 0.4f)), look => Between(
            look, static at => new Vector2((at.X - EyePicture.Left) / EyePicture.Width, (at.Y - EyePicture.Top) / EyePicture.Height)));

        Func<float, float, T> Between<T>(Look look, Func<Vector2, T> place)
        {
            (Vector2[] upper, Vector2[] lower) = Lids(look, side);
            // u runs along the lids and v from upper to lower. When open is 0 both lines are
            // equal, and the sheet folds to nothing.
            return (u, v) => place(Vector2.Lerp(Along(upper, u), Along(lower, u), v));
        }
    }

    private void BuildLashes(int side, Patch dark)
    {
        // The lid's line swells outwards and ends in a lash.
        Draw(16, 1, dark, look =>
        {
            // The added eighth point makes the last seventh of u the lash beyond the corner.
            Vector2[] upper = Lids(look, side).Upper, lid = [.. upper, upper[^1] + new Vector2(0.17f, -0.12f)];
            float thick = float.Lerp(0.75f, 1, Math.Clamp(look.Open(side), 0, 1));
            return (u, v) =>
            {
                Vector2 way = Vector2.Normalize(Along(lid, u + 0.03f) - Along(lid, u - 0.03f));
                float width = thick * (0.085f + 0.06f * u) * Ease.Power(MathF.Min(1, u * 2.6f), 0.8f) * Ease.Power(MathF.Min(1, (1 - u) * 4.2f), 0.85f);
                // With one row, v is 0 or 1: the first edge goes up by the whole width and the
                // second down by 0.3 of it, so the line overlaps the upper edge of the ball.
                return OnEye(side, Along(lid, u) + new Vector2(way.Y, -way.X) * width * (v < 0.5f ? 1 : -0.3f), 0.75f);
            };
        });
        for (int i = 0; i < face.Lashes; i++)
        {
            int number = i;
            Draw(3, 1, dark, look =>
            {
                Vector2 root = Along(Lids(look, side).Upper, 0.93f - number * 0.11f);
                Vector2[] hair = [root + new Vector2(-0.03f, 0), root + new Vector2(0.11f, -0.05f), root + new Vector2(0.24f - number * 0.03f, -0.16f - number * 0.02f)];
                return (u, v) => OnEye(side, Along(hair, u) + new Vector2(0.4f, 1) * (v - 0.5f) * 0.11f * (1 - u), 0.8f);
            }, static _ => static (_, v) => new Vector2(0.5f, v));
        }
    }

    /// <summary>Something that follows a part of the upper lid.</summary>
    private Func<Look, Func<float, float, Vector3>> OnLid(int side, float from, float to, float lift, Func<float, float, Vector2> aside) => look =>
    {
        Vector2[] upper = Lids(look, side).Upper;
        return (u, v) => OnEye(side, Along(upper, float.Lerp(from, to, u)) + aside(u, v), lift);
    };

    /// <summary>From the frame of an eye onto the face.</summary>
    private Vector3 OnEye(int side, Vector2 at, float lift)
    {
        float unit = 24.5f * face.EyeSize;
        (float sin, float cos) = MathF.SinCos(-face.EyeTilt * 0.8f * MathF.PI / 180);
        // A positive tilt gives a negative angle, and as y points down, the outer corner rises: a
        // tilt of 10 turns the eye by 8 degrees. A length of 1.21 makes it 1.21 times as wide and
        // 1.1 times lower.
        float x = EyeMiddle + (at.X * cos - at.Y * sin) * unit * face.EyeLength, y = 9 + (at.X * sin + at.Y * cos) * unit / MathF.Sqrt(face.EyeLength);
        // Eyes lie on a flatter curve than the cheek, or their outer corners would run round the head.
        return shape.OnFace(side * x, y, lift + 1.2f * Ease.Smooth(24, 33, x));
    }

    /// <summary>
    /// All four lines have seven points, and the loop blends them index by index, so a point added
    /// to one must be added to all.
    /// </summary>
    private (Vector2[] Upper, Vector2[] Lower) Lids(Look look, int side)
    {
        float high = 0.42f * face.EyeOpenness, open = look.Open(side);
        Vector2[] upper =
        [
            new(-0.47f, 0.17f), new(-0.425f, -0.42f * high), new(-0.28f, -0.87f * high), new(-0.03f, -1.04f * high), new(0.24f, -0.94f * high),
            new(0.43f, -0.52f * high), new(0.52f, 0.06f),
        ];
        Vector2[] lower = [new(-0.47f, 0.17f), new(-0.4f, 0.31f), new(-0.24f, 0.41f), new(0.02f, 0.445f), new(0.28f, 0.4f), new(0.45f, 0.26f), new(0.52f, 0.06f)];
        Vector2[] shut = [new(-0.48f, 0.17f), new(-0.4f, 0.27f), new(-0.24f, 0.33f), new(0.02f, 0.355f), new(0.28f, 0.32f), new(0.45f, 0.22f), new(0.54f, 0.08f)];
        Vector2[] bow = [new(-0.5f, 0.2f), new(-0.4f, 0.05f), new(-0.22f, -0.07f), new(0.02f, -0.11f), new(0.28f, -0.04f), new(0.44f, 0.07f), new(0.55f, 0.22f)];
        for (int i = 0; i < upper.Length; i++)
        {
            Vector2 closed = Vector2.Lerp(shut[i], bow[i], look.Arc);
            // The sine is zero at i = 0 and 6, so the corners stay while the middle rises, by 0.1
            // for a Lower of 1. This comes before the blend, so a shut eye loses it.
            lower[i].Y -= 0.1f * look.Lower * MathF.Sin(i * MathF.PI / 6);
            // An open above 1 carries the upper lid past its resting line; the lower lid is
            // clamped and stops there.
            upper[i] = Vector2.Lerp(closed, upper[i], open);
            lower[i] = Vector2.Lerp(closed, lower[i], Math.Clamp(open, 0, 1));
        }

        return (upper, lower);
    }

    /// <summary>Both eyes begin with their inner corner, so the reflections, which lie towards the light, change sides.</summary>
    private void PaintEye(Pencil pencil, int side)
    {
        Tint eyes = face.Eyes, ring = eyes with { L = eyes.L * 0.34f }, lid = Tint.Of("#b9aedd");
        using SKShader ball = SKShader.CreateRadialGradient(
            new SKPoint(0, 0.1f), 0.56f, [Tint.White, Tint.White, lid.Mix(Tint.White, 0.35f)], [0, 0.62f, 1], SKShaderTileMode.Clamp);
        pencil.Fill(Shape.Box(-1, -1, 2, 2), ball);
        pencil.Canvas.Save();
        pencil.Canvas.Translate(-0.015f, 0.02f);
        pencil.Fill(Squircle(0.385f, 0.485f), ring);
        PaintIris(pencil, eyes, ring);
        pencil.Canvas.Restore();
        // The shadow of the lid lies on white and iris.
        float open = 0.42f * face.EyeOpenness;
        // These heights follow the upper lid in Lids, moved down by up to 0.14, so change both
        // together. The picture is painted once for the resting openness, and a blink does not
        // move this shadow.
        pencil.Multiply(Shape.Pieces(
            [
                new(-0.6f, 0.16f), new(-0.43f, -0.34f * open), new(-0.28f, -0.87f * open + 0.13f), new(-0.03f, -1.04f * open + 0.14f),
                new(0.24f, -0.94f * open + 0.14f), new(0.43f, -0.52f * open + 0.13f), new(0.6f, 0.16f),
            ],
            [new(0.6f, -1), new(-0.6f, -1)]), lid);
        // OnEye multiplies by side again, so 0.15 lies the same way on both eyes. An openness of 1
        // gives a height of −0.15, one of 0.7 about −0.10, which keeps the reflection below a
        // lower lid.
        pencil.Fill(Shape.Oval(0.15f * side, MathF.Max(-0.15f, 0.19f - open), 0.125f, 0.145f), Tint.White);
        pencil.Fill(Shape.Oval(0.27f * side, 0.09f, 0.035f, 0.045f), Tint.White);
        pencil.Fill(Shape.Oval(-0.18f * side, 0.2f, 0.075f, 0.065f), Tint.Of("#fff0c8"));
    }

    private static void PaintIris(Pencil pencil, Tint eyes, Tint ring)
    {
        Tint middle = eyes with { L = eyes.L * 0.92f }, low = eyes with { L = eyes.L / 2 + 0.42f }, spark = eyes with { L = eyes.L / 4 + 0.7f };
        using SKShader depth = SKShader.CreateLinearGradient(
            new SKPoint(0, -0.42f), new SKPoint(0, 0.48f), [ring, eyes with { L = eyes.L * 0.54f }, middle, low, spark], [0, 0.24f, 0.52f, 0.8f, 1], SKShaderTileMode.Clamp);
        SKPath inner = Squircle(0.345f, 0.445f);
        pencil.Fill(inner, depth);
        pencil.Within(inner, () =>
        {
            for (int i = 0; i < 11; i++)
            {
                (float sin, float cos) = MathF.SinCos((8 + i * 16.4f) * MathF.PI / 180);
                var ray = new Vector2(cos * 0.38f, sin * 0.46f);
                pencil.Brush((i % 2 == 0 ? spark : middle).Fade(0.42f), 0.06f, Taper.Both, ray * 0.44f, ray * 0.7f, ray * 0.98f);
            }

            using SKPath rim = Shape.Oval(0, 0, 0.35f, 0.44f).Op(Shape.Oval(0, -0.1f, 0.38f, 0.45f), SKPathOp.Difference);
            // The oval taken away is larger and lies 0.1 higher, so a crescent is left at the
            // bottom, 0.09 thick at its lowest point.
            pencil.Fill(rim, spark.Light.Fade(0.85f));
        });
        pencil.Fill(Shape.Oval(0, -0.01f, 0.155f, 0.21f), ring with { L = ring.L * 0.75f });
    }

    private static SKPath Squircle(float x, float y) => Shape.Polygon([.. Enumerable.Range(0, 48).Select(i =>
    {
        (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 48);
        return new Vector2(x * Ease.Bulge(cos, 0.85f), y * Ease.Bulge(sin, 0.85f));
    })]);
}
