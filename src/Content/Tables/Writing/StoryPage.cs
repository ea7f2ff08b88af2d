namespace Velmo.Content;

/// <summary>What tables tell of an episode. Its name says which it is: the third of a chapter ends with "_03".</summary>
internal sealed class StoryPage
{
    public string name = "";
    public string title = "";

    /// <summary>Who is in it, in the order in which they come.</summary>
    public int[] people = [];

    public int Number => int.Parse(name.AsSpan(name.LastIndexOf('_') + 1), System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>The chapter, the special story or the card that it belongs to.</summary>
    public string Whole => name[..name.LastIndexOf('_')];
}
