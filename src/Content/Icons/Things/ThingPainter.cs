/*
 * Turns the name of a thing into a picture. Draw makes two passes over the same canvas, each with
 * a new painter and Pencil: one through a layer that is put down with the rim paint, then one
 * through a plain layer on top. The constructor ties each name to an action, and Draw runs the one
 * that was asked for. The action and the helpers share the painter's one pencil, so a change to
 * its canvas lasts until it is undone, as Turned does for its own.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Icons;

/// <summary>Draws what players own as the thing itself, in bold shapes on a square of 100 units whose middle is the origin.</summary>
internal sealed partial class ThingPainter
{
    private static readonly Tint Gold = Tint.Of("#f9c440"), Steel = Tint.Of("#bcc8de"), Wood = Tint.Of("#c0824e"), Paper = Tint.Of("#fff6e4"), Navy = Tint.Of("#4a4f86");
    private static readonly Tint Rose = Tint.Of("#ff6ba0"), Mint = Tint.Of("#3fd0c0"), Violet = Tint.Of("#a08ae6"), Sky = Tint.Of("#5ab8f0"), Leaf = Tint.Of("#58c08a"), Red = Tint.Of("#ee6a5e");

    private readonly Pencil pencil;
    private readonly Dictionary<string, Action> things;

    private ThingPainter(Pencil pencil)
    {
        this.pencil = pencil;
        // A name that is repeated here replaces the earlier entry without an error, so check a new
        // one against the rest; upper and lower case count as different. The actions are bound to
        // this painter and its pencil, so the table belongs to one canvas and can't be shared
        // between painters.
        things = new Dictionary<string, Action>
        {
            ["coins"] = Coins, ["token"] = Token, ["crystal"] = Crystal, ["plate 1"] = () => Plate(1), ["plate 2"] = () => Plate(2), ["plate 3"] = () => Plate(3), ["plate 4"] = () => Plate(4),
            ["chip"] = Chip, ["shard"] = Shard, ["glass heart"] = GlassHeart, ["button"] = Button, ["rivet"] = Rivet, ["thread"] = Thread, ["cork"] = Cork, ["key"] = Key,
            ["notes"] = Notes, ["score"] = Score, ["song card"] = SongCard, ["heart piece"] = HeartPiece, ["singing heart"] = SingingHeart, ["kite"] = Kite,
            ["fountain"] = Fountain, ["bell"] = Bell, ["fern"] = Fern, ["amplifier"] = Amplifier, ["brass lamp"] = BrassLamp, ["clock"] = Clock, ["microphone"] = Microphone,
            ["stall"] = Stall, ["ice cart"] = IceCart, ["parasol"] = Parasol, ["balloons"] = Balloons, ["fortune box"] = FortuneBox,
            ["telescope"] = Telescope, ["pot drums"] = PotDrums, ["message mast"] = MessageMast,
            ["warm-up"] = () => Tickets(1, Mint), ["rehearsal"] = () => Tickets(2, Sky), ["full rehearsal"] = () => Tickets(3, Gold), ["solo lesson"] = () => Lesson(1), ["duet lesson"] = () => Lesson(2),
            ["master class"] = Diploma, ["fizz"] = Fizz, ["thermos"] = Thermos, ["welcome"] = Welcome, ["gallery"] = GalleryTicket, ["stamp"] = Stamp, ["metronome"] = Metronome, ["fan letter"] = FanLetter,
            ["parka"] = () => Wear("jacket #ffd13a open 0 hem 132 loose 7 flare 4 trim #fff4b8 pockets", "hood #ffd13a", "sleeves #ffd13a loose 3 cuff #fff4b8"),
            ["lamp coat"] = () => Wear("top #fff6ea hem 120", "jacket #3d4a78 open 9 hem 150 flare 8 buttons #f4c95a stitched pockets", "sleeves #3d4a78 cuff #f4c95a", "cape #f4b13a to 46 trim #fff0c4"),
            ["apron"] = () => Wear("top #fff6ea hem 124", "sleeves #fff6ea rolled cuff #d8f0dc", "collar #fff6ea shirt", "bib #58b07a top 50 mark flower ink #ffccdd", "apron #58b07a"),
            ["courier jacket"] = () => Wear("top #4a466e neck turtle hem 118", "jacket #ff7a2a open 10 hem 108 loose 5 trim #4a466e", "collar #4a466e stand", "sleeves #fff6e8 loose 2 cuff #4a466e band #ff7a2a", "strap #ffd45a right bag #ffd45a"),
            ["clockwork vest"] = () => Wear("top #fbf6ff hem 122", "jacket #8a6fb0 open 12 hem 104 pattern pins with #c8b0e6 buttons #f4c33c", "sleeves #fbf6ff puff cuff #4c3f68", "bow #f4c33c", "chain #f4c33c to 66 with gear"),
            ["hoodie"] = () => Wear("jacket #2fc0b0 open 0 hem 126 loose 6 stripe #ffffff", "hood #2fc0b0 cord #ffffff", "sleeves #2fc0b0 loose 3 cuff #ffffff", "earphones #ffffff pads #ff6ba0"),
            ["gull cap"] = GullCap, ["moth wings"] = MothWings, ["fern crown"] = FernCrown, ["mascot"] = Mascot,
            ["sway"] = () => Dancer(8, "dance", "joy", isWhole: true), ["clap"] = () => Dancer(2, "heart", "laugh"), ["jump"] = () => Dancer(23, "leap", "laugh", isWhole: true), ["wave"] = () => Dancer(4, "wave", "joy"), ["bow"] = () => Dancer(13, "bow", "dream"),
            ["wave light"] = WaveLight, ["lantern light"] = LanternLight, ["star light"] = StarLight,
            ["paper gull"] = PaperGull, ["bouquet"] = Bouquet, ["confetti"] = Confetti, ["firework"] = Firework,
        };
    }

    /// <param name="size">The width of the square, whose corner is the canvas' origin.</param>
    public static void Draw(SKCanvas canvas, string thing, float size)
    {
        // The light of a white rim lifts it off any ground.
        using SKPaint rim = Picture.Rim(size * 0.022f);
        // The rim goes first so that the thing itself covers all of it but the edge. Both passes
        // must draw the same shapes, or the thing would no longer fit its rim.
        foreach (SKPaint? paint in new[] { rim, null })
        {
            // The layer is opened before the scale is set, because the rim's width is already
            // measured by size: 5.632 for a size of 256. The paint works when Restore puts the
            // finished layer down, so on the whole thing at once and not on each part.
            canvas.SaveLayer(paint);
            // Moving comes before scaling, so that the shift is not scaled too. For a size of 256,
            // (-50, -50) lands on 128 - 50 × 2.56 = 0 and (50, 50) on 256.
            canvas.Translate(size / 2, size / 2);
            canvas.Scale(size / 100);
            var painter = new ThingPainter(new Pencil(canvas, -1));
            // An unknown name ends the first pass before anything is painted.
            if (!painter.things.TryGetValue(thing, out Action? draw)) throw new InvalidDataException($"Nobody can draw the thing \"{thing}\".");
            draw();
            canvas.Restore();
        }
    }

    private void Part(SKPath shape, Tint colour, float depth = 4) => pencil.Part(shape, colour, depth);

    private void Line(Tint colour, float width, params ReadOnlySpan<Vector2> points)
    {
        SKPath path = Shape.Curve(points);
        // The wider stroke must come first: it shows 1.2 units on either side of the second, so a
        // width of 6 lies on one of 8.4.
        pencil.Stroke(path, colour.Line, width + 2.4f);
        pencil.Stroke(path, colour, width);
    }

    /// <summary>Draws something turned about a place.</summary>
    private void Turned(float degrees, float x, float y, Action draw)
    {
        // Moving before turning makes (x, y) the origin for the action and the point it turns
        // about: with 90 degrees at (10, 0), its point (5, 0) lands on (10, 5).
        pencil.Canvas.Save();
        pencil.Canvas.Translate(x, y);
        pencil.Canvas.RotateDegrees(degrees);
        draw();
        pencil.Canvas.Restore();
    }

    private void Shine(float x, float y, float width, float height) => pencil.Fill(Shape.Oval(x, y, width, height), Tint.White.Fade(0.75f));

    private void Sparkle(float x, float y, float size) => pencil.Fill(Motifs.Star(new Vector2(x, y), size, 0, 4, 0.2f), Tint.White);
}
