/*
 * Paints the audience's coats and sleeves and names the colours of legs and shoes. A costume holds
 * no picture but two delegates, which AudienceFigure hands to its atlas for a figure it builds;
 * they can run many times and must paint the same again. The front lies at 180 and the seam runs
 * down the middle of the back, so what crosses it is painted around 0 and around 360, and the edge
 * of the picture cuts both copies. Transparent places count as skin, so the painters here begin
 * with Clear. Later shapes cover earlier ones, so their order is part of the drawing.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>
/// A coat for the audience. In a hall one sees only backs, so the best of it is there. A coat is painted flat: 360 degrees wide, its front in the middle, and 100
/// from neck to hem.
/// </summary>
/// <param name="Asset">As the table of avatars' clothes calls it.</param>
internal sealed partial record AudienceCostume(string Asset, Tint Legs, Tint Shoes, Action<Pencil> PaintCoat, Action<Pencil> PaintSleeve)
{
    /// <summary>
    /// These stand above All because static fields are filled from top to bottom, and factories
    /// that All calls read some of them at once: Festival passes White for its legs. Below All they
    /// would still be unset at that moment.
    /// </summary>
    private static readonly Tint White = Tint.Of("#fffaf2"), Rose = Tint.Of("#ff5f98"), Navy = Tint.Of("#3d4488"), Sun = Tint.Of("#ffc23a"), Mint = Tint.Of("#19c4b2"), Coral = Tint.Of("#ff7d5c"), Sky = Tint.Of("#4fa8ea");

    /// <summary>Where the middle of the back is painted: it lies at both ends.</summary>
    private static readonly float[] Back = [0, 360];

    /// <summary>
    /// Positions count here. Usual takes index 6, which is Tour, and the sheet for crowds takes the
    /// last eight: one more at the end pushes Clockwork off that sheet, and one more before Tour
    /// changes what is worn by default.
    /// </summary>
    public static readonly IReadOnlyList<AudienceCostume> All = [Parka(), LampCoat(), Apron(), Courier(), Clockwork(), Hoodie(), Tour(), Festival(), Sailor(), Dungarees(), Lighthouse(), StarCloak()];

    /// <summary>What somebody wears who has chosen nothing.</summary>
    public static AudienceCostume Usual => All[6];

    /// <summary>The shirt of a tour: five strings run around it, and a note sits on them.</summary>
    private static AudienceCostume Tour() => new("avatar_costume07", Tint.Of("#5a5f9e"), Rose, static pencil =>
    {
        pencil.Canvas.Clear(White);
        pencil.Fill(Shape.Box(0, 0, 360, 12), Rose);
        pencil.Fill(Shape.Box(0, 88, 360, 12), Rose);
        // The strings begin at 36, 44.5, 53, 61.5 and 70, so the heads of the notes, centred at
        // 53, sit on the middle one.
        for (int i = 0; i < 5; i++) pencil.Fill(Shape.Box(0, 36 + i * 8.5f, 360, 2.4f), Navy);
        foreach (float x in (ReadOnlySpan<float>)[180, 0, 360]) pencil.Fill(Shape.Oval(x, 53, 29, 15).Turned(SKMatrix.CreateRotationDegrees(-12, x, 53)), Rose);
    }, static pencil =>
    {
        pencil.Canvas.Clear(Rose);
        pencil.Fill(Shape.Box(0, 76, 360, 24), White);
    });

    /// <summary>A coat for festivals: waves at its hem, a large sign on the back.</summary>
    private static AudienceCostume Festival() => new("avatar_costume08", White, Tint.Of("#a8663c"), static pencil =>
    {
        pencil.Canvas.Clear(Mint);
        // Ten ovals for nine waves: those at 0 and 360 are two halves of one, which closes the hem
        // at the seam. They stand 40 apart with a half width of 25, so they overlap without gaps,
        // and their middle at 104 leaves just the upper arcs, from 79 on.
        for (int i = 0; i <= 9; i++) pencil.Fill(Shape.Oval(i * 40, 104, 25, 25), White);
        for (int i = 0; i <= 9; i++) pencil.Fill(Shape.Oval(i * 40, 104, 15, 15), Navy);
        pencil.Fill(Shape.Box(152, 0, 56, 100), White);
        pencil.Fill(Shape.Box(168, 0, 24, 100), Navy);
        foreach (float x in Back)
        {
            pencil.Fill(Shape.Oval(x, 44, 54, 29), White);
            pencil.Fill(Shape.Oval(x, 44, 45, 24), Coral);
            pencil.Fill(Shape.Oval(x, 51, 17, 8).Turned(SKMatrix.CreateRotationDegrees(-12, x, 51)), White);
        }

        // Stem and flag lie between 12 and 30, wholly on one side of the seam, so they are painted
        // once, unlike the head, which crosses it. The stem ends at 17, where the head has its
        // right end.
        pencil.Fill(Shape.Box(12, 27, 5, 25), White);
        pencil.Fill(Shape.Pieces([new(12, 27), new(30, 33), new(30, 44), new(22, 48)], [new(22, 48), new(26, 40), new(17, 38), new(12, 36)], [new(12, 36), new(12, 27)]), White);
    }, static pencil =>
    {
        pencil.Canvas.Clear(Mint);
        pencil.Fill(Shape.Box(0, 66, 360, 34), White);
        pencil.Fill(Shape.Box(0, 76, 360, 12), Navy);
    });

    private static AudienceCostume Sailor() => new("avatar_costume09", Tint.Of("#3f78c8"), White, static pencil =>
    {
        pencil.Canvas.Clear(White);
        foreach (float y in (ReadOnlySpan<float>)[70, 82]) pencil.Fill(Shape.Box(0, y, 360, 5.5f), Sky);
        // The collar lies over the back, and its tie hangs before.
        foreach (float x in Back)
        {
            pencil.Fill(Shape.Box(x - 74, 0, 148, 52, 8), Tint.Of("#2f6fc4"));
            pencil.Fill(Shape.Box(x - 64, -8, 128, 54, 6), White);
            pencil.Fill(Shape.Box(x - 60, -8, 120, 51.5f, 5), Tint.Of("#2f6fc4"));
            // Stretched across, since a unit around the body is shorter than one down it. The
            // pivot at x keeps the star in its place.
            pencil.Fill(Motifs.Star(new(x, 24), 13).Turned(SKMatrix.CreateScale(1.9f, 1, x, 0)), White);
        }

        // The collar at the back covers 0 to 74 and 286 to 360, so this front piece begins just
        // where it ends.
        pencil.Fill(Shape.Polygon(new(74, 0), new(286, 0), new(180, 46)), Tint.Of("#2f6fc4"));
        pencil.Fill(Shape.Polygon(new(150, 0), new(210, 0), new(180, 24)), White);
        pencil.Fill(Shape.Polygon(new(180, 38), new(148, 66), new(170, 68)), Coral);
        pencil.Fill(Shape.Polygon(new(180, 38), new(212, 66), new(190, 68)), Coral);
        // The knot comes last and hides the points at (180, 38) where both ends of the tie meet.
        pencil.Fill(Shape.Oval(180, 40, 12, 6.5f), Coral);
    }, static pencil =>
    {
        pencil.Canvas.Clear(White);
        pencil.Fill(Shape.Box(0, 74, 360, 20), Tint.Of("#2f6fc4"));
    });

    private static AudienceCostume Dungarees() => new("avatar_costume10", Tint.Of("#7a5fc0"), Sun, static pencil =>
    {
        Tint denim = Tint.Of("#7f66cc"), stitch = Tint.Of("#ffd98a");
        pencil.Canvas.Clear(White);
        // The sixth stripe, at 59, vanishes under the denim that begins at 56; the fifth ends at
        // 53.
        for (int i = 0; i < 6; i++) pencil.Fill(Shape.Box(0, 4 + i * 11, 360, 5), Tint.Of("#ff9d7a"));
        pencil.Fill(Shape.Box(0, 56, 360, 44), denim);
        pencil.Fill(Shape.Box(128, 30, 104, 34, 6), denim);
        foreach (float x in (ReadOnlySpan<float>)[134, 206]) pencil.Fill(Shape.Box(x, -4, 20, 44), denim);
        foreach (float x in (ReadOnlySpan<float>)[144, 216]) pencil.Fill(Shape.Oval(x, 34, 7, 4), stitch);
        pencil.Fill(Shape.Box(156, 44, 48, 20, 5), denim.Light);
        foreach (float x in Back)
        {
            // Two mirrored straps cross behind, at a height of about 34. They run on to 60, below
            // the edge of the denim at 56, so no gap shows.
            pencil.Fill(Shape.Polygon(new(x - 58, 0), new(x - 34, 0), new(x + 46, 60), new(x + 22, 60)), denim);
            pencil.Fill(Shape.Polygon(new(x + 58, 0), new(x + 34, 0), new(x - 46, 60), new(x - 22, 60)), denim);
            pencil.Fill(Motifs.Heart(new(x, 78), 12).Turned(SKMatrix.CreateScale(1.9f, 1, x, 0)), stitch);
        }

        pencil.Fill(Shape.Box(0, 95, 360, 2), stitch);
    }, static pencil =>
    {
        pencil.Canvas.Clear(White);
        for (int i = 0; i < 4; i++) pencil.Fill(Shape.Box(0, 10 + i * 24, 360, 11), Tint.Of("#ff9d7a"));
    });

    /// <summary>Its lamp shines from the back.</summary>
    private static AudienceCostume Lighthouse() => new("avatar_costume11", Navy, White, static pencil =>
    {
        Tint red = Tint.Of("#e8475a"), beam = Tint.Of("#ffe9a0");
        pencil.Canvas.Clear(White);
        for (int i = 0; i < 3; i++) pencil.Fill(Shape.Box(0, 12 + i * 32, 360, 16), red);
        foreach (float x in Back)
        {
            pencil.Fill(Shape.Box(x - 80, 0, 160, 100), Navy);
            // The beams start in the middle of the lamp and end 78 away, just inside the dark
            // panel, which is 80 wide to either side. The lamp is painted later and covers their
            // points.
            foreach (int side in (int[])[-1, 1]) pencil.Fill(Shape.Polygon(new(x, 30), new(x + side * 78, 12), new(x + side * 78, 48)), beam);
            pencil.Fill(Shape.Polygon(new(x - 14, 38), new(x + 14, 38), new(x + 24, 100), new(x - 24, 100)), White);
            pencil.Fill(Shape.Polygon(new(x - 18, 56), new(x + 18, 56), new(x + 21, 76), new(x - 21, 76)), red);
            pencil.Fill(Shape.Oval(x, 30, 15, 10), Sun);
            pencil.Fill(Shape.Polygon(new(x - 18, 22), new(x + 18, 22), new(x, 10)), red);
        }
    }, static pencil =>
    {
        pencil.Canvas.Clear(White);
        foreach (float y in (ReadOnlySpan<float>)[22, 66]) pencil.Fill(Shape.Box(0, y, 360, 20), Tint.Of("#e8475a"));
    });

    /// <summary>A clear night, and the moon behind.</summary>
    private static AudienceCostume StarCloak() => new("avatar_costume12", Tint.Of("#2b2a5a"), Tint.Of("#c8a0ff"), static pencil =>
    {
        Tint night = Tint.Of("#37357a"), pale = Tint.Of("#fff3c4");
        pencil.Canvas.Clear(night);
        pencil.Fill(Shape.Box(0, 86, 360, 14), Tint.Of("#6a58b8"));
        // Scattered without chance, so the cloak looks the same whenever it is painted. The
        // remainder binds before the sum, so heights stay within 12 and 81, above the hem at 86:
        // star 6 lies at 402 % 360 = 42 and 12 + 174 % 70 = 46.
        for (int i = 0; i < 24; i++) pencil.Fill(Shape.Oval(i * 67 % 360, 12 + i * 29 % 70, 3.4f, 2.2f), pale);
        pencil.Fill(Shape.Box(176, 0, 8, 86), Tint.Of("#6a58b8"));
        pencil.Fill(Motifs.Star(new(180, 14), 9).Turned(SKMatrix.CreateScale(1.6f, 1, 180, 0)), Sun);
        foreach (float x in Back)
        {
            pencil.Fill(Shape.Oval(x, 46, 44, 28), pale);
            // An oval in the colour of the cloak cuts the moon to a crescent. It must match the
            // ground, and the star has to follow it, or it would be covered.
            pencil.Fill(Shape.Oval(x + 20, 40, 38, 24), night);
            pencil.Fill(Motifs.Star(new(x + 26, 44), 12).Turned(SKMatrix.CreateScale(1.6f, 1, x + 26, 0)), Sun);
        }
    }, static pencil =>
    {
        pencil.Canvas.Clear(Tint.Of("#37357a"));
        pencil.Fill(Shape.Box(0, 76, 360, 24), Tint.Of("#6a58b8"));
    });

    /// <summary>A form as round on the coat as it was drawn: a coat is wider than its picture.</summary>
    private static SKPath Round(SKPath form, float x) => form.Turned(SKMatrix.CreateScale(1.5f, 1, x, 0));
}
