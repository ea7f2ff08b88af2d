using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Content.Costumes;

/// <summary>What one person alone wears: on stage, on other days, and as a guest of another unit. All of it follows from their page.</summary>
/// <param name="Number">Among the person's own. Players keep what they own by it.</param>
/// <param name="Units">Where it can be worn.</param>
internal sealed record OwnClothes(Traits Person, int Number, Outfit Outfit, string Name, IReadOnlyList<string> Units)
{
    private const int Stage = 1, Day = 2, Visits = 10;

    /// <summary>The model's folder below those of all bodies, and below those of all that is worn on heads.</summary>
    public string Model => FormattableString.Invariant($"{Person.Id:00}/{Number:0000}");

    public bool IsFirst => Number == Stage;

    public bool IsForEveryDay => Number == Day;

    /// <summary>Hats press hair down, so there is a head for them.</summary>
    public string Face => FaceUnder(Person, Outfit);

    public bool HasHeadwear => Headwear.IsWorn(Outfit);

    /// <summary>The first is for the stage.</summary>
    public static IEnumerable<OwnClothes> Of(Traits person)
    {
        string[] units = [.. UnitsOf(person)];
        yield return new(person, Stage, person.Outfits["stage"], $"{person.FirstName}'s stage", [person.Unit]);
        yield return new(person, Day, person.Outfits["day"], $"{person.FirstName}'s everyday", units);
        foreach (string unit in units.Where(unit => unit != person.Unit)) yield return new(
            person, Visits + (int)Enum.Parse<UnitType>(unit), TraitsReader.Costume(unit, person.Colour, person.OwnPieces), $"{person.FirstName}'s guest", [unit]);
    }

    /// <summary>Where somebody sings.</summary>
    public static IEnumerable<string> UnitsOf(Traits person) => CharacterTables.LooksOf(person).Select(static look => look.Unit);

    public static string FaceUnder(Traits person, Outfit outfit) => FormattableString.Invariant($"{person.Id:00}/{(outfit.Find("hat") is null ? "0001" : "0002")}");
}
