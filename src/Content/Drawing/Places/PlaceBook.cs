/*
 * Maps the names of places to shared Place objects, which the drawing classes hold in static
 * fields. Names lists the keys and Of looks one up.
 */
namespace Velmo.Content.Drawing;

/// <summary>All places by name.</summary>
internal static class PlaceBook
{
    /// <summary>
    /// An indexer initialiser overwrites on a repeated key instead of throwing, so a duplicate name
    /// would silently replace the earlier place.
    /// </summary>
    private static readonly Dictionary<string, Place> All = new()
    {
        ["harbour"] = Harbour.Quay,
        ["beach"] = Harbour.Beach,
        ["deck"] = Ferry.Deck,
        ["mast"] = Ferry.Mast,
        ["galley"] = Galley.Kitchen,
        ["greenhouse"] = Greenhouse.Inside,
        ["garden"] = Greenhouse.Float,
        ["cables"] = CableCity.Ropes,
        ["cabin"] = CableCity.Cabin,
        ["rooftop"] = CableCity.Rooftop,
        ["street"] = LampRow.Street,
        ["market"] = Market.Square,
        ["tram"] = Tram.Car,
        ["cellar"] = Cellar.Club,
        ["workshop"] = Clockmaker.Workshop,
        ["clock"] = ClockLoft.BehindTheFace,
        ["bed"] = Bedroom.Bed,
        ["tower"] = RadioTower.Platform,
        ["studio"] = Studio.OnAir,
        ["stage"] = Stage.Concert,
        ["podium"] = Stage.Waiting,
        ["festival"] = Shows.Festival,
        ["bower"] = Shows.Bower,
        ["neon"] = Shows.Neon,
        ["theatre"] = Shows.Theatre,
        ["signal"] = Shows.Signal,
        ["clouds"] = Sky.OverTheClouds,
    };

    public static IEnumerable<string> Names => All.Keys;

    /// <summary>
    /// Keys are compared exactly, including case: "Market" is not found and throws
    /// InvalidDataException, while null throws from the dictionary itself.
    /// </summary>
    public static Place Of(string name) =>
        All.TryGetValue(name, out Place? place) ? place : throw new InvalidDataException($"There is no place \"{name}\".");
}
