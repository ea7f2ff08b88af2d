using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Every body is looked at in every step: once while content is built, and all together by "./play content look dances".</summary>
internal static class DanceChecks
{
    public static Exhibit Sheet { get; } = new("dances", static path =>
        Shared.SafeFile.Write($"{path}.txt", System.Text.Encoding.UTF8.GetBytes(string.Join('\n', People().AsParallel().AsOrdered().SelectMany(FaultsOf)))));

    public static IEnumerable<Recipe> All() => People().Select(static person => new Recipe
    {
        Name = $"dances of {person.FirstName}",
        Make = _ =>
        {
            string[] faults = [.. FaultsOf(person)];
            if (faults.Length > 0) throw new InvalidDataException(string.Join('\n', faults));
        },
    });

    private static IEnumerable<Traits> People() => TraitsReader.All.Values.OrderBy(static person => person.Id);

    private static IEnumerable<string> FaultsOf(Traits person)
    {
        using var solid = SolidPerson.Build(person);
        return new DanceCheck(solid).Look().Select(fault => $"{person.FirstName}, {fault}");
    }
}
