using System.Globalization;
using System.Reflection;
using System.Text;

namespace Velmo.Engine;

/// <summary>
/// Timelines as text that reads like a score. A track begins with its kind and name, "muted" before them leaves it out. Below it each clip has
/// its start, its length and its name. Then it may say how it comes and goes, and what only this kind of track knows. Lines below a clip are a
/// movement, as in a <see cref="ClipFile"/>; without them the name of an animation tells which one lies beside the file.
/// <code>
/// length 12
/// animation MainCamera
///   0 4 wide
///   3.5 8.5 close in 0.5 from 1 speed 0.5
///     Transform.LocalPosition 0:0 8:2 | 0:1 | -
/// muted loop Loop Track
///   2 3 wait
/// </code>
/// </summary>
public static class TimelineFile
{
    public const string Extension = ".timeline";

    private const string Length = "length", Muted = "muted";

    private static readonly Dictionary<string, Type> Kinds = [];

    static TimelineFile() => AddTracks(typeof(TimelineFile).Assembly);

    /// <summary>From now on files can name the tracks of this program.</summary>
    public static void AddTracks(Assembly program)
    {
        lock (Kinds)
        {
            foreach (Type type in program.GetTypes())
                if (!type.IsAbstract && type.IsSubclassOf(typeof(TimelineTrack))) Kinds[type.Name[..^"Track".Length].ToLowerInvariant()] = type;
        }
    }

    /// <exception cref="FormatException">A line is damaged; the text names it.</exception>
    public static TimelineAsset Read(AssetSet assets, string name, byte[] data)
    {
        string[] lines = [.. Encoding.UTF8.GetString(data).Split('\n').Select(static line => line.TrimEnd()).Where(static line => line.Length > 0)];
        TimelineAsset? timeline = null;
        TimelineTrack? track = null;
        for (int i = 0; i < lines.Length; i++)
        {
            string line = lines[i];
            try
            {
                if (timeline is null) timeline = new TimelineAsset(ReadLength(line)) { Name = name };
                else if (Indent(line) == 0) timeline.Tracks.Add(track = ReadTrack(line));
                else if (track is null) throw new FormatException("it belongs to no track");
                else
                {
                    int clip = i;
                    while (i + 1 < lines.Length && Indent(lines[i + 1]) > Indent(line)) i++;
                    track.Clips.Add(ReadClip(assets, track, line, lines.AsSpan(clip + 1, i - clip)));
                }
            }
            catch (FormatException fault)
            {
                throw new FormatException($"\"{line.Trim()}\": {fault.Message}");
            }
        }

        return timeline ?? throw new FormatException("it has no length");
    }

    private static int Indent(string line) => line.Length - line.TrimStart().Length;

    private static double ReadLength(string line) =>
        line.StartsWith(Length, StringComparison.Ordinal) ? Number(line[Length.Length..]) : throw new FormatException("the length comes first");

    private static TimelineTrack ReadTrack(string line)
    {
        string[] words = line.Split(' ', 2);
        bool isMuted = words[0] == Muted;
        if (isMuted) words = words[^1].Split(' ', 2);
        Type? kind;
        lock (Kinds) kind = Kinds.GetValueOrDefault(words[0]);
        if (kind is null || words.Length < 2) throw new FormatException("write the kind of a track and its name");
        var track = (TimelineTrack)Activator.CreateInstance(kind)!;
        (track.Name, track.IsMuted) = (words[1], isMuted);
        return track;
    }

    private static TimelineClip ReadClip(AssetSet assets, TimelineTrack track, string line, ReadOnlySpan<string> movement)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 3 || words.Length % 2 == 0) throw new FormatException("write start, length and name, then words with their values");
        var clip = new TimelineClip(words[2], Number(words[0]), Number(words[1]));
        Dictionary<string, string> others = [];
        for (int i = 3; i < words.Length; i += 2)
        {
            string value = words[i + 1];
            switch (words[i])
            {
                case "in": clip.FadeIn = Number(value); break;
                case "out": clip.FadeOut = Number(value); break;
                case "from": clip.From = Number(value); break;
                case "speed": clip.Speed = Number(value); break;
                default: others[words[i]] = value; break;
            }
        }

        clip.Content = track.FindContent(assets, clip, movement.Length > 0 ? ReadMovement(clip, movement) : null, others);
        return clip;
    }

    private static Clip ReadMovement(TimelineClip clip, ReadOnlySpan<string> lines) =>
        ClipFile.Read(clip.Name, Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"length {clip.Length}\n{string.Join('\n', lines)}")));

    private static double Number(string word) =>
        double.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number) && number >= 0
            ? number
            : throw new FormatException($"\"{word}\" is no time");
}
