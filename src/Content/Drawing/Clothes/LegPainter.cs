/*
 * Dresses the legs in the order in which clothes cover each other, so the sequence in Draw decides
 * what is hidden. Each leg is a chain of Root, Bend and End; lengths along it are given as shares,
 * with Below measuring from the knee to the ankle. Trousers, boots and socks shape themselves on
 * these joints, while seat and skirt use the body's own coordinates through body.At. Only limits
 * most of the work to one leg for figures whose legs swing apart; DrawHips then paints what they
 * hang from, and DrawSkirt can be called by itself.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws legs, trousers, skirts and shoes.</summary>
internal sealed partial class LegPainter(Pencil pencil, Body body, Outfit outfit, Tint skin)
{
    private readonly Build build = body.Build;

    /// <summary>−1 or 1 draws one leg alone, without hips: a part that swings.</summary>
    public int Only { get; init; }

    /// <summary>
    /// Zero gives both legs, left first. DrawTrousers relies on that order when it lays the second
    /// leg over the first.
    /// </summary>
    private Joints[] Legs => Only == 0 ? [body.LeftLeg, body.RightLeg] : [Only < 0 ? body.LeftLeg : body.RightLeg];

    public void Draw()
    {
        PageLine? trousers = outfit.Find("trousers"), tights = outfit.Find("tights");
        // Shoes under trousers, boots over them.
        PageLine? shoes = outfit.Find("shoes");
        if (shoes is not null && !shoes.Has("boots")) DrawShoes(shoes);
        // Skin or tights are painted where trousers leave some leg free; long trousers would hide
        // them.
        if (trousers is null || trousers.Has("shorts") || trousers.Has("cropped")) DrawBareLegs(tights?.Main ?? skin);
        if (outfit.Find("socks") is { } socks) DrawSocks(socks);
        if (trousers is not null) DrawTrousers(trousers);
        if (shoes is not null && shoes.Has("boots")) DrawShoes(shoes);
        // Without trousers the low shoes are painted once more, over the feet and socks that have
        // covered the first pass.
        if (shoes is not null && !shoes.Has("boots") && trousers is null) DrawShoes(shoes);
        DrawSkirt();
    }

    private void DrawBareLegs(Tint colour)
    {
        foreach (Joints leg in Legs) pencil.Part(Bare(leg), colour, 5);
    }

    private static SKPath Bare(Joints leg) => Limb.Outline(leg, 17, 10.4f, 6, muscle: 2.6f);

    private void DrawSocks(PageLine socks)
    {
        float from = socks.Has("high") ? -0.08f : 0.42f;
        foreach (Joints leg in Legs)
        {
            // The negative value just marks high socks, which end a tenth of the way up the thigh.
            // Others end at 0.42 of the shin.
            Vector2 top = from < 0 ? Vector2.Lerp(leg.Bend, leg.Root, 0.1f) : leg.Below(from);
            SKPath sock = Shape.Tube(leg.End, top, 7.2f, from < 0 ? 12.2f : 10.8f, isCut: true);
            pencil.Part(sock, socks.Main, 4);
            if (socks.Colour("trim") is { } trim) pencil.Part(Limb.Band(top, Vector2.Lerp(top, leg.End, 0.08f), 12.4f, 12.2f), trim, 2);
        }
    }

    private void DrawTrousers(PageLine trousers)
    {
        Tint cloth = trousers.Main;
        (float thigh, float knee, float ankle) = trousers switch
        {
            _ when trousers.Has("wide") => (20f, 17.5f, 18f),
            _ when trousers.Has("flared") => (18f, 13f, 18f),
            _ when trousers.Has("slim") => (17.2f, 12f, 9f),
            _ => (18.5f, 14f, 11.5f),
        };
        // Counts along the whole leg: up to 1 is the thigh, beyond that the shin, so 1.72 ends at
        // 0.72 of the shin. For boots the limit is 2.1 minus their height: at 0.36 the cloth ends
        // at 0.74, a tenth below the boot's top at 0.64, so no gap shows.
        float until = trousers.Has("shorts") ? 0.62f : trousers.Has("cropped") ? 1.72f : 1.99f;
        if (trousers.Has("shorts")) (thigh, knee) = (20, 19);
        // Trousers are tucked into boots.
        else if (outfit.Find("shoes") is { } boots && boots.Has("boots")) (until, ankle) = (
            MathF.Min(until, 2.1f - boots.Number("tall", 0.36f)), MathF.Min(ankle, 11));
        float muscle = trousers.Has("wide") || trousers.Has("flared") || trousers.Has("shorts") ? 0 : 1.8f;
        (Joints Bones, SKPath Shape)[] legs = [.. Legs.Select(leg => (leg, Limb.Outline(leg, thigh, knee, ankle, until, muscle)))];
        SKPath[] all = [.. legs.Select(leg => leg.Shape), .. Only == 0 ? [Seat()] : Array.Empty<SKPath>()];
        // All parts are outlined together and filled afterwards, so the fills cover the lines
        // where seat and legs join.
        pencil.Outline(cloth.Line, all);
        foreach ((_, SKPath leg) in legs)
        {
            // The second lies over the first.
            if (leg != legs[0].Shape) pencil.Outline(cloth.Line, leg);
            pencil.Tone(leg, cloth, 6);
        }
        // Filled again over the legs, because the second leg's own outline has drawn a line across
        // the seat.
        if (Only == 0) pencil.Fill(Seat(), cloth);
        Patterns.Draw(pencil, body, Shape.Union(all), trousers, cloth, 92, 380);
        if (Only == 0) DrawSeams(cloth);
        // Folds and trim belong to the shin. Shorts stop here, and so do trousers in very tall
        // boots: a height of 0.7 gives 1.4.
        if (until < 1.5f) return;
        foreach ((Joints leg, SKPath shape) in legs)
        {
            pencil.Within(shape, () => DrawFolds(leg, cloth, knee, ankle, until - 1));
            // Trim is left out with boots, since the hem is inside them. Without any shoes the
            // comparison with true still lets it through.
            if (trousers.Colour("trim") is { } trim && outfit.Find("shoes")?.Has("boots") != true) pencil.Part(
                Limb.Band(leg.Below(until - 1.09f), leg.Below(until - 1), ankle + 1.2f, ankle + 1), trim, 3);
        }
    }

    private SKPath Seat()
    {
        float hips = build.Hips + 1;
        // The points run once around, from the waist at 92 over the widest place at 126 to the
        // crotch at 148. Both body measures get a little extra, so the cloth lies outside the
        // body.
        return Shape.Blob(
            body.At(-build.Waist - 2, 92), body.At(build.Waist + 2, 92), body.At(hips - 4, 110), body.At(hips, 126),
            body.At(hips - 2, 140), body.At(8, 148), body.At(-8, 148), body.At(-hips + 2, 140), body.At(-hips, 126), body.At(-hips + 4, 110));
    }

    private void DrawSeams(Tint cloth)
    {
        SKColor fold = cloth.Shade.Mix(cloth.Line, 0.4f).Fade(0.9f);
        pencil.Brush(cloth.Line, 1.4f, Taper.End, body.At(0, 147), body.At(0.5f, 128), body.At(0, 100));
        foreach (int side in new[] { -1, 1 })
            pencil.Brush(fold, 1.9f, Taper.End, body.At(side * 4, 146), body.At(side * 14, 140), body.At(side * 25, 138));
    }

    /// <summary>Trousers bunch at the knee and over the shoe.</summary>
    /// <param name="end">Where they end on the shin.</param>
    private void DrawFolds(Joints leg, Tint cloth, float knee, float ankle, float end)
    {
        Vector2 along = leg.EndWay, across = new(-along.Y, along.X);
        // Two folds sit just below the knee and two above the hem, from alternate edges. For
        // full-length trousers end is 0.99, which puts the lower ones at 0.75 and 0.85.
        foreach ((float at, int edge, float width) in new[] { (0.02f, 1, 6f), (0.13f, -1, 5.5f), (end - 0.24f, -1, 5), (end - 0.14f, 1, 5.5f) })
        {
            // The sign turns the vector from the chosen edge towards the middle. The root starts a
            // tenth outside the leg so that the fold begins right at the edge; the caller's clip
            // removes the surplus.
            Vector2 inwards = -edge * float.Lerp(knee, ankle, at) * across, root = leg.Below(at) - inwards * 1.1f;
            pencil.Crease(cloth, width, Taper.End, root, root + inwards * 0.8f + along * 4, root + inwards * 1.6f + along * 3);
        }
    }

    /// <summary>What legs that swing hang from: hips whose lower edge has no line.</summary>
    public void DrawHips()
    {
        // The first garment found gives the colour, in this order, and bare hips take the skin's.
        Tint cloth = (outfit.Find("trousers") ?? outfit.Find("tights") ?? outfit.Find("skirt"))?.Main ?? skin;
        SKPath seat = Seat();
        pencil.Within(Shape.Box(-200, 100, 400, 84), () => pencil.Outline(cloth.Line, seat));
        pencil.Tone(seat, cloth, 4);
    }

    public void DrawSkirt()
    {
        if (outfit.Find("skirt") is { } skirt) DrawSkirt(skirt);
    }

    private void DrawSkirt(PageLine skirt)
    {
        Tint cloth = skirt.Main;
        float length = skirt.Number("length", 50), flare = skirt.Number("flare", 20), top = skirt.Number("top", 92);
        // It reaches the knees, which come towards the viewer.
        bool sits = body.Pose.Trunk < 1;
        // Seated, a skirt is never shorter than 88: the default 50 becomes 88, and 160 becomes
        // 104.
        if (sits) length = MathF.Max(88, length - 56);
        // Flare is the widening on each side for a length of 50, so 20 gives 40 at a length of
        // 100. Seated it is spread over 66, and at 88 the same flare gives about 27.
        float waist = build.Waist + 3, hem = top + length, width = build.Hips + flare * length / (sits ? 66 : 50);
        // The runs go around in one direction: waist left to right, down the right side, hem right
        // to left, up the left side. Hem must keep its order, or the outline would cross itself.
        SKPath shape = Shape.Pieces(
            [body.At(-waist, top), body.At(0, top + 3), body.At(waist, top)],
            [body.At(waist, top), body.At(float.Lerp(waist, width, 0.5f) + 4, top + length * 0.42f), body.At(width, hem)],
            Hem(1),
            [body.At(-width, hem), body.At(-float.Lerp(waist, width, 0.5f) - 4, top + length * 0.42f), body.At(-waist, top)]);
        // Done before the skirt is painted, on the same outline that DrawBareLegs uses.
        foreach (Joints leg in new[] { body.LeftLeg, body.RightLeg }) pencil.Cast(
            shape, Bare(leg), outfit.Find("tights")?.Main ?? skin, 1, 6);
        pencil.Part(shape, cloth, 6);
        Patterns.Draw(pencil, body, shape, skirt, cloth, top, hem + 8);
        pencil.Within(shape, () =>
        {
            int pleats = (int)skirt.Number("pleats", 7);
            for (int i = 0; i < pleats; i++)
            {
                // Spreads the pleats evenly between -1 and 1: seven start at about -0.86 and have
                // their middle one at 0. With zero pleats the loop does not run, so nothing is
                // divided by zero.
                float across = (i + 0.5f) * 2 / pleats - 1;
                // Folds run to 8 below the hem's corners because the hem sags by 6 in the middle;
                // the clip cuts the rest. The shaded wedge opens to the side given by the opposite
                // sign of pencil.Light.
                Vector2 from = body.At(across * waist, top + 5), to = body.At(across * width, hem + 8), beside = body.At((across + 0.55f / pleats * -pencil.Light) * width, hem + 8);
                pencil.Fill(Shape.Polygon(from, to, beside), cloth.Shade.Fade(0.9f));
                pencil.Brush(cloth.Line.Fade(0.6f), 1.2f, Taper.Start, from, Vector2.Lerp(from, to, 0.5f), to);
            }
            if (skirt.Colour("trim") is { } trim) pencil.Stroke(Shape.Curve([.. Hem(0.9f)]), trim, skirt.Number("trimmed", 3.5f));
            if (sits) DrawLap(cloth);
        });
        if (skirt.Colour("band") is { } band)
            pencil.Part(
                Shape.Pieces(
                    [body.At(-waist - 1, top - 2), body.At(0, top + 1), body.At(waist + 1, top - 2)],
                    [body.At(waist + 2, top + 6), body.At(0, top + 9), body.At(-waist - 2, top + 6)]),
                band, 2);

        Vector2[] Hem(float share)
        {
            var points = new Vector2[13];
            for (int i = 0; i < points.Length; i++)
            {
                // Goes from 1 to -1 in 13 points, right to left. The sag is 6 in the middle and 0
                // at both ends, where the hem has to meet the skirt's sides.
                float across = 1 - i / 6f;
                float wave = skirt.Has("soft") ? 2.6f * MathF.Sin(i * 2.1f) : 0;
                points[i] = body.At(across * width, top + length * share + 6 * (1 - across * across) + wave);
            }
            return points;
        }
    }

    /// <summary>On somebody who sits, a skirt lies on the thighs and falls from the knees.</summary>
    private void DrawLap(Tint cloth)
    {
        Vector2 left = body.LeftLeg.Bend, right = body.RightLeg.Bend;
        Vector2[] edge = [new(left.X - 60, left.Y - 8), new(left.X - 14, left.Y + 3), new((left.X + right.X) / 2, (left.Y + right.Y) / 2 + 8), new(right.X + 14, right.Y + 3), new(right.X + 60, right.Y - 8)];
        // Darkens everything below the knees. The area reaches far past the skirt, so this must
        // run inside the clip that DrawSkirt sets.
        pencil.Multiply(Shape.Pieces(edge, [new(right.X + 300, right.Y + 400), new(left.X - 300, left.Y + 400)]), cloth.ShadeFactor());
        pencil.Brush(cloth.Light.Fade(0.8f), 5, Taper.Both, [.. edge.Select(point => point - new Vector2(0, 3))]);
    }

    private void DrawShoes(PageLine shoes)
    {
        foreach (Joints leg in Legs)
        {
            // The shoe is drawn once with its toe towards positive x, and this mirrors it for the
            // left foot, so the toes point outwards.
            int side = leg == body.LeftLeg ? -1 : 1;
            float degrees = MathF.Atan2(-leg.EndWay.X, leg.EndWay.Y) * 180 / MathF.PI;
            // A foot on the ground stays flat; only a lifted one turns with its leg.
            if (MathF.Abs(degrees) < 22) degrees = 0;
            // Applied to a point from right to left: mirror, turn, then move to just below the
            // ankle. Mirroring after the turn would tilt the left shoe the wrong way.
            SKMatrix frame = SKMatrix.CreateTranslation(leg.End.X, leg.End.Y + 1).PreConcat(SKMatrix.CreateRotationDegrees(degrees)).PreConcat(SKMatrix.CreateScale(side, 1));
            Tint colour = shoes.Main, sole = shoes.Colour("sole") ?? colour.Light;
            SKPath upper = Shape.Pieces(
                [new(-6.6f, -11), new(-7.4f, 2), new(-9.6f, 12), new(-9.4f, 17)], [new(-9.4f, 17), new(20.5f, 17)],
                [new(20.5f, 17), new(21.4f, 11.5f), new(15, 5), new(9, 0), new(7, -11)], [new(7, -11), new(-6.6f, -11)]).Turned(frame);
            SKPath tread = Shape.Box(-10.4f, 14.5f, 32, 5.6f, 2.4f).Turned(frame);
            if (shoes.Has("boots"))
            {
                // The default height of 0.36 is also used for the trim below and in DrawTrousers.
                // Change it in all of them, or the trousers will no longer end inside the shaft.
                SKPath shaft = Shape.Tube(leg.End, leg.Below(1 - shoes.Number("tall", 0.36f)), 8.6f, 11.8f, isCut: true);
                // One outline for all three parts, so that no line is left between shaft and foot
                // once they are filled.
                pencil.Outline(colour.Line, shaft, upper, tread);
                pencil.Tone(shaft, colour, 4);
                if (shoes.Colour("trim") is { } trim)
                    pencil.Part(
                        Limb.Band(
                            leg.Below(0.98f - shoes.Number("tall", 0.36f)), leg.Below(1.07f - shoes.Number("tall", 0.36f)), 13, 12.6f),
                        trim, 2);
            }
            else
            {
                pencil.Outline(colour.Line, upper, tread);
            }
            pencil.Tone(upper, colour, 3);
            pencil.Tone(tread, sole, 1.5f);
            pencil.Stroke(Shape.Curve([new(-10, 14.8f), new(21, 14.8f)]).Turned(frame), colour.Line.Fade(0.7f), 0.9f);
            if (shoes.Has("laces"))
            {
                // Each lace lies 3.2 further towards the toe and 2.6 lower than the last, down the
                // slope of the upper. The frame turns and mirrors them with the shoe.
                for (int i = 0; i < 3; i++) pencil.Stroke(
                    Shape.Curve([new(4 + i * 3.2f, -1.5f + i * 2.6f), new(8.5f + i * 3.2f, 2.5f + i * 2.6f)]).Turned(frame), sole, 1.3f);
            }
        }
    }
}
