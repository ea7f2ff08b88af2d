/*
 * Models a guitar or a bass as slabs and discs on the chest's bone, so that it follows the body
 * and not the hands. BuildGuitar sets a middle and two axes, neck and up, and places body, board,
 * head and pegs from these. Outline gives the body's edge for an angle, while PaintBody and
 * Strings draw the pictures in the same centimetres as the slabs.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

internal sealed partial class Instruments
{
    private static readonly Tint Wood = Tint.Of("#b9784a");

    /// <summary>It hangs before the belly, its neck to the player's left.</summary>
    /// <param name="longer">The neck of a bass is longer by so many centimetres, and it hangs lower.</param>
    private void BuildGuitar(Tint colour, int strings, float longer)
    {
        Hold chest = On("chest");
        var middle = new Vector3(-8, 93 - longer * 0.5f, 18);
        // Seen from before it, the neck points right.
        Vector3 neck = Vector3.Normalize(new Vector3(1, 0.32f, 0)), up = Vector3.Normalize(Vector3.Cross(Vector3.UnitZ, neck));
        Patch face = Figure.Atlas.Add(160, 120, 40, 30, pencil => PaintBody(pencil, colour, strings));
        Figure.AddSlab(middle, neck * 20, up * 15, 4.4f, face, chest, Outline, 36);

        float length = 43 + longer;
        // The board starts 13 from the body's middle, about where the outline steps back beside
        // the neck, and lies 2.2 further forward.
        Vector3 root = middle + neck * 13 + Vector3.UnitZ * 2.2f, nut = root + neck * length;
        Patch board = Figure.Atlas.Add(160, 20, length, 5, pencil =>
        {
            pencil.Canvas.Clear(Tint.Of("#5c3b32"));
            // Each fret leaves 0.944 of the rest, as a semitone does, so they draw closer: on a
            // board of 43 the first is at 3.7, the second at 7.3, the fifteenth at 38.6.
            for (int i = 1; i < 16; i++) pencil.Fill(Shape.Box(length * (1 - MathF.Pow(0.944f, i)) * 1.55f, 0, 0.4f, 5), Gold);
            Strings(pencil, length, 2.5f, 3.4f, strings);
        });
        Figure.AddSlab((root + nut) / 2, neck * (length / 2), up * 2.5f, 2.2f, board, chest, Forms.Board, 12, 0.6f);
        Patch head = Figure.Atlas.Flat(colour.Shade);
        Figure.AddSlab(nut + neck * 7 + up * 0.8f, neck * 8, up * 3.8f, 1.8f, head, chest, static angle => Forms.Board(angle) * new Vector2(1, 0.8f + 0.2f * MathF.Cos(angle)), 14, 0.6f);
        for (int i = 0; i < strings; i++)
            Figure.AddDisc(nut + neck * (2.5f + i * 10f / strings) + up * 5, up, 0.9f, 1.8f, Figure.Atlas.Flat(Metal), chest, 6);
    }

    /// <summary>Wide below, narrow in its waist, and two horns beside the neck.</summary>
    private static Vector2 Outline(float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        // The cosine runs from -1 at the bottom to 1 at the neck, so the waist, 0.7, lies just
        // past the middle.
        float wide = new Table([-1, 0.93f], [-0.5f, 1], [0.05f, 0.7f], [0.55f, 0.82f], [1, 0.74f]).One(cos);
        // Beside the neck the outline steps back.
        float along = cos > 0.6f ? cos - 0.34f * Ease.Smooth(0.5f, 0.12f, MathF.Abs(sin)) : cos;
        return new Vector2(along, Ease.Bulge(sin, 0.72f) * wide);
    }

    private static void PaintBody(Pencil pencil, Tint colour, int strings)
    {
        pencil.Canvas.Clear(colour);
        pencil.Fill(Shape.Polygon(new(11, 17), new(34, 13), new(36, 20), new(26, 25), new(14, 23)), Tint.White);
        foreach (float x in (float[])[15, 21.5f]) pencil.Fill(Shape.Box(x, 11.5f, 2, 7), Dark);
        pencil.Fill(Shape.Box(8.6f, 11.4f, 2.2f, 7.2f), Metal);
        pencil.Dot(new Vector2(17, 22), 0.9f, Dark);
        pencil.Dot(new Vector2(20.5f, 22.6f), 0.9f, Dark);
        // This shifts whatever is drawn later, so the strings come last. They start at 9.5, on the
        // bridge.
        pencil.Canvas.Translate(9.5f, 0);
        Strings(pencil, 31, 15, 4.6f, strings);
    }

    private static void Strings(Pencil pencil, float length, float middle, float wide, int count)
    {
        // Needs at least two strings, as a single one would divide 0 by 0. Six across 3.4 around
        // 2.5 run from 0.8 to 4.2.
        for (int i = 0; i < count; i++) pencil.Fill(Shape.Box(0, middle + wide * ((float)i / (count - 1) - 0.5f) - 0.1f, length, 0.2f), Metal);
    }
}
