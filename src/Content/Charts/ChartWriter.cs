using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Makes the charts of a song from its own notes, so that the hands play the music.</summary>
internal sealed class ChartWriter
{
    /// <summary>Seconds of the recording in which the player reads the song's title.</summary>
    public const double Quiet = 10;

    /// <summary>The first live begins in the middle of its song, with some words before it.</summary>
    public const double TutorialQuiet = 99;

    /// <summary>The weight from which on a moment is played, at most, and how finely that is set.</summary>
    private const double Heaviest = 2.4, Finest = 0.02;

    /// <summary>How much a hand wants a note that it has learnt.</summary>
    private const double Known = 4;

    private readonly Score score;
    private readonly List<Moment> moments;
    private readonly Refrains refrains;

    private ChartWriter(Score score, double quiet)
    {
        this.score = score;
        moments = Moments.Of(score).FindAll(moment => moment.Time >= quiet);
        refrains = new Refrains(score, quiet);
    }

    /// <param name="quiet">Seconds of the recording before the first note.</param>
    public static string Write(Score score, ChartLimits limits, double quiet = Quiet) => new ChartWriter(score, quiet).Write(limits);

    private string Write(ChartLimits limits)
    {
        ChartTaste taste = TasteOf(limits);
        NotePicker picker = PickerOf(limits, taste);
        List<PlannedNote> notes = picker.Pick(moments);
        AssignHands(notes, [.. notes.Select(picker.PressOf)], new TwoHands(limits.Hands, limits.SameHand));
        new LanePlanner(score, limits, taste, refrains).Place(notes);
        return new ChartText(score).Write(notes, ChartEvents.Of(score, notes[0].Step));
    }

    private NotePicker PickerOf(ChartLimits limits, ChartTaste taste) => new(score, limits, taste, refrains);

    /// <summary>
    /// From the gentlest chart to the hardest it is the same step each time, whatever the song: those between hear as much as that takes.
    /// </summary>
    private ChartTaste TasteOf(ChartLimits limits)
    {
        ChartTaste taste = ChartTaste.Of(limits.Difficulty);
        ChartLimits gentlest = ChartLimits.All[0], hardest = ChartLimits.All[^1];
        if (limits == gentlest || limits == hardest) return taste;

        double few = CountOf(gentlest, ChartTaste.Of(gentlest.Difficulty)), many = CountOf(hardest, ChartTaste.Of(hardest.Difficulty));
        double wanted = few * Math.Pow(many / few, (double)(limits.Difficulty - gentlest.Difficulty) / (hardest.Difficulty - gentlest.Difficulty));
        double low = 0, high = Heaviest;
        while (high - low > Finest)
        {
            taste = taste with { LeastWeight = (low + high) / 2 };
            if (CountOf(limits, taste) > wanted) low = taste.LeastWeight;
            else high = taste.LeastWeight;
        }

        return taste;
    }

    private int CountOf(ChartLimits limits, ChartTaste taste) => PickerOf(limits, taste).Pick(moments).Count;

    /// <summary>Whoever has learnt a bar plays it again with the same hands.</summary>
    private void AssignHands(List<PlannedNote> notes, Press[] presses, TwoHands player)
    {
        int[] hands = Play();
        var learnt = new Dictionary<(int Step, bool IsSecond), int>();
        for (int i = 0; i < notes.Count; i++)
        {
            var place = (refrains.FirstOf(notes[i].Step), i > 0 && notes[i - 1].Step == notes[i].Step);
            if (learnt.TryAdd(place, hands[i])) continue;
            presses[i] = presses[i] with { Wish = learnt[place] == TwoHands.Right ? Known : 1 - Known };
        }

        hands = Play();
        for (int i = 0; i < notes.Count; i++) notes[i].Hand = hands[i];

        int[] Play() => player.Play(presses) ?? throw new InvalidOperationException($"{score.Page.Name}: no hands can play {notes.Count} notes");
    }
}
