/*
 * Paints small swatches of colour and stretches them as strips between curves that are computed
 * for each shape of the mouth. The constructor puts the swatches on the sheet; Add may run only
 * once that sheet is bound, because it looks up where they landed. Each strip rests in the shape
 * Flat and gets one shift from there to each other shape, driven by pulls on how open, round and
 * glad the mouth is. Top and Bottom are the curves of the lips, and the edges of the strips derive
 * from them.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;
using Shape = Velmo.Content.Drawing.Shape;

namespace Velmo.Content.Living;

/// <summary>
/// A mouth is no picture but two lips, each a curve. Teeth, tongue and lines lie between and on them, and all are bands that know their way into
/// each shape that a mouth can take.
/// </summary>
internal sealed class MouthLayers
{
    /// <summary>
    /// Twenty columns are enough because Place spreads them unevenly: the first covers 0.012 of
    /// half the width, one beside the middle 0.156.
    /// </summary>
    private const int Columns = 20;

    /// <summary>Side of a painted colour, and how high the paint of the lips is.</summary>
    private const float Swatch = 12, LineHeight = 2.8f;

    /// <summary>
    /// Heights grow downwards from the middle of closed lips, so a smile has its corners at -1.2
    /// and its middle at 1.7. Shapes with equal Upper and Lower are shut.
    /// </summary>
    private static readonly Lips
        Flat = new(4.4f, 0.3f, 0.4f, 0.4f, 0), Smile = new(5.8f, -1.2f, 1.7f, 1.7f, 0), Frown = new(4.2f, 2, -0.8f, -0.8f, 0),
        Talk = new(4.8f, 0.3f, -1.3f, 5.4f, 0.5f), Laugh = new(8.6f, -3, -0.7f, 9, 0.15f), Cry = new(7, 3.8f, -1.2f, 6.2f, 0.3f),
        Small = new(2.3f, 1.4f, -0.6f, 3.4f, 1), Oh = new(3.5f, 2.4f, -1.8f, 6.8f, 1);

    private readonly PaintedLayer inside, teeth, tongue, line, lip;
    /// <summary>
    /// Null when the face's Lips is 0; Add then leaves that strip out.
    /// </summary>
    private readonly PaintedLayer? red;
    private readonly Vector2 at;
    private readonly float width, fullness;
    private readonly PullBook pulls;

    /// <param name="at">The middle of closed lips.</param>
    public MouthLayers(LayerSheet sheet, FaceTraits face, Vector2 at, PullBook pulls)
    {
        (this.at, this.pulls, width, fullness) = (at, pulls, face.MouthWidth, face.Lips);
        Tint skin = face.Skin, dark = Tint.Of("#8c2840"), pink = Tint.Of("#f07c86");
        inside = Colour("mouth", pencil => pencil.Fill(Shape.Box(0, 0, Swatch, Swatch), dark));
        teeth = Colour("teeth", pencil => pencil.Fill(Shape.Box(0, 0, Swatch, Swatch), Tint.White));
        tongue = Colour("tongue", pencil =>
        {
            pencil.Fill(Shape.Box(0, 0, Swatch, Swatch), pink);
            // Lightens the upper part of the swatch, which a strip stretches to the upper part of
            // the tongue.
            pencil.Haze(new Vector2(Swatch / 2, 3.5f), 4.5f, 2.4f, pink.Light.Fade(0.9f));
        });
        if (face.Lips > 0)
        {
            // Only the colour is wanted here, so the painter gets a canvas that draws nothing.
            Tint rose = new MouthPainter(new Pencil(new SKNoDrawCanvas(1, 1), 1), face).Rose;
            red = Colour("red of the lips", pencil => pencil.Fill(Shape.Box(0, 1, Swatch, Swatch - 2), rose.Fade(0.3f + 0.5f * face.Lips)));
        }

        // Free above and below, so that it ends softly.
        line = sheet.Paint("lips", new SKRect(0, 0, Swatch, LineHeight), 3, Swatch, pencil => pencil.Fill(Shape.Box(0, 0.7f, Swatch, LineHeight - 1.4f), skin.Line))!;
        // Painted around its own origin and with a mesh of its own; Add moves it below the mouth
        // as a whole.
        lip = sheet.Paint("lower lip", new SKRect(-6, -4, 6, 4), 6, 6, pencil => pencil.Brush(
            skin.Shade.Mix(skin.Line, 0.3f).Fade(0.65f), 1.1f, Taper.Both, new Vector2(-2.2f, 0), new Vector2(0, 0.6f), new Vector2(2.2f, 0)))!;

        PaintedLayer Colour(string name, Action<Pencil> draw) => sheet.Paint(name, new SKRect(0, 0, Swatch, Swatch), 3, Swatch, draw)!;
    }

    /// <param name="Half">Half the width.</param>
    /// <param name="Corner">Height of the corners.</param>
    /// <param name="Upper">The middle of the upper lip, and of the lower one.</param>
    /// <param name="Round">0 is a bow with corners, 1 an oval.</param>
    private readonly record struct Lips(float Half, float Corner, float Upper, float Lower, float Round)
    {
        public bool AreOpen => Lower > Upper;
    }

    public void Add(LayerStack stack, Posture posture)
    {
        // Dials that run against each other let one shape fade as another comes: shuts falls from
        // 1 to 0 while MouthOpenY rises from 0 to 1. Shut, wide and with a MouthForm of 0 has no
        // entry in the list below, because that is Flat, the mesh at rest.
        PuppetDial
            opens = PullBook.Dial(Ask.MouthOpenY), shuts = PullBook.Dial(Ask.MouthOpenY, (0, 1), (1, 0)), isRound = PullBook.Dial(Ask.MouthRound),
            isWide = PullBook.Dial(Ask.MouthRound, (0, 1), (1, 0)), glad = PullBook.Dial(Ask.MouthForm, (0, 0), (1, 1)),
            sad = PullBook.Dial(Ask.MouthForm, (-1, 1), (0, 0)), even = PullBook.Dial(Ask.MouthForm, (-1, 0), (0, 1), (1, 0));
        (Lips Lips, int Pull)[] shapes =
        [
            (Smile, pulls.Of(shuts, isWide, glad)), (Frown, pulls.Of(shuts, isWide, sad)), (Talk, pulls.Of(opens, isWide, even)),
            (Laugh, pulls.Of(opens, isWide, glad)), (Cry, pulls.Of(opens, isWide, sad)), (Small, pulls.Of(shuts, isRound)), (Oh, pulls.Of(opens, isRound)),
        ];
        // The order of these calls is the order from back to front: teeth hide the tongue, and the
        // lines cover the rims of all colours.
        if (red is not null) Strip(red, (lips, u) => Around(lips, u, 1 + 0.9f * fullness));
        Strip(inside, (lips, u) => (Top(lips, u), Bottom(lips, u)));
        Strip(tongue, (lips, u) => (
            MathF.Max(TeethEnd(lips, u), Bottom(lips, u) - (lips.Lower - lips.Upper) * 0.42f * MathF.Max(0, 1 - u * u * 1.7f)), Bottom(lips, u)));
        Strip(teeth, (lips, u) => (Top(lips, u), TeethEnd(lips, u)));
        // In shut shapes both lines lie on the same curve, so the lower one is thinner there and
        // disappears under the upper.
        Strip(line, (lips, u) => Thick(Bottom(lips, u), lips.AreOpen ? 0.62f : 0.3f, u));
        Strip(line, (lips, u) => Thick(Top(lips, u), 1, u));

        Vector2 below = Below(Flat);
        Vector2[] places = [.. lip.Places.Select(place => place + below)];
        stack.Add(
            lip, posture.OnHead(places),
            [.. shapes.Select(shape => posture.ShiftOnHead(shape.Pull, [default], _ => Below(shape.Lips) - below)), .. posture.OfHead(places, Depth)]);

        // The corners count too, for in a frown they hang lower than the middle: Flat gives 0.4 +
        // 2.6 = 3, Frown 0.8 + 2.6 = 3.4, so the shade sinks by 0.4.
        Vector2 Below(Lips lips) => at + new Vector2(0, MathF.Max(lips.Lower, lips.Corner * 0.4f) + 2.6f);

        void Strip(PaintedLayer paint, Func<Lips, float, (float Top, float Bottom)> edges)
        {
            // Flat goes in first as the resting band, hence WaysTo(i + 1) for shape i. The texture
            // keeps 0.6 away from the swatch's sides, where paint could blend with clear pixels.
            var bands = new Bands(place => place + at);
            bands.Add(
                Columns, [.. shapes.Select(shape => shape.Lips).Prepend(Flat).Select(BandOf)], paint.Find(new Vector2(0.6f, 0)),
                paint.Find(new Vector2(Swatch - 0.6f, paint == line ? LineHeight : Swatch)));
            Vector2[] places = bands.Places;
            stack.Add(
                paint.Name, posture.OnHead(places), bands.Texture, bands.Triangles,
                [
                    .. shapes.Select((shape, i) => posture.ShiftOnHead(shape.Pull, bands.WaysTo(i + 1))),
                    posture.ShiftOnHead(pulls.Of(Ask.MouthWide), places, place => new Vector2(0.28f * (place.X - at.X), 0)), .. posture.OfHead(places, Depth),
                ]);

            Band BandOf(Lips lips) => new(t => Place(lips, t, isTop: true), t => Place(lips, t, isTop: false));

            Vector2 Place(Lips lips, float t, bool isTop)
            {
                // Columns crowd at the corners, where lips bend most.
                float u = -MathF.Cos(MathF.PI * t);
                (float top, float bottom) = edges(lips, u);
                return new Vector2(u * lips.Half * width, isTop ? top : bottom);
            }
        }
    }

    private static float Depth(Vector2 place) => HeadLayers.FaceDepth(place) + 2;

    /// <summary>
    /// Runs from Corner at u = -1 and 1 to Upper at 0. Smile at u = 0.5 gives -1.2 + 2.9 * 0.75 =
    /// 0.975.
    /// </summary>
    private static float Top(Lips lips, float u) => lips.Corner + (lips.Upper - lips.Corner) * float.Lerp(1 - u * u, Arc(u), lips.Round);

    private static float Bottom(Lips lips, float u)
    {
        // With shut lips both curves are one, so that inside, tongue and teeth have no height and
        // vanish without being switched off.
        if (!lips.AreOpen) return Top(lips, u);
        float bow = float.Lerp(float.Lerp(1 - u * u, Arc(u), 0.45f), Arc(u), lips.Round);
        // Never above the upper lip, or strips would turn over. Talk at u = 0.5 has a bow of 0.834
        // and gives 0.3 + 5.1 * 0.834 = 4.55.
        return MathF.Max(Top(lips, u), lips.Corner + (lips.Lower - lips.Corner) * bow);
    }

    /// <summary>
    /// About a third of the opening, at most 2.6, and none in a fully round mouth. Laugh has 9.7 *
    /// 0.34 = 3.3, so 2.6 * 0.85 = 2.21 remain in its middle.
    /// </summary>
    private static float TeethEnd(Lips lips, float u) => MathF.Min(
        Bottom(lips, u), Top(lips, u) + MathF.Min(2.6f, (lips.Lower - lips.Upper) * 0.34f) * (1 - u * u * u * u) * (1 - lips.Round));

    /// <summary>Full lips: the upper one has a dent in its middle.</summary>
    private static (float, float) Around(Lips lips, float u, float full)
    {
        float bow = 1 - u * u;
        // The dent takes 40 percent off the middle: with full at 1 the upper lip is 1.14 high
        // there, but 1.56 at u = 0.4.
        return (Top(lips, u) - full * 1.9f * bow * (1 - 0.4f * MathF.Exp(-u * u * 18)), Bottom(lips, u) + full * 2.5f * bow);
    }

    /// <summary>A line that is thin at the corners.</summary>
    private static (float, float) Thick(float y, float share, float u)
    {
        // For a share of 1 the half is 0.8 in the middle and about 0.21 at the corners.
        float half = 0.8f * share * MathF.Pow(MathF.Max(0.02f, 1 - u * u * 0.96f), 0.42f);
        return (y - half, y + half);
    }

    private static float Arc(float u) => MathF.Sqrt(MathF.Max(0, 1 - u * u));
}
