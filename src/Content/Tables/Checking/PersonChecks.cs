using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Music;
using Velmo.Content.Small;
using Velmo.Content.Solid;

namespace Velmo.Content;

/// <summary>Finds slips on people's pages, such as "lenght 84": whoever reads them does so, and no word may be left over.</summary>
internal static class PersonChecks
{
    public static IEnumerable<Recipe> All() => PersonPage.Everybody.Select(static page => Of(page.Line("name").Text, $"{page}"));

    private static Recipe Of(string name, string text) => new()
    {
        Name = $"words about {name}",
        Effort = 0.1,
        Make = _ => Check(text),
    };

    /// <exception cref="InvalidDataException">Names the lines and the words.</exception>
    public static void Check(string text)
    {
        var page = new PersonPage(text);
        Traits person = TraitsReader.Read(page);
        Draw(person, new Outfit([])); // Hats hide hair.
        foreach (Outfit outfit in person.Outfits.Values)
        {
            Draw(person, outfit);
            SolidPerson.BuildClothes(new Solid.Body(person), outfit, detail: 0.3f).Dispose();
        }

        _ = new Small.Manner(page.Line("walk")).Animations(Stature.Of(person)).Count();
        if (page.Find("arms") is not null && Stance.Read(page) is var stance) _ = (stance.Pose, stance.Rests);
        if (person.Unit != UnitNames.None) CheckSinger(person, page);
        else _ = page.Line("nature").Text; // For whoever reads the page.
        string[] slips = [.. page.Lines.Concat(person.Outfits["day"].Pieces).Concat(person.OwnPieces).Select(static line => line.Slip).OfType<string>()];
        if (slips.Length > 0) throw new InvalidDataException(string.Join('\n', slips));
    }

    private static void CheckSinger(Traits person, PersonPage page)
    {
        Singer.Read(page);
        CharacterTables.ProfileOf(person, page);
        _ = SpokenLine.Of(page).Count(line => !Act.All.Any(act => act.Name == line.Act));
        _ = page.Line("glad").Text;
    }

    /// <summary>From before and from both sides: some words are for one of them.</summary>
    private static void Draw(Traits person, Outfit outfit)
    {
        using var nothing = new SKPictureRecorder();
        foreach (float turn in (float[])[0, -35, 35])
            new FigurePainter(new Pencil(nothing.BeginRecording(SKRect.Empty), 1), person, outfit, Poses.Of(person.Stance).Looking(turn, 0, 0), Mood.Of(person.Mood), Tint.White).Draw();
    }
}
