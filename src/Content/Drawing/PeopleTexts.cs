namespace Velmo.Content.Drawing;

/// <summary>What pictures of people are drawn from. Recipes name these texts, and are done again when one of them changes.</summary>
internal static class PeopleTexts
{
    /// <summary>How people can stand, and what their hands do.</summary>
    public static string Poses => EmbeddedText.Read("poses/poses.txt");

    /// <summary>Everybody in all their clothes.</summary>
    public static IEnumerable<string> All => [Poses, .. Everybody, .. Costumes];

    public static IEnumerable<string> Everybody => EmbeddedText.Pages("people/").Select(static page => page.Text);

    public static IEnumerable<string> Costumes => EmbeddedText.Pages("costumes/").Select(static page => page.Text);

    public static string PageOf(int person) => EmbeddedText.Read(FormattableString.Invariant($"people/{person:00}.txt"));

    /// <param name="unit">Its key, as in <see cref="UnitNames"/>.</param>
    public static string CostumeOf(string unit) => EmbeddedText.Read($"costumes/{unit}.txt");

    /// <summary>Somebody in the clothes of their unit.</summary>
    public static string[] Of(Traits person) => [PageOf(person.Id), CostumeOf(person.Unit), Poses];

    public static string[] Of(Card card) => [card.Text, .. Of(card.Person)];
}
