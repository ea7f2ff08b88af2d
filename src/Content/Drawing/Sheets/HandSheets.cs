using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Every hand of every card, cut out large: a hand that does nothing shows here first.</summary>
internal static class HandSheets
{
    private const int Side = 300;

    /// <param name="unit">Whose cards.</param>
    public static SKImage Of(string unit) => Sheet.Of(7, Side, Side,
    [
        .. from card in CardReader.All
           where card.Person.Unit == unit
           from scene in new[] { card.Before, card.After }
           from person in scene.People
           from hand in Hands(scene, person)
           select Sheet.Fit(() => ScenePainter.Draw(scene.Setting, scene.People, Side, Side, hand), Side, Side),
    ]);

    /// <summary>Squares around the hands that the card shows, 64 units of the figure wide.</summary>
    private static IEnumerable<SKRect> Hands(CardScene scene, Actor person)
    {
        SKMatrix matrix = scene.Setting.Camera.OfPerson(person.Face).PreConcat(person.Matrix());
        FigureMarks marks = person.Marks().In(matrix);
        float reach = 32 * person.Scale;
        foreach (Vector2 grip in new[] { marks.LeftGrip, marks.RightGrip })
        {
            if (grip.X is > 0 and < Scenery.Width && grip.Y is > 0 and < Scenery.Height) yield return SKRect.Create(grip.X - reach, grip.Y - reach, 2 * reach, 2 * reach);
        }
    }
}
