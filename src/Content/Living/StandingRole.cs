using Velmo.Content.Drawing;
using Velmo.Content.Small;

namespace Velmo.Content.Living;

/// <summary>Somebody in one of their clothes, as stories and menus show them.</summary>
/// <param name="Asset">Of the model's bundle.</param>
internal sealed record StandingRole(Traits Person, string Asset)
{
    /// <summary>What comes after the name of somebody's everyday model.</summary>
    private const string Stage = "stage";

    /// <summary>All singers as they go out and as they go on stage, and those of the town who act.</summary>
    public static IEnumerable<StandingRole> All =>
    [
        .. TraitsReader.All.Values.Select(static person => new StandingRole(person, CharacterTables.ModelOf(person.Id))),
        .. TraitsReader.All.Values.Select(static person => new StandingRole(
            person with { Outfits = new Dictionary<string, Outfit> { ["day"] = person.Outfits[Stage] } }, $"{CharacterTables.ModelOf(person.Id)}_{Stage}")),
        .. Extras,
    ];

    public static IEnumerable<StandingRole> Extras =>
        TraitsReader.Townspeople.Values.Where(static person => Stance.HasOne(person.Id)).Select(static person => new StandingRole(person, SmallRecipes.ModelOf(person)));
}
