/*
 * Draws a card again with its person's eyes closed and cuts out the patch around them, to be laid
 * over the open eyes. Of does this for the card before and after training, and stores each patch
 * with a text that says where it belongs. Draw must follow the same chain of transformations as
 * the card itself, or the patch would miss the face.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Blinks;

/// <summary>The eyes of people on their large cards, closed. A card that shows them for a moment blinks.</summary>
internal static class BlinkRecipes
{
    /// <summary>In units of the figure: both eyes with lashes and lids.</summary>
    private const float Wide = 92, Tall = 46;

    public static IEnumerable<Recipe> All() => CardReader.All.Where(static card => card.Rarity >= 3).Select(Of);

    private static Recipe Of(Card card) => new()
    {
        Name = $"blink of {card.Name}",
        Effort = 3,
        Make = output =>
        {
            string bundle = AssetBundleNames.GetMemberGachaCardAssetBundleName(card.Name);
            foreach (bool isTrained in new[] { false, true })
            {
                // Each of the two scenes is judged by itself, so a card can have both patches, one
                // or none.
                if (!HasOpenEyes(card.Scene(isTrained).Actor)) continue;
                string name = isTrained ? "after_blink" : "blink";
                (SKImage eyes, SKRect place) = Draw(card.Scene(isTrained));
                using (eyes) output.Add(bundle, $"{name}.webp", Picture.Webp(eyes));
                // Left, bottom, width and height as fractions of the card, with the bottom counted
                // from below: a lower edge at 0.3 from the top is written as 0.7.
                output.Add(bundle, $"{name}.txt", Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{place.Left} {1 - place.Bottom} {place.Width} {place.Height}")));
            }
        },
    };

    /// <summary>
    /// Somebody seen from behind counts only if the head is turned by 60 degrees or more to either
    /// side.
    /// </summary>
    private static bool HasOpenEyes(Actor person) => person.Mood.Eyes > 0 && !(person.Pose.IsFromBehind && MathF.Abs(person.Pose.HeadTurn) < 60);

    /// <returns>The picture, and which part of the card it covers, from its upper left corner.</returns>
    private static (SKImage Eyes, SKRect Place) Draw(CardScene scene)
    {
        Actor closed = scene.Actor with { Mood = scene.Actor.Mood with { Eyes = 0, Winks = false } };
        using SKImage whole = new Card
        {
            Id = 0, Person = closed.Person, Rarity = 4, Attribute = "", Title = "", Phrase = "", SkillName = "",
            Before = scene with { Actor = closed }, After = scene,
        }.Draw(isTrained: false);
        float pixels = whole.Width / Scenery.Width;
        // Points pass through this from last to first: figure, camera, then pixels.
        SKMatrix matrix = SKMatrix.CreateScale(pixels, pixels).PreConcat(scene.Setting.Camera.OfPerson(closed.Face)).PreConcat(closed.Matrix());
        Vector2 eyes = closed.Marks().Eyes;
        // Cut to the card's edges, so the patch can be smaller than the box. The fractions below
        // use this rounded area and therefore match the pixels.
        SKRectI area = SKRectI.Intersect(SKRectI.Ceiling(matrix.MapRect(SKRect.Create(eyes.X - (Wide / 2), eyes.Y - (Tall / 2), Wide, Tall))), whole.Info.Rect);
        return (whole.Subset(area), new SKRect((float)area.Left / whole.Width, (float)area.Top / whole.Height, (float)area.Right / whole.Width, (float)area.Bottom / whole.Height));
    }
}
