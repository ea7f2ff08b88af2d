/*
 * Turns the extra lines of a hairdo into shapes, choosing each by its key and filling missing
 * numbers with defaults. HairPainter calls it at different depths: DrawBehind before the locks at
 * the back of the head, DrawBraids before the front locks, DrawTufts last and only without a hat.
 * On a head from the side with a halo, DrawHaloFromSide takes the place of the front locks. Tails
 * and tufts become Locks for PaintAll, while halos and puffs share DrawCurls.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what a hairdo has besides locks around the head: tails, buns, puffs, braids and a tuft on top.</summary>
internal sealed class HairExtras(Pencil pencil, Head head, HairTraits hair)
{
    /// <summary>Curls all round the head, which hide any other hair but the fringe.</summary>
    public bool HasHalo => hair.Extras.Any(extra => extra.Key == "halo");

    public void DrawBehind()
    {
        foreach (PageLine extra in hair.Extras)
        {
            float azimuth = extra.Number("at", 60), elevation = extra.Number("height", 40);
            Vector2 at = head.OnSkull(azimuth, elevation, 1.02f);
            // A named side wins, left before right; otherwise the sign of x decides, and 0 counts
            // as right.
            int side = extra.Has("left") || (!extra.Has("right") && at.X < 0) ? -1 : 1;
            // From the side one sees that it grows at the back.
            if (head.IsFromSide && (extra.Key is "bun" or "puff")) (side, at) = (-head.Side, head.OnCrown(azimuth, elevation, 1.02f));
            // The tail's own azimuth is dropped here: it is tied 74 degrees round towards the
            // back, and subtracting the turn cancels the one that the skull adds.
            if (head.IsFromSide && extra.Key == "tail") (side, at) = (-head.Side, head.OnSkull(-head.Side * 74 - head.Turn, elevation, 1.02f));
            switch (extra.Key)
            {
                // This case must stay first. Without lock 0 it swallows everything but tails,
                // which go on because DrawTail sorts out its locks one by one.
                case not "tail" when !hair.HasLock(0): break;
                case "halo": DrawHalo(extra.Number("size", 60)); break;
                case "tail": DrawTail(at, side, extra); break;
                case "bun": DrawBun(at, side, extra.Number("size", 17)); break;
                case "puff": DrawPuff(at, side, extra.Number("size", 25)); break;
            }
        }
    }

    /// <summary>They begin under the hair beside the face.</summary>
    public void DrawBraids()
    {
        foreach (PageLine extra in hair.Extras.Where(extra => extra.Key == "braid")) DrawBraid(extra);
    }

    public void DrawTufts()
    {
        foreach (PageLine extra in hair.Extras.Where(extra => extra.Key == "tuft")) DrawTuft(extra);
    }

    private void DrawTail(Vector2 tie, int side, PageLine extra)
    {
        float length = extra.Number("length", 110), rise = extra.Number("rise", 14), reach = extra.Number("out", 26), width = extra.Number("width", 8.5f);
        float curl = extra.Number("curl", 8);
        var locks = new List<Lock>();
        for (int i = 0; i < 6; i++)
        {
            // Across the six locks off runs from -0.9 to 0.9. The outer locks and every second one
            // end higher, which makes the tip ragged: at length 110, lock 0 ends 8.9 short and
            // lock 5 13.9.
            float off = (i - 2.5f) * 0.36f, shorter = MathF.Abs(off) * length * 0.09f + i % 2 * 5;
            Vector2 Place(float x, float y) => head.Hang(tie + new Vector2(side * x, y));
            float wave = extra.Number("wave", 0);
            // The first three points stay fixed at the tie, where the hair rises before it falls;
            // only the others pass through head.Hang.
            Vector2[] line =
            [
                tie,
                tie + new Vector2(side * reach * 0.2f, -rise * (0.72f - off * 0.2f)),
                tie + new Vector2(side * reach * (0.55f - off * 0.08f), -rise * (1 - off * 0.3f)),
                Place(reach * (0.9f - off * 0.2f), -rise * 0.45f + length * 0.06f),
                Place(reach * (1.06f - off * 0.32f), rise * 0.2f + length * 0.2f),
                Place(reach * (1.05f - off * 0.45f) + wave, length * 0.42f),
                Place(reach * (0.98f - off * 0.5f) - wave, length * 0.72f),
                Place(reach * (0.9f - off * 0.3f) + curl, length - shorter),
            ];
            locks.Add(new Lock(line, width, i % 2 == 0 ? side : -side, 0.5f));
        }
        // HasLock is asked with the index from the loop above, so the filter has to come after all
        // six are built. The tie goes on last and covers the point where they meet.
        PaintAll([.. locks.Where((_, i) => hair.HasLock(i))], 0.45f);
        if (hair.HasLock(0) && extra.Colour("tie") is { } tint) pencil.Part(Shape.Oval(tie.X + side * 4, tie.Y - 1, 5.5f, 6.5f), tint, 2);
    }

    private void DrawBun(Vector2 at, int side, float size)
    {
        // The ball is lifted but still covers the place where it grows: at size 17 its middle lies
        // 6 aside and 10.5 up, about 12 away.
        Vector2 middle = at + new Vector2(side * size * 0.35f, -size * 0.62f);
        SKPath ball = Shape.Oval(middle.X, middle.Y, size, size * 0.95f);
        pencil.Part(ball, hair.Colour, 5);
        pencil.Within(ball, () =>
        {
            for (int i = -2; i <= 2; i++)
            {
                Vector2 foot = at - new Vector2(side * size * 0.1f, 0);
                pencil.Brush(
                    hair.Colour.Line.Fade(0.55f), 1.1f, Taper.End, foot, middle + new Vector2(i * size * 0.42f, size * 0.05f),
                    middle + new Vector2(i * size * 0.34f - side * 2, -size * 0.86f));
            }
            pencil.Fill(
                Shape.Oval(middle.X + pencil.Light * size * 0.3f, middle.Y - size * 0.45f, size * 0.38f, size * 0.17f),
                hair.Colour.Light.Fade(0.6f));
        });
    }

    private void DrawHalo(float size) => DrawCurls(HaloMiddle, size, 1);

    /// <summary>
    /// Both halo methods use this middle, a size of 60 unless given and side 1, so the curls in
    /// front fall on the same places as those behind.
    /// </summary>
    private Vector2 HaloMiddle => new(head.IsFromSide ? -head.Side * 25 : 0, -18);

    /// <summary>Curls cover a head that is seen from the side: over the brow, round the ear and down to the nape.</summary>
    public void DrawHaloFromSide()
    {
        Vector2[] line =
        [
            P(40, -38), P(29, -32), P(21, -25), P(14, -15), P(9, -4), P(5, 7), P(0, 2), P(-8, -4), P(-15, 1), P(-18, 12), P(-18, 24), P(-21, 36), P(-30, 44),
        ];
        var hairline = new Ribbon(line, 1, 1);
        int waves = (int)(hairline.Length / 6.5f);
        SKPath behind = Shape.Pieces(line, [line[^1], P(-120, 60), P(-120, -120), P(60, -120), line[0]]);
        // Ovals of radius 4.4, about 6.5 apart, overlap along the hairline and make its edge
        // curly.
        SKPath rim = Shape.Union([behind, .. Enumerable.Range(0, waves + 1).Select(i => hairline.At((float)i / waves)).Select(at => Shape.Oval(at.X, at.Y, 4.4f, 4.4f))]);
        // First throws when no halo is listed, so HasHalo has to be checked before the call.
        DrawCurls(HaloMiddle, hair.Extras.First(extra => extra.Key == "halo").Number("size", 60), 1, rim);

        Vector2 P(float x, float y) => new(head.Side * x, y);
    }

    private void DrawPuff(Vector2 at, int side, float size) => DrawCurls(at + new Vector2(side * size * 0.5f, -size * 0.5f), size, side);

    /// <summary>A ball of curls with a scalloped rim.</summary>
    private void DrawCurls(Vector2 middle, float size, int side, SKPath? within = null)
    {
        SKPath ball = Shape.Scallops(middle.X, middle.Y, size, size * 0.96f, (int)(size * 0.65f), 2.9f / size, 0.3f);
        if (within is not null) ball = ball.Op(within, SKPathOp.Intersect);
        pencil.Part(ball, hair.Colour, 7);
        pencil.Within(ball, () =>
        {
            // The fixed seed puts the curls in the same places at each drawing; left and right
            // puffs get 39 and 41 and so differ.
            var random = new Shared.SeededRandom(side + 40);
            // Size 25 gives 3 rings of 4, 9 and 14 curls. Below 6.4 there is no ring and the ball
            // stays plain.
            int rings = (int)(size / 6.4f);
            for (int ring = 0; ring < rings; ring++)
            {
                int count = 4 + ring * 5;
                for (int i = 0; i < count; i++)
                {
                    float angle = (i + random.NextFloat() * 0.5f) * MathF.Tau / count, far = size * (0.14f + ring * 0.96f / rings);
                    Vector2 curl = middle + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * far;
                    // Lit curls lie up and towards the light by more than a quarter of the size:
                    // at size 60, one straight above the middle must be over 21.4 away.
                    bool isLit = curl.X * pencil.Light - curl.Y * 0.7f > middle.X * pencil.Light - middle.Y * 0.7f + size * 0.25f;
                    // This random number is drawn for lit curls only, so a change to the test
                    // above also moves the curls that follow.
                    SKColor colour = isLit && random.NextFloat() < 0.6f ? hair.Tips.Fade(0.75f) : hair.Colour.Line.Fade(0.75f);
                    pencil.Brush(
                        colour, 1.25f, Taper.Both, curl + new Vector2(-2.6f, 1), curl + new Vector2(-1.2f, -1.9f),
                        curl + new Vector2(1.6f, -1.7f), curl + new Vector2(2.5f, 1));
                }
            }
        });
    }

    private void DrawTuft(PageLine extra)
    {
        Vector2 root = head.OnSkull(extra.Number("at", hair.Parting), 74, 0.94f);
        float size = extra.Number("size", 1);
        int side = extra.Has("left") ? -1 : 1;
        Vector2 P(float x, float y) => root + new Vector2(side * x, y) * size;
        Lock[] blades =
        [
            new([P(-2, 3), P(-5, -7), P(-14, -12), P(-22, -9)], 3.6f * size, side, 0.8f),
            new([P(0, 4), P(3, -9), P(14, -17), P(31, -12)], 4.8f * size, -side, 0.8f),
        ];
        PaintAll(blades, 0.5f);
    }

    private void DrawBraid(PageLine extra)
    {
        int side = extra.Has("left") ? -1 : 1;
        // From the side only the near one shows.
        if (head.IsFromSide && side == head.Side) return;
        // Seen from the front, the start moves out by 0.95 of the width, as far as a piece bulges
        // sideways, so the inner edge stays near 33 however wide the braid is.
        float length = extra.Number("length", 95), width = extra.Number("width", 9);
        // It begins beside the cheek, never on it.
        Vector2 start = head.IsFromSide ? new(side * 17, 22) : new((33 + width * 0.95f) * side, 19);
        Vector2[] way = [
            start, head.Hang(start + new Vector2(side * 4, length * 0.3f)), head.Hang(start + new Vector2(side * 1, length * 0.65f)),
            head.Hang(start + new Vector2(-side * 5, length))];
        var path = new Ribbon(way, 1, 1);
        int drops = (int)(path.Length / (width * 0.62f));
        var shapes = new List<SKPath>();
        // Built from the tip upwards, so index 0 is the lowest and each piece is later painted
        // over the one below it.
        for (int i = drops - 1; i >= 0; i--)
        {
            float t = (i + 0.5f) / drops, size = width * (1 - 0.35f * t);
            // The ends are held within 0 and 1, so the first and last pieces still get a direction
            // from the path.
            Vector2 at = path.At(t), next = path.At(Math.Min(1, t + 0.04f)), down = Vector2.Normalize(next - path.At(Math.Max(0, t - 0.04f)));
            Vector2 aside = new Vector2(-down.Y, down.X) * (i % 2 == 0 ? 1 : -1);
            shapes.Add(Shape.Blob(
                at - aside * size * 0.35f + down * size * 0.75f, at + aside * size * 0.45f + down * size * 0.25f,
                at + aside * size * 0.95f - down * size * 0.4f, at + aside * size * 0.35f - down * size * 0.75f,
                at - aside * size * 0.45f - down * size * 0.15f));
        }
        Vector2 end = path.At(1), fall = Vector2.Normalize(end - path.At(0.9f));
        var brush = new Lock([end - fall * 3, end + fall * 8, end + fall * 19], width * 0.62f, side, 0.7f);
        // The common outline lies under everything; then come the brush, the pieces and at last
        // the tie, which hides where the brush begins.
        pencil.Outline(hair.Colour.Line, [brush.Outline, .. shapes]);
        brush.Paint(pencil, hair.Tips, hair.Tips);
        for (int i = 0; i < shapes.Count; i++)
        {
            // The tips' colour has a share of 0.75 in the lowest piece, falling to about 0.04 in
            // the top one of 17.
            Tint colour = hair.Colour.Mix(hair.Tips, 0.75f * (1 - (float)i / shapes.Count));
            pencil.Stroke(shapes[i], colour.Line, 1.5f);
            pencil.Tone(shapes[i], colour, 2.2f);
        }
        pencil.Part(Shape.Oval(end.X, end.Y, width * 0.5f, width * 0.38f), extra.Colour("tie") ?? hair.Tips, 1.5f);
    }

    private void PaintAll(IReadOnlyList<Lock> locks, float fadeFrom)
    {
        // All outlines go down before any lock is painted, so none of them crosses a neighbour.
        pencil.PointedOutline(hair.Colour.Line, locks.Select(each => each.Outline));
        foreach (Lock each in locks)
        {
            each.Edge(pencil, hair.Colour.Line.Fade(0.8f), 0.15f);
            each.Paint(pencil, hair.Colour, hair.Tips, fadeFrom);
        }
    }
}
