namespace Velmo;

/// <summary>What there is to put on, by the names of the bundles that the server has.</summary>
/// <param name="find">All bundles with this in their names.</param>
internal sealed class FittingLists(Func<string, IEnumerable<string>> find)
{
    public const string Nothing = "なし", DefaultColour = "default";

    private const string Folder = "live_pv/model/character/";

    /// <summary>Where motions are, what their labels begin with, and the clips of face and body: {0} is called like its bundle.</summary>
    private static readonly (string Folder, string Label, string Face, string Body)[] MotionFolders =
    [
        ("model3d/motion/costume/", "Costume:", "face", "motion"), ("model3d/motion/result/", "Result:", "face", "motion"),
        ("virtual_live/performer/motion/", "MC_Body:", "", "motion_in"), ("virtual_live/performer/facial/", "MC_Facial:", "{0}", ""),
    ];

    public IEnumerable<string> Headwear => [Nothing, .. NamesIn("head_optional/")];

    public IEnumerable<string> Motions => MotionFolders.SelectMany(it => find(it.Folder).Order(StringComparer.Ordinal).Select(bundle => it.Label + bundle[it.Folder.Length..]));

    /// <summary>Each has what is said in one talk at a concert.</summary>
    public IEnumerable<string> VoicePacks => find(AssetBundleNames.GetVirtualLivePerformerVoiceBundleName("")).Select(static bundle => Path.GetFileName(bundle)).Order(StringComparer.Ordinal);

    /// <returns>No clip for what goes on as it was.</returns>
    public static (string Bundle, string Face, string Body) MotionOf(string label)
    {
        (string folder, string start, string face, string body) = Array.Find(MotionFolders, it => label.StartsWith(it.Label, StringComparison.Ordinal));
        string name = label[start.Length..];
        return (folder + name, face.Replace("{0}", name), body);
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
