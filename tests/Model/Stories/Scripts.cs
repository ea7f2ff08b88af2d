/*
 * Turns a few script lines into a directed scene for the story tests, with a small fixed
 * vocabulary. Tests rely on its numbers, names and order, so a change to Words can break
 * expectations elsewhere.
 */
namespace Velmo.Model.Tests;

/// <summary>A small company, and what its pages become.</summary>
internal static class Scripts
{
    /// <summary>
    /// Scripts write these names differently: "deck night" finds deck_night, and "knock" finds
    /// SE_STORY_KNOCK.
    /// </summary>
    public static ScriptWords Words { get; } = new()
    {
        People = [Person(1, "Ann"), Person(2, "Ben"), Person(3, "Cy"), Person(4, "Dot"), new() { Id = 33, Name = "Guard", Asset = "mob_033", IsExtra = true }],
        Faces = ["calm", "joy", "laugh", "shy", "think", "asleep"],
        Gestures = [new() { Name = "normal-nod", LastFace = "joy" }, new() { Name = "happy-laugh", LastFace = "joy" }, new() { Name = "happy-sing", LastFace = "joy" }],
        Places = ["deck_day", "deck_night"], Music = ["waltz"], Sounds = ["SE_STORY_KNOCK"], Effects = ["rain"], Movies = ["midnight"],
    };

    /// <param name="lines">What follows on the title and the place with its people.</param>
    public static DirectedScene Direct(string people, params string[] lines) =>
        Director.Direct("test_01", ScriptReader.Read($"Title\ndeck day, music \"waltz\"; {people}\n{string.Join('\n', lines)}", Words), Words);

    /// <summary>
    /// Number 1 becomes chr_001; everyone made here owns one set of clothes, stage.
    /// </summary>
    private static ScriptPerson Person(int id, string name) => new() { Id = id, Name = name, Asset = $"chr_{id:000}", Clothes = ["stage"] };
}
