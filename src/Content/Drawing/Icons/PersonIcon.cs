/*
 * Paints a calm person inside a disc, in everyday clothes and their own colour, or in a visited
 * unit's costume and colour. CutPainter's frame places the figure, and the disc clips it.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws the round icons of people that lists and forms use.</summary>
internal static class PersonIcon
{
    /// <param name="costume">Of a unit that the person visits, or none for everyday clothes.</param>
    public static void Draw(SKCanvas canvas, int id, float size, UnitType costume = UnitType.none)
    {
        Traits person = TraitsReader.Of(id);
        // The unit's enum name serves as the name of its costume page, so the two must match.
        var actor = new Actor(
            person, Pose.Read([new PageLine("head turn 13 tilt 4", default)]), Mood.Of("calm"),
            costume == UnitType.none ? person.Outfits["day"] : TraitsReader.Costume(
                costume.ToString(), person.Colour, person.OwnPieces)) { Face = default, Scale = 1 };
        var pencil = new Pencil(canvas, 1);
        SKPath disc = Shape.Oval(size / 2, size / 2, size * 0.48f, size * 0.48f);
        Tint colour = costume == UnitType.none ? person.Colour : Emblems.ColourOf(costume);
        pencil.Fill(disc, colour.Light.Mix(colour, 0.45f));
        pencil.Within(disc, () =>
        {
            pencil.Fill(Shape.Oval(size * 0.62f, size * 0.42f, size * 0.36f, size * 0.36f), Tint.White.Fade(0.3f));
            SKMatrix frame = CutPainter.Frame(actor, new Cut("icon", (int)size, (int)size, 138, 0.57f));
            canvas.Concat(in frame);
            actor.Painter(canvas, 1, Tint.White).Draw();
        });
        // Comes after the clip, to cover the figure's cut edge. At size 100 the radius is 48 and
        // half the stroke 2, so the ring just touches the image's border.
        pencil.Stroke(disc, colour, size * 0.04f);
    }
}
