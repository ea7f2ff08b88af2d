using Velmo.Content.Drawing;
using Velmo.Content.Small;

namespace Velmo.Content.Living;

/// <summary>Somebody in one of their clothes, as stories and menus show them.</summary>
/// <param name="Asset">Of the model's bundle.</param>
/// <param name="Page">All that is painted from.</param>
internal sealed record StandingRole(Traits Person, string Asset, string Page)
{
    /// <summary>What comes after the name of somebody's everyday model.</summary>
    private const string Stage = "stage";

    /// <summary>All singers as they go out and as they go on stage, and those of the town who act.</summary>
    public static IEnumerable<StandingRole> All =>
    [
        .. TraitsReader.All.Values.Select(static person => new StandingRole(person, CharacterTables.ModelOf(person.Id), PeopleTexts.PageOf(person.Id))),
        .. TraitsReader.All.Values.Select(static person => new StandingRole(
            person with { Outfits = new Dictionary<string, Outfit> { ["day"] = person.Outfits[Stage] } }, $"{CharacterTables.ModelOf(person.Id)}_{Stage}",
            $"{PeopleTexts.PageOf(person.Id)}\n{PeopleTexts.CostumeOf(person.Unit)}")),
        .. Extras,
    ];

    public static IEnumerable<StandingRole> Extras =>
        SmallRecipes.Townspeople.Where(static it => Stance.HasOne(it.Person.Id)).Select(static it => new StandingRole(it.Person, SmallRecipes.ModelOf(it.Person), it.Page));
}
