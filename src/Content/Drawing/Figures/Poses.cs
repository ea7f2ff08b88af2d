/*
 * Cuts one embedded text into blocks and reads each into a Pose, whose name is the block's first
 * line.
 */
namespace Velmo.Content.Drawing;

/// <summary>All poses by name, read from their page.</summary>
internal static class Poses
{
    public static Book<string, Pose> All { get; } = new(ReadAll);

    public static Pose Of(string name) => All.TryGetValue(name, out Pose? pose) ? pose : throw new InvalidDataException($"There is no pose \"{name}\".");

    private static IEnumerable<KeyValuePair<string, Pose>> ReadAll()
    {
        // The cut falls wherever "pose " occurs, so no line inside a block may contain it.
        foreach (string page in EmbeddedText.Read("poses/poses.txt").Split("pose ", StringSplitOptions.RemoveEmptyEntries))
        {
            string[] lines = TraitsReader.Lines(page);
            PageLine[] parts = [.. lines.Skip(1).Select(static line => new PageLine(line, default))];
            yield return KeyValuePair.Create(lines[0], Pose.Read(parts));
        }
    }
}
