namespace Velmo;

/// <summary>What there is to put on, by the names of the bundles that the server has.</summary>
/// <param name="find">All bundles with this in their names.</param>
internal sealed class FittingLists(Func<string, IEnumerable<string>> find)
{
    public const string Nothing = "なし", DefaultColour = "default";

    private const string Folder = "live_pv/model/character/";

    /// <summary>Where motions are, and what their labels begin with.</summary>
    private static readonly (string Folder, string Label)[] MotionFolders = [("model3d/motion/costume/", "Costume:"), ("model3d/motion/result/", "Result:")];

    public IEnumerable<string> Headwear => [Nothing, .. NamesIn("head_optional/")];

    public IEnumerable<string> Motions => MotionFolders.SelectMany(it => find(it.Folder).Order(StringComparer.Ordinal).Select(bundle => it.Label + bundle[it.Folder.Length..]));

    public static string MotionBundleOf(string label)
    {
        (string folder, string start) = Array.Find(MotionFolders, it => label.StartsWith(it.Label, StringComparison.Ordinal));
        return folder + label[start.Length..];
    }

    /// <summary>Those who have something to wear.</summary>
    public IEnumerable<MasterGameCharacter> Characters(IEnumerable<MasterGameCharacter> all) => all.Where(it => Faces(it).Any() && Bodies(it).Any());

    public IEnumerable<string> Faces(MasterGameCharacter character) => NamesIn(FormattableString.Invariant($"face/{character.resourceId:00}/"));

    /// <summary>Their own clothes and those for everybody, made for their figure.</summary>
    public IEnumerable<string> Bodies(MasterGameCharacter character)
    {
        string figure = $"/{AssetBundleNames.FigureOf(character)}", own = FormattableString.Invariant($"{character.resourceId:00}/");
        return NamesIn("body/").Where(name => name.EndsWith(figure, StringComparison.Ordinal)).Select(name => name[..^figure.Length])
            .Where(name => (name.StartsWith("99/", StringComparison.Ordinal) || name.StartsWith(own, StringComparison.Ordinal)) && !name.EndsWith("/0000", StringComparison.Ordinal));
    }

    public IEnumerable<string> Colours(MasterGameCharacter character, string body) =>
        [DefaultColour, .. NamesIn($"color_variation/body/{body}/{AssetBundleNames.FigureOf(character)}/")];

    private IEnumerable<string> NamesIn(string folder) => find(Folder + folder)
        .Where(bundle => bundle.StartsWith(Folder + folder, StringComparison.Ordinal)).Select(bundle => bundle[(Folder.Length + folder.Length)..]).Order(StringComparer.Ordinal);
}
