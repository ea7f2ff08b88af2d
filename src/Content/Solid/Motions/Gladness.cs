namespace Velmo.Content.Solid;

/// <summary>What somebody does when a song is over: a row of glad.txt.</summary>
internal sealed class Gladness
{
    public int id;

    /// <summary>For whoever reads the page.</summary>
    public string who = "";
    public string act = "";

    public static IEnumerable<Gladness> All => TableReader.ReadHelper<Gladness>("glad", EmbeddedText.Read("solid/glad.txt"));
}
