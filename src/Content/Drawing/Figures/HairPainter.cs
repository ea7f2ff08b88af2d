using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws a hairdo in two layers: what lies behind the head and body, and fringe, sides and dome over the face.</summary>
internal sealed partial class HairPainter(Pencil pencil, Head head, HairTraits hair)
{
    internal static readonly SKPath Dome = Shape.Oval(0, -9, 43.5f, 46.5f).Shared();

    public void DrawBehind()
    {
        if (hair.IsShorn) return;
        var extras = new HairExtras(pencil, head, hair);
        extras.DrawBehind();

        Lock[] locks = [.. Back().Where((_, i) => hair.HasLock(i))];
        Tint dark = hair.Colour.Shade, darkTips = hair.Tips.Shade;
        // Beside a forehead seen from the side there is air.
        SKPath dome = head.IsFromSide ? Dome.Op(Shape.Box(head.Side > 0 ? 20 : -80, -24, 60, 80), SKPathOp.Difference) : Dome;
        if (hair.HasLock(0))
        {
            DrawLoose();
            pencil.PointedOutline(hair.Colour.Line, [dome, .. locks.Select(each => each.Outline)]);
            pencil.Fill(dome, dark);
        }
        else pencil.PointedOutline(hair.Colour.Line, locks.Select(each => each.Outline));
        foreach (Lock each in locks)
        {
            each.Edge(pencil, hair.Colour.Line.Fade(0.8f));
            each.Paint(pencil, dark, darkTips, 0.5f, isBehind: true);
        }
    }

