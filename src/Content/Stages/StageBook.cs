/*
 * Lists the stage plans in a fixed order and finds one by its exact word, case included; an
 * unknown word throws with the known ones listed, so Find never returns null.
 */
namespace Velmo.Content.Stages;

/// <summary>All stages by the words that songs use for them.</summary>
internal static class StageBook
{
    public static readonly IReadOnlyList<StagePlan> All = [Festival.Plan, Tower.Plan, GlassHouse.Plan, LampStreet.Plan, CableStation.Plan, FerryDeck.Plan, ClockLoft.Plan];

    public static IEnumerable<string> Words => All.Select(static plan => plan.Word);

    public static StagePlan Find(string word) =>
        All.FirstOrDefault(plan => plan.Word == word) ?? throw new InvalidDataException($"There is no stage \"{word}\": {string.Join(", ", Words)}.");
}
