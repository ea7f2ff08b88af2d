namespace Velmo;

/// <summary>
/// Reads steps:
/// <code>
/// wave: 2 flowing bounce 1.2
///   0  hips 14 0 0; turn 0 4 8; chest -3 6 -22; left wing; right up; feet 14 0 20
///   1  hips 0 -5 0; hands high
/// </code>
/// The first line says how many beats the moments below it take: they are mirrored, then repeated until eight beats are full; "plain" repeats them
/// as they are, "inwards" turns what is written to the left to the middle of the stage, "holds"
/// keeps its end instead of beginning again, "handed" is never mirrored, since an instrument has a left and a right. Lengths are centimetres of somebody who is 165 cm tall.
/// </summary>
internal sealed class StepReader(IReadOnlyDictionary<string, HandSpot> spots)
{
    private const float Centimetre = 1 / 165f;

    /// <summary>Places of hands are written in arm's lengths, but those of things in centimetres.</summary>
    public static float UnitOf(HandAnchor from) => from is HandAnchor.Body or HandAnchor.Floor ? Centimetre : 1;

    /// <exception cref="FormatException">A line is damaged; the text names it.</exception>
    public IEnumerable<DanceStep> Read(string text)
    {
        string? head = null;
        List<StepMoment> moments = [];
        foreach (string line in StepLibrary.Lines(text))
        {
            if (line[0] == ' ')
            {
                moments.Add(ReadMoment(line));
                continue;
            }

            if (head is not null) yield return Build(head, moments);
            (head, moments) = (line, []);
        }

        if (head is not null) yield return Build(head, moments);
    }

    private DanceStep Build(string head, List<StepMoment> moments)
    {
        string[] words = head.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries);
        float length = StepLibrary.Number(words[1]);
        Manner manner = words.Contains("flowing") ? Manner.Flowing : words.Contains("sharp") ? Manner.Sharp : Manner.Lively;
        int bounce = Array.IndexOf(words, "bounce");
        List<StepMoment> all = [];
        for (int i = 0; i * length < DanceStep.Beats; i++)
        {
            bool isMirrored = i % 2 == 1 && !words.Contains("plain");
            all.AddRange(moments.Select(moment => (isMirrored ? moment.Mirrored() : moment) with { Beat = moment.Beat + i * length }));
        }

        all[0] = Resting(all[0]);
        return new DanceStep(words[0], all)
        {
            Manner = manner,
            Bounce = (bounce < 0 ? 1.5f : StepLibrary.Number(words[bounce + 1])) * Centimetre,
            LooksInwards = words.Contains("inwards"),
            Holds = words.Contains("holds"),
            IsHanded = words.Contains("handed"),
        };
    }

    /// <summary>A step begins with all parts somewhere: what its first moment does not name rests.</summary>
    private StepMoment Resting(StepMoment moment)
    {
        var hand = new HandMark(spots["down"], default, HandForm.Relaxed);
        var foot = new FootMark(default, 10, 0, 0);
        return moment with
        {
            Hips = moment.Hips ?? default(Vector3), Seat = moment.Seat ?? 0, HipTurn = moment.HipTurn ?? default(Vector3), Chest = moment.Chest ?? default(Vector3), Head = moment.Head ?? default(Vector3),
            Left = moment.Left ?? hand, Right = moment.Right ?? hand, LeftFoot = moment.LeftFoot ?? foot, RightFoot = moment.RightFoot ?? foot, Look = moment.Look ?? "smile",
        };
    }

    private StepMoment ReadMoment(string line)
    {
        try
        {
            string[] words = line.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            var moment = new StepMoment(StepLibrary.Number(words[0]));
            foreach (string part in words[1].Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)) moment = ReadPart(moment, part.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            return moment;
        }
        catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
        {
            throw new FormatException($"\"{line.Trim()}\": {fault.Message}");
        }
    }

    private StepMoment ReadPart(StepMoment moment, string[] words) => words[0] switch
    {
        "hips" => moment with { Hips = Three(words) * Centimetre },
        "turn" => moment with { HipTurn = Three(words) },
        "seat" => moment with { Seat = StepLibrary.Number(words[1]) * Centimetre },
        "chest" => moment with { Chest = Three(words) },
        "head" => moment with { Head = Three(words) },
        "left" => moment with { Left = Hand(words) },
        "right" => moment with { Right = Hand(words) },
        "hands" => moment with { Left = Hand(words), Right = Hand(words) },
        "left-foot" => moment with { LeftFoot = Foot(words) },
        "right-foot" => moment with { RightFoot = Foot(words) },
        "feet" => moment with { LeftFoot = Foot(words), RightFoot = Foot(words) },
        "leap" => moment with { Leap = StepLibrary.Number(words[1]) * Centimetre },
        "spin" => moment with { Spin = StepLibrary.Number(words[1]) },
        "look" => moment with { Look = words[1] },
        _ => throw new FormatException($"\"{words[0]}\" is no part of a dancer"),
    };

    private static Vector3 Three(string[] words) => new(StepLibrary.Number(words[1]), StepLibrary.Number(words[2]), StepLibrary.Number(words[3]));

    /// <summary>A name, perhaps a place beside it, perhaps a form.</summary>
    private HandMark Hand(string[] words)
    {
        HandSpot spot = spots.GetValueOrDefault(words[1]) ?? throw new FormatException($"hands know no place \"{words[1]}\"");
        Vector3 beside = words.Length >= 5 ? new Vector3(StepLibrary.Number(words[2]), StepLibrary.Number(words[3]), StepLibrary.Number(words[4])) * UnitOf(spot.From) : default;
        return new HandMark(spot, beside, words.Length is 3 or 6 ? Enum.Parse<HandForm>(words[^1], ignoreCase: true) : spot.Form);
    }

    /// <summary>Outwards, ahead, toes; then perhaps the heel and how high it is lifted.</summary>
    private static FootMark Foot(string[] words) => new(
        new Vector2(StepLibrary.Number(words[1]), StepLibrary.Number(words[2])) * Centimetre, StepLibrary.Number(words[3]),
        words.Length > 4 ? StepLibrary.Number(words[4]) : 0, words.Length > 5 ? StepLibrary.Number(words[5]) * Centimetre : 0);
}
