/*
 * Gathers the people, faces, gestures, effects, movies, places, music and sounds that story pages
 * may use, by asking the code that makes each of them. Collect runs once, at the first read of
 * All, and its result is shared from then on, so the sources must be complete by then.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Movies;
using Velmo.Content.Music;
using Velmo.Content.Small;

namespace Velmo.Content.Stories;

/// <summary>All that pages of stories can name, collected from whoever makes it.</summary>
internal static class StoryWords
{
    private static readonly Lazy<ScriptWords> Words = new(Collect);

    public static ScriptWords All => Words.Value;

    /// <summary>
    /// Singers come first, by id, then townspeople as their table yields them. An act without faces
    /// gets an empty LastFace, since taking the last of none would throw.
    /// </summary>
    private static ScriptWords Collect() => new()
    {
        People = [.. TraitsReader.All.Values.OrderBy(static person => person.Id).Select(Singer), .. TraitsReader.Townspeople.Values.Select(Extra)],
        Faces = [.. Act.AllFaces.Keys],
        Gestures =
        [
            .. from act in Act.All
               where !Director.IsTurn(act.Name) // Only the director lets people turn.
               select new ScriptGesture { Name = act.Name, LastFace = act.Faces.Count > 0 ? act.Faces[^1].Name : "" },
        ],
        Effects = [.. TemplateRecipes.BundlesIn(AssetBundleNames.GetScenarioEffectName("")).Where(static it => it != "hologram")],
        Movies = [MidnightFilm.Name],
        Places = [.. Backdrops.Names],
        Music = [.. StoryMusicRecipes.Names],
        Sounds = [.. StorySounds.Common.Keys.Order(StringComparer.Ordinal)],
    };

    /// <summary>
    /// Kind is the first character of the name Script gives for the id, so that name must not be
    /// empty.
    /// </summary>
    private static ScriptPerson Singer(Traits person) => new()
    {
        Id = person.Id, Name = person.FirstName, Asset = CharacterTables.ModelOf(person.Id), Kind = Script.NameOf(person.Id, "")[..1], Clothes = ["stage"],
        HasCalls = person.Unit == UnitNames.Vokari,
    };

    private static ScriptPerson Extra(Traits person) => new() { Id = person.Id, Name = person.FirstName, Asset = SmallRecipes.ModelOf(person), IsExtra = true };
}
