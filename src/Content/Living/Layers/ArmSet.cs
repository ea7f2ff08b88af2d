namespace Velmo.Content.Living;

/// <summary>A row of arms.txt. An arm swings a little in its joints; for more, the whole set changes.</summary>
internal sealed class ArmSet
{
    private static readonly Lazy<Dictionary<string, ArmSet>> All = new(() =>
        TableReader.ReadHelper<ArmSet>("arms", EmbeddedText.Read("living/arms.txt")).ToDictionary(set => set.name));

    public string name = "";
    public string left = "";
    public string right = "";

    public static ArmSet Of(string name) => All.Value.TryGetValue(name, out ArmSet? set)
        ? set
        : throw new InvalidDataException($"living/arms.txt: there are no arms \"{name}\".");

    public string LineOf(int side) => side < 0 ? left : right;
}
