namespace Velmo;

/// <summary>Where somebody is on the stage through a whole song, and how they are turned.</summary>
internal sealed class StagePath
{
    private readonly List<Way> ways = [];
    private readonly List<(double Start, double End, float Degrees)> spins = [];
    private readonly float scale;

    /// <param name="scale">What a metre of the stage is in the model.</param>
    public StagePath(IReadOnlyList<DancePhrase> phrases, float scale)
    {
        this.scale = scale;
        Standing last = phrases.Count > 0 ? new Standing(phrases[0].At ?? default, phrases[0].Toward ?? 0) : default;
        ways.Add(new Way(double.MinValue, 1, 1, last, last));
        foreach (DancePhrase phrase in phrases)
        {
            var next = new Standing(phrase.At ?? last.Place, phrase.Toward ?? last.Turn);
            if (next == last) continue;
            ways.Add(new Way(phrase.Start, phrase.Beat, phrase.Beats, last, next));
            last = next;
        }
    }

    public void AddSpin(double start, double end, float degrees) => spins.Add((start, end, degrees));

    public Standing At(double time)
    {
        int i = ways.Count - 1;
        while (ways[i].Start > time) i--;
        Way way = ways[i];
        float beat = (float)Math.Min((time - way.Start) / way.Beat, way.Beats);
        return new Standing(Formation.Between(way.From.Place, way.To.Place, beat, way.Beats) * scale, float.Lerp(way.From.Turn, way.To.Turn, Ease(beat / way.Beats)) + SpinAt(time));
    }

    /// <summary>A whole turn ends where it began, so only the one that goes on now counts.</summary>
    public float SpinAt(double time)
    {
        for (int i = 0; i < spins.Count; i++)
        {
            (double start, double end, float degrees) = spins[i];
            if (time > start && time < end) return degrees * Ease((float)((time - start) / (end - start)));
        }

        return 0;
    }

    private static float Ease(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    private readonly record struct Way(double Start, double Beat, float Beats, Standing From, Standing To);
}
