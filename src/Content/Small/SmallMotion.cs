using System.Globalization;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>Something that small figures do again and again.</summary>
/// <param name="Length">Seconds.</param>
/// <param name="Faces">What the face shows from when on; a calm one has no name.</param>
internal sealed record SmallMotion(float Length, Func<float, SmallPose> At, (float From, string? Mood)[] Faces)
{
    /// <summary>When the near hand lies before the face, not behind the chin.</summary>
    public (float From, float Until) BeforeFace { get; private init; }

    /// <summary>What the near hand holds; none is empty.</summary>
    public string? Tool { get; private init; }

    public static IReadOnlyDictionary<string, SmallMotion> Pages { get; } = ReadAll();

    /// <summary>The same in another time, so that two who do it are not in step.</summary>
    public SmallMotion Lasting(float seconds)
    {
        float faster = Length / seconds;
        return new SmallMotion(seconds, time => At(time * faster), [.. Faces.Select(face => (face.From / faster, face.Mood))])
        {
            BeforeFace = (BeforeFace.From / faster, BeforeFace.Until / faster), Tool = Tool,
        };
    }

    /// <summary>The same in another posture.</summary>
    public SmallMotion Held(float lean, float head) => this with
    {
        At = time =>
        {
            SmallPose pose = At(time);
            pose[Move.Lean] += lean;
            pose[Move.Head] += head;
            return pose;
        },
    };

    private static Dictionary<string, SmallMotion> ReadAll()
    {
        var motions = new Dictionary<string, SmallMotion>();
        foreach (string page in EmbeddedText.Read("small/motions.txt").Split("motion ", StringSplitOptions.RemoveEmptyEntries))
        {
            string[] lines = TraitsReader.Lines(page), title = lines[0].Split(' ');
            motions.Add(title[0], Read(float.Parse(title[1], CultureInfo.InvariantCulture), lines[1..]));
        }

        return motions;
    }

    private static SmallMotion Read(float length, string[] lines)
    {
        var curves = new List<(Move Move, Curve Curve)>();
        (float, string?)[] faces = [(0, null)];
        (float, float) beforeFace = default;
        string? tool = null;
        foreach (string line in lines)
        {
            string[] words = line.Split(' ', 2);
            if (words[0] == "Face") faces = [.. words[1].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(FaceOf)];
            else if (words[0] == nameof(BeforeFace)) beforeFace = words[1].Split(' ') is [var from, var until] ? (Number(from), Number(until)) : throw new FormatException(line);
            else if (words[0] == nameof(Tool)) tool = SmallPart.Tools.Contains(words[1]) ? words[1] : throw new InvalidDataException($"Nobody has painted a small \"{words[1]}\".");
            else curves.Add((Enum.Parse<Move>(words[0]), Curve.Parse(words[1])));
        }

        return new SmallMotion(length, time =>
        {
            var pose = new SmallPose();
            foreach ((Move move, Curve curve) in curves) pose[move] = curve.At(time);
            Stand(ref pose, Move.StepNear);
            Stand(ref pose, Move.StepFar);
            return pose;
        }, faces) { BeforeFace = beforeFace, Tool = tool };

        static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
    }

    /// <summary>Pages tell where a foot stands; who lifts a heel stays on their toes.</summary>
    private static void Stand(ref SmallPose pose, Move step) => pose.Put(step, SmallFoot.Standing(pose[step], pose[step + 2], pose[step + 1]));

    private static (float, string?) FaceOf(string key)
    {
        string[] parts = key.Split(':');
        if (parts[1] != "calm" && !SmallPart.Moods.Contains(parts[1])) throw new InvalidDataException($"There is no small face \"{parts[1]}\".");
        return (float.Parse(parts[0], CultureInfo.InvariantCulture), parts[1] == "calm" ? null : parts[1]);
    }
}
