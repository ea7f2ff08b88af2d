namespace Velmo.Content.Drawing;

/// <summary>All poses by name, read from their page.</summary>
internal static class Poses
{
    private static readonly Lazy<IReadOnlyDictionary<string, Pose>> Read = new(ReadAll);

    public static IReadOnlyDictionary<string, Pose> All => Read.Value;

    public static Pose Of(string name) => All.TryGetValue(name, out Pose? pose) ? pose : throw new InvalidDataException($"There is no pose \"{name}\".");

    private static Dictionary<string, Pose> ReadAll()
    {
        var poses = new Dictionary<string, List<PageLine>>();
        foreach (PageLine line in TraitsReader.Lines(PeopleTexts.Poses).Select(text => new PageLine(text, default)))
        {
            if (line.Key == "pose") poses.Add(line.Text, []);
            else poses.Last().Value.Add(line);
        }
        return poses.ToDictionary(pose => pose.Key, pose => Pose.Read([.. pose.Value]));
    }
}
