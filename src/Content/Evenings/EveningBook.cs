/*
 * Holds the concerts of all embedded pages and the vocabulary that their pages are read with. Both
 * are made once, on first use. Building the book makes each Evening, and its constructor asks for
 * Words, so Collect must not touch All, or the book would wait for itself.
 */
using Velmo.Content.Concerts;
using Velmo.Content.Drawing;
using Velmo.Content.Music;
using Velmo.Content.Stories;

namespace Velmo.Content.Evenings;

/// <summary>All concerts, from their pages, and what pages can say.</summary>
internal static class EveningBook
{
    private const string Pages = "evenings/";

    private static readonly Lazy<HallWords> AllWords = new(Collect);

    private static readonly Lazy<Evening[]> Book = new(static () => [.. EmbeddedText.Pages(Pages).Select(static page => new Evening(page.Name, page.Text))]);

    public static HallWords Words => AllWords.Value;

    /// <summary>In the order of their names.</summary>
    public static IReadOnlyList<Evening> All => Book.Value;

    /// <summary>
    /// Narrows the words of the stories to what a stage can do. PerformerMotions looks up the
    /// traits of whoever moves, so people without traits are left out, and music stays only if
    /// EveningRecipes can read a page for it. Amounts are shares from 0 to 1: "half" stands for
    /// 0.6, not 0.5.
    /// </summary>
    private static HallWords Collect()
    {
        ScriptWords story = StoryWords.All;
        return new HallWords
        {
            // Only singers have bodies for a stage.
            Story = new ScriptWords
            {
                People = [.. story.People.Where(static person => TraitsReader.All.ContainsKey(person.Id))], Faces = story.Faces, Gestures = story.Gestures, Sounds = story.Sounds,
                Music = [.. story.Music.Where(static name => EmbeddedText.Exists(EveningRecipes.MusicPageOf(name)))],
            },
            Lights = LightNames.Colors.ToDictionary(static it => it.Key, static it => it.Value.ToVector4()),
            Amounts = new() { ["no"] = 0, ["one"] = 0.1f, ["few"] = 0.35f, ["half"] = 0.6f, ["all"] = 1 },
            Crowd = new()
            {
                ["listens"] = new() { Motion = 10, Murmur = 0.08f },
                ["murmurs"] = new() { Motion = 11, Murmur = 0.6f },
                ["hushes"] = new() { Motion = 9 },
                ["cheers"] = new() { Motion = 8, Murmur = 0.3f, Cheer = 1 },
                ["claps"] = new() { Motion = 2, Murmur = 0.3f, Cheer = 0.55f },
                ["sways"] = new() { Motion = 6, Murmur = 0.2f },
                ["calls"] = new() { Motion = 7, Murmur = 0.5f, Cheer = 0.8f },
            },
        };
    }
}
