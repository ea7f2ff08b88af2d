using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws a hairdo in two layers: what lies behind the head and body, and fringe, sides and dome over the face.</summary>
internal sealed partial class HairPainter(Pencil pencil, Head head, HairTraits hair)
{
    internal static readonly SKPath Dome = Shape.Oval(0, -9, 43.5f, 46.5f).Shared();

    public void DrawBehind()
    {
        var extras = new HairExtras(pencil, head, hair);
        extras.DrawBehind();

        DrawLoose();
        Lock[] locks = [.. Back()];
        Tint dark = hair.Colour.Shade, darkTips = hair.Tips.Shade;
        pencil.PointedOutline(hair.Colour.Line, [Dome, .. locks.Select(each => each.Outline)]);
        pencil.Fill(Dome, dark);
        foreach (Lock each in locks)
        {
            each.Edge(pencil, hair.Colour.Line.Fade(0.8f));
            each.Paint(pencil, dark, darkTips, 0.5f, isBehind: true);
        }
    }

    /// <param name="isCovered">A hat presses down what stands up.</param>
    public void DrawFront(bool isCovered)
    {
        var extras = new HairExtras(pencil, head, hair);
        extras.DrawBraids();
        Lock[] locks = [.. Sides(), .. Fringe()];
        SKPath crown = Crown();
        pencil.PointedOutline(hair.Colour.Line, [crown, .. locks.Select(each => each.Outline)]);
        pencil.Fill(crown, hair.Colour);
        foreach (Lock each in locks)
        {
            each.Edge(pencil, hair.Colour.Line);
            each.Paint(pencil, hair.Colour, hair.Tips);
        }

        SKPath all = Shape.Union([crown, .. locks.Select(each => each.Outline)]);
        pencil.Within(all, () =>
        {
            using SKPath lit = Shape.Oval(9 * pencil.Light, -6, 45, 57);
            using SKPath whole = Shape.Box(-90, -90, 180, 130);
            using SKShader fade = SKShader.CreateLinearGradient(
                new SKPoint(0, -5), new SKPoint(0, 38), [hair.Colour.ShadeFactor(), SKColors.White], SKShaderTileMode.Clamp);
            pencil.Fill(whole.Op(lit, SKPathOp.Difference), fade, SKBlendMode.Multiply);
        });
        pencil.Within(crown, DrawStrands);
        DrawBand();
        if (!isCovered) extras.DrawTufts();
    }

    /// <summary>The same hairdo seen from behind, over neck and back.</summary>
    public void DrawFromBehind()
    {
        var extras = new HairExtras(pencil, head, hair);
        extras.DrawBehind();
        Lock[] locks = [.. Back()];
        pencil.PointedOutline(hair.Colour.Line, [Dome, .. locks.Select(each => each.Outline)]);
        // Between the tips of the locks lie others.
        using (SKShader under = SKShader.CreateLinearGradient(
            new SKPoint(0, 2), new SKPoint(0, 38), [hair.Colour, hair.Tips.Shade], SKShaderTileMode.Clamp)) pencil.Fill(Dome, under);
        foreach (Lock each in locks.Reverse())
        {
            each.Edge(pencil, hair.Colour.Line, 0.5f);
            each.Paint(pencil, hair.Colour, hair.Tips);
        }
        pencil.Within(Dome, DrawStrands);
        DrawBand();
    }

    /// <summary>What the fringe shades on the face.</summary>
    public SKPath FrontShape() => Shape.Union([Crown(), .. Sides().Concat(Fringe()).Select(each => each.Outline)]);

    private IEnumerable<Lock> Fringe()
    {
        // The outer ones lie lowest.
        foreach (FringeLock each in hair.Fringe.OrderByDescending(each => MathF.Abs(each.Azimuth - hair.Parting)))
        {
            var line = new Vector2[9];
            for (int i = 0; i < line.Length; i++)
            {
                float t = i / (line.Length - 1f);
                float hook = each.Hook * MathF.Pow(Math.Clamp((t - 0.5f) / 0.5f, 0, 1), 1.6f);
                float azimuth = float.Lerp(hair.Parting * 0.8f, each.Azimuth, MathF.Pow(t, 0.8f)) + hook + head.Wind * 20 * t * t;
                line[i] = head.OnSkull(azimuth, float.Lerp(62, each.Elevation, t), 0.9f + 0.17f * MathF.Sqrt(t));
            }
            yield return new Lock(line, each.Width, each.Hook < 0 ? -1 : 1);
        }
    }