    /// <param name="isCovered">A hat presses down what stands up.</param>
    public void DrawFront(bool isCovered)
    {
        if (hair.IsShorn) return;
        var extras = new HairExtras(pencil, head, hair);
        extras.DrawBraids();
        if (head.IsFromSide && extras.HasHalo)
        {
            extras.DrawHaloFromSide();
            return;
        }
        // Seen from the side, the hair on the back of the head comes to the front.
        Lock[] locks = [.. head.IsFromSide ? [.. NapeFromSide(), .. Back(isNear: true)] : (Lock[])[], .. Sides(), .. Fringe()];
        SKPath crown = Crown();
        SKPath[] between = [.. Between([.. locks.Skip(head.IsFromSide ? int.MaxValue : 0)])];
        pencil.PointedOutline(hair.Colour.Line, [crown, .. locks.Select(each => each.Outline)]);
        foreach (SKPath gap in between) pencil.Fill(gap, hair.Colour.Shade);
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
    public void DrawFromBehind(bool isCovered = false)
    {
        var extras = new HairExtras(pencil, head, hair);
        extras.DrawBraids();
        extras.DrawBehind();
        if (extras.HasHalo) return;
        Lock[] locks = [.. Back()];
        SKPath skull = Nape();
        pencil.PointedOutline(hair.Colour.Line, [skull, .. locks.Select(each => each.Outline)]);
        // Between the tips of the locks lie others.
        using (SKShader under = SKShader.CreateLinearGradient(
            new SKPoint(0, 2), new SKPoint(0, 38), [hair.Colour, hair.Tips.Shade], SKShaderTileMode.Clamp)) pencil.Fill(skull, under);
        foreach (Lock each in locks.Reverse())
        {
            each.Edge(pencil, hair.Colour.Line, 0.5f);
            each.Paint(pencil, hair.Colour, hair.Tips);
        }
        pencil.Within(skull, DrawStrands);
        DrawBand();
        if (!isCovered) extras.DrawTufts();
    }

    /// <summary>Short hair ends above the neck instead of going round the whole skull.</summary>
    private SKPath Nape()
    {
        float low = hair.Back + 4;
        if (low >= 46.5f) return Dome;
        return Shape.Blob([.. Enumerable.Range(0, 24).Select(i =>
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 24);
            return new Vector2(43.5f * cos, -9 + (sin < 0 ? 46.5f : low) * sin);
        })]);
    }

    /// <summary>What the fringe shades on the face.</summary>
    public SKPath FrontShape() => hair.IsShorn ? new SKPath() : Shape.Union([Crown(), .. Sides().Concat(Fringe()).Select(each => each.Outline)]);

    /// <summary>Hair in the shade closes the gaps between neighbours, so that no skin shows above the fringe. Where it is parted wide, a forehead stays free.</summary>
    private IEnumerable<SKPath> Between(Lock[] locks)
    {
        // A strong turn moves neighbours apart.
        float widest = 26 + 9 * Math.Clamp((MathF.Abs(head.Turn) - 28) / 8, 0, 1);
        Lock[] row = [.. locks.OrderBy(each => each.At(0.7f).X)];
        for (int i = 1; i < row.Length; i++)
        {
            (Lock left, Lock right) = (row[i - 1], row[i]);
            if (Vector2.Distance(left.At(0.7f), right.At(0.7f)) > widest) continue;
            yield return Shape.Polygon(left.At(0.1f), left.At(0.4f), left.At(0.7f), right.At(0.7f), right.At(0.4f), right.At(0.1f));
        }
    }

    private IEnumerable<Lock> Fringe()
    {
        if (head.IsFromSide)
        {
            foreach (Lock each in FringeFromSide()) yield return each;
            yield break;
        }
        // The outer ones lie lowest.
        foreach (FringeLock each in hair.Fringe.OrderByDescending(each => MathF.Abs(each.Azimuth - hair.Parting)))
        {
            var line = new Vector2[9];
            for (int i = 0; i < line.Length; i++)
            {
                float t = i / (line.Length - 1f);
                float hook = each.Hook * MathF.Pow(Math.Clamp((t - 0.5f) / 0.5f, 0, 1), 1.6f);
                float azimuth = float.Lerp(hair.Parting * 0.8f, each.Azimuth, MathF.Pow(t, 0.8f)) + hook + head.Wind * 20 * t * t;
                // Where the head turns away, its outline stays round.
                float edge = Math.Clamp((MathF.Abs(MathF.Sin((azimuth + head.Turn) * MathF.PI / 180)) - 0.7f) / 0.2f, 0, 1) * Math.Clamp((0.6f - t) * 6, 0, 1);
                line[i] = head.OnSkull(azimuth, float.Lerp(62, each.Elevation, t), 0.9f + 0.17f * MathF.Sqrt(t) - 0.14f * edge);
            }
            yield return new Lock(line, each.Width, each.Hook < 0 ? -1 : 1);
        }
    }

    /// <summary>From the crown it falls forwards, and its first lock hangs before the forehead. Its tips reach the brow unless it is cut shorter.</summary>
    private IEnumerable<Lock> FringeFromSide()
    {
        float cut = hair.Fringe.Where(each => MathF.Abs(each.Azimuth) < 50).Average(each => each.Elevation);
        float low = -5 - 44 * MathF.Sin(Math.Clamp(cut, -2, 24) * MathF.PI / 180);
        float[] uneven = [1, -4, 3, -1.5f, 2];
        for (int i = 4; i >= 0; i--)
        {
            float back = i / 4f, tip = low + uneven[i] + 4 * back;
            Vector2[] line =
            [
                P(float.Lerp(4, -12, back), -48), P(float.Lerp(22, -2, back), -43), P(float.Lerp(34.5f, 8, back), -31), P(float.Lerp(38, 12, back), -19),
                P(float.Lerp(38, 14, back), float.Lerp(-19, tip, 0.6f)), P(float.Lerp(33.5f, 11.5f, back), tip),
            ];
            yield return new Lock(line, 8, head.Side, 0.7f);
        }

        Vector2 P(float x, float y) => new Vector2(x * head.Side + head.Wind * 14 * Math.Clamp((y + 30) / 30, 0, 1), y - 0.35f * x * MathF.Sin(head.Nod * MathF.PI / 180));
    }

    /// <summary>Short hair seen from the side follows the skull down and ends in points on the neck.</summary>
    private IEnumerable<Lock> NapeFromSide()
    {
        if (hair.Back > 45) yield break;
        for (int i = 4; i >= 0; i--)
        {
            float inwards = i / 4f, wide = 1 - 0.6f * inwards;
            var line = new Vector2[7];
            for (int k = 0; k < line.Length; k++)
            {
                (float sin, float cos) = MathF.SinCos((46 - k * float.Lerp(18.5f, 16, inwards)) * MathF.PI / 180);
                line[k] = P(37 * cos * wide, -9 - 41 * sin);
            }
            // The tips lie on the neck and leave it a little.
            line[^1] = P(float.Lerp(19, 5, inwards), 38.5f - 5 * inwards - i % 2 * 3);
            yield return new Lock(line, 8, -head.Side, 0.75f);
        }

        Vector2 P(float x, float y) => new(-head.Side * x, y);
    }

    private IEnumerable<Lock> Sides()
    {
        foreach (int side in new[] { -1, 1 })
        {
            float end = side < 0 ? hair.LeftSide : hair.RightSide;
            if (head.IsFromSide && side == head.Side) continue;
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

    /// <param name="isNear">Only those that a head seen from the side turns towards the viewer.</param>
    private IEnumerable<Lock> Back(bool isNear = false)
    {
        var random = new Shared.SeededRandom(hair.Fringe.Length * 7 + (long)hair.Back);
        float[] azimuths = [180, 158, 202, 138, 222, 118, 242, 100, 260];
        foreach (float azimuth in azimuths)
        {
            if (isNear && MathF.Cos((azimuth + head.Turn) * MathF.PI / 180) < 0.1f) continue;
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
        float reach = head.IsFromSide ? 180 : 100;
        for (float azimuth = -reach; azimuth <= reach; azimuth += 8)
        {
            float fall = Math.Clamp((MathF.Abs(azimuth) - 26) / 58, 0, 1), nape = Math.Clamp((MathF.Abs(azimuth) - 100) / 60, 0, 1);
            Vector2 point = head.OnSkull(azimuth, float.Lerp(37, -14, MathF.Pow(fall, 1.15f)) - 30 * nape, 1.03f);
            if (head.IsInFront(azimuth)) line.Add(point);
        }
        SKPath low = Shape.Pieces(
            [.. line], [new Vector2(60, line[^1].Y), new Vector2(60, -70), new Vector2(-60, -70), new Vector2(-60, line[0].Y)]);
        return Dome.Op(low, SKPathOp.Intersect);
    }
}
