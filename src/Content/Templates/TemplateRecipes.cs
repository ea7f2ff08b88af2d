using System.Text;

namespace Velmo.Content;

/// <summary>Packs the templates that lie in the client's folder "Resources/Bundles", as they are. Each folder with files becomes a bundle.</summary>
internal static class TemplateRecipes
{
    private const string Root = "bundles/";

    public static IEnumerable<Recipe> All() => In("");

    /// <summary>Those in a folder alone.</summary>
    public static IEnumerable<Recipe> In(string folder) =>
        from file in EmbeddedText.NamesIn(Root + folder)
        let path = file[Root.Length..]
        let end = path.LastIndexOf('/')
        group (Name: path[(end + 1)..], Text: EmbeddedText.Read(file)) by path[..end] into bundle
        select Pack(bundle.Key, [.. bundle]);

    /// <summary>The names of all bundles in a folder that have templates.</summary>
    public static IEnumerable<string> BundlesIn(string folder) =>
        from file in EmbeddedText.NamesIn(Root + folder)
        let name = file[(Root.Length + folder.Length)..]
        group file by name[..name.IndexOf('/')] into bundle
        select bundle.Key;

    private static Recipe Pack(string bundle, (string Name, string Text)[] files) => new()
    {
        Name = $"templates of {bundle}",
        Make = output =>
        {
            foreach ((string name, string text) in files) output.Add(bundle, name, Encoding.UTF8.GetBytes(text));
        },
    };
}
