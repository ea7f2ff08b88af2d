/*
 * Measures the first name, makes a plate just wide enough, and paints shadow, plate, note and name
 * in that order.
 */
using SkiaSharp;
using Velmo.Content.Interface;

namespace Velmo.Content.Drawing;

/// <summary>Draws somebody's name on a white plate, with a note in their colour.</summary>
internal static class NamePlate
{
    private const int Height = 64, Edge = 6;
    private const float Letters = 30, Note = 30;

    public static SKImage Draw(Traits person)
    {
        float text = Brush.WidthOf(person.FirstName, Letters);
        // A name 100 wide gives a plate image of 192. The text's middle is then at 114, so the
        // letters run from 64 to 164, right of the note.
        int width = (int)MathF.Ceiling(text + Note + 62);
        return Picture.Draw(width, Height, canvas =>
        {
            var pencil = new Pencil(canvas, 1);
            var brush = new Brush(canvas);
            SKPath plate = Shape.Box(Edge, Edge, width - Edge * 2, Height - Edge * 2, Height / 2f - Edge);
            pencil.Fill(plate.Moved(0, 3), Tint.Ink.Fade(0.22f));
            pencil.Fill(plate, Tint.White);
            brush.Note(Edge + 30, Height / 2f, Note, person.Colour, person.Colour.Shade);
            brush.Text(person.FirstName, width - Edge - 22 - text / 2, Height / 2f, Letters, Tint.Ink);
        });
    }
}