    private IEnumerable<Lock> Sides()
    {
        foreach (int side in new[] { -1, 1 })
        {
            float end = side < 0 ? hair.LeftSide : hair.RightSide;
            float[] azimuths = [98, 76];
            for (int i = 0; i < azimuths.Length; i++)
            {
                Vector2 temple = head.OnSkull(side * azimuths[i], -4, 1);
                // A far temple may have turned away; then its hair keeps to the edge of the head.
                if (!head.IsInFront(side * azimuths[i]) && i == 0) temple.X = side * 40;
                float tip = end - i * MathF.Min(9, 3 + end * 0.05f);
                float reach = tip - temple.Y;
                Vector2[] line =
                [
                    head.OnSkull(side * azimuths[i] * 0.6f, 52, 0.8f),
                    head.OnSkull(side * azimuths[i] * 0.85f, 36, 0.85f),
                    head.OnSkull(side * azimuths[i] * 0.97f, 18, 0.94f),
                    temple,
                    Hung(temple.X + side * (1.5f + hair.Spread * 0.25f), temple.Y + reach * 0.4f, side, 0.4f),
                    Hung(temple.X + side * (1.2f + hair.Spread * 0.5f), temple.Y + reach * 0.75f, side, 0.75f),
                    Hung(temple.X - side * (hair.Curl - hair.Spread * 0.5f), tip, side, 1),
                ];
                yield return new Lock(line, MathF.Min(9.5f, 6.5f + end * 0.02f), hair.Curl < 0 ? side : -side, 0.55f);
            }
        }
    }

    private IEnumerable<Lock> Back()
    {
        var random = new Shared.SeededRandom(hair.Fringe.Length * 7 + (long)hair.Back);
        float[] azimuths = [180, 158, 202, 138, 222, 118, 242, 100, 260];
        foreach (float azimuth in azimuths)
        {
            Vector2 root = head.OnSkull(azimuth, 20, 0.82f), level = head.OnSkull(azimuth, -6, 0.98f);
            // The hair on the sides lies half a width inside the silhouette.
            float x = level.X * 0.86f, share = level.X / 41.5f;
            float tip = hair.Back - 5 * random.NextFloat() - (hair.Back > 60 ? 10 : 3) * MathF.Abs(share);
            float reach = tip - level.Y;
            int side = share < 0 ? -1 : 1;
            float bow = hair.Spread * share;
            Vector2[] line =
            [
                root,
                new Vector2(x, level.Y),
                Hung(x + bow * 0.5f, level.Y + reach * 0.35f, side, 0.35f),
                Hung(x + bow * 0.95f, level.Y + reach * 0.7f, side, 0.7f),
                Hung(x + bow - hair.Curl * share * 1.3f, tip, side, 1),
            ];
            yield return new Lock(line, 11.5f + hair.Spread * 0.12f, hair.Curl < 0 ? side : -side, 0.85f);
        }
    }

    private Vector2 Hung(float x, float y, int side, float t) =>
        head.Hang(new Vector2(x + side * hair.Wave * MathF.Sin(t * MathF.Tau * MathF.Max(1, hair.Back / 75)), y));

    /// <summary>The hair on the head down to the hairline, which keeps skin from showing between the locks.</summary>
    private SKPath Crown()
    {
        var line = new List<Vector2>();
        for (float azimuth = -100; azimuth <= 100; azimuth += 8)
        {
            float fall = Math.Clamp((MathF.Abs(azimuth) - 26) / 58, 0, 1);
            Vector2 point = head.OnSkull(azimuth, float.Lerp(37, -14, MathF.Pow(fall, 1.15f)), 1.03f);
            if (head.IsInFront(azimuth)) line.Add(point);
        }
        SKPath low = Shape.Pieces(
            [.. line], [new Vector2(60, line[^1].Y), new Vector2(60, -70), new Vector2(-60, -70), new Vector2(-60, line[0].Y)]);
        return Dome.Op(low, SKPathOp.Intersect);
    }
}
