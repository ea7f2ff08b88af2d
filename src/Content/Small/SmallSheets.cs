/*
 * Lays out sheets on which the small people can be looked over. Group shows everybody in one
 * motion, Strip follows one person through a motion, and Faces goes through the moods. They set a
 * figure's feet by moving the canvas, then let SmallFigure draw it, with the side added to the
 * motion's name. The sheets of parts show a person's picture as it is packed.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Small;

/// <summary>What "look" writes of the small people.</summary>
internal static class SmallSheets
{
    /// <summary>Each strip has so many pictures.</summary>
    private const int Moments = 8;

    private static readonly string[] Sides = ["_f", "_b"];

    private static readonly SKColor Floor = new(0xDD, 0xE8, 0xF4);

    /// <summary>
    /// Sorting by number mixes townspeople with the others, and gives the sheets of groups and of
    /// faces the same order.
    /// </summary>
    private static IEnumerable<Traits> Everyone => TraitsReader.All.Values.Append(SmallRecipes.Somebody).Concat(TraitsReader.Townspeople.Values).OrderBy(person => person.Id);

    public static IEnumerable<Exhibit> All() =>
    [
        Exhibit.Of("small/everyone from afar", () => Group(100, Manner.Wait)),
        .. Manner.Names.Select(motion => Exhibit.Of($"small/everyone {motion}", () => Group(motion == Manner.Wait ? 300 : 200, motion))),
        Exhibit.Of("small/faces", Faces),
        .. from person in Everyone from motion in Manner.Names select Exhibit.Of($"small/{motion} {person.Id:00}", () => Strip(person, motion)),
        .. Everyone.Select(person => Exhibit.Of($"small/parts {person.Id:00}", () => new SmallPicture(person).Image)),
    ];

    /// <summary>Everybody from the front, then everybody from behind.</summary>
    private static SKImage Group(int height, string motion)
    {
        (Traits Person, SmallFigure Figure)[] people = [.. Everyone.Select(person => (person, new SmallFigure(person)))];
        // A height of 300 gives a cell of 300 by 400 with the feet at 150, 384, which leaves 16
        // below them.
        return Sheet.Of(9, height, height * 4 / 3, [.. from side in Sides from each in people select (Action<SKCanvas>)(canvas =>
        {
            canvas.Translate(height * 0.5f, height * 1.28f);
            // The last number is a time. Taken from the person's number, it keeps neighbours from
            // moving in step: number 10 is drawn at 1.7, number 11 at 1.87.
            each.Figure.Draw(canvas, height, motion + side, each.Person.Id * 0.17f);
        })], Floor);
    }

    private static SKImage Strip(Traits person, string motion)
    {
        var figure = new SmallFigure(person);
        return Sheet.Of(Moments, 260, 340, [.. from side in Sides from i in Enumerable.Range(0, Moments) select (Action<SKCanvas>)(canvas =>
        {
            using var line = new SKPaint { Color = SKColors.Gray };
            canvas.Translate(130, 320);
            canvas.DrawLine(-130, 0, 130, 0, line);
            // The eight times run from 0 to seven eighths of the length, so the end, where a loop
            // is back at its start, is not drawn.
            figure.Draw(canvas, 230, motion + side, figure.LengthOf(motion + side) * i / Moments);
        })], Floor);
    }

    /// <summary>
    /// Eight moods for each person make sixteen pictures for two. The feet are put at 300, far
    /// below a picture 150 high, so that the upper part of the figure falls into it.
    /// </summary>
    private static SKImage Faces() => Sheet.Of(2 * SmallPart.Moods.Length, 150, 150, [.. from figure in Everyone.Select(person => new SmallFigure(person)) from mood in SmallPart.Moods select (Action<SKCanvas>)(canvas =>
    {
        canvas.Translate(75, 300);
        figure.Draw(canvas, 340, Manner.Walk + "_f", 0, SmallPart.FaceOf(mood));
    })], Floor);
}
