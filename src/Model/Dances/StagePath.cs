namespace Velmo;

/// <summary>Where somebody is on the stage through a whole song, and how they are turned.</summary>
internal sealed class StagePath
{
    private readonly List<Way> ways = [];
    private readonly List<(double Start, double End, float Degrees)> spins = [];
    private Standing last;

    /// <param name="scale">What a metre of the stage is in the model.</param>
    public StagePath(IReadOnlyList<DancePhrase> phrases, float scale)
    {
        last = new Standing(phrases.Count > 0 ? (phrases[0].At ?? default) * scale : default, phrases.Count > 0 ? phrases[0].Toward ?? 0 : 0);
        ways.Add(new Way(double.MinValue, double.MinValue, last, last));
        foreach (DancePhrase phrase in phrases)
        {
            var next = new Standing(phrase.At * scale ?? last.Place, phrase.Toward ?? last.Turn);
            if (next == last) continue;
            // One beat to get ready, one to have arrived.
            ways.Add(new Way(phrase.Start + Math.Min(0.5 * phrase.Beat, phrase.Length / 4), phrase.End - Math.Min(phrase.Beat, phrase.Length / 4), last, next));
            last = next;
        }
    }

    public void AddSpin(double start, double end, float degrees) => spins.Add((start, end, degrees));

    public Standing At(double time)
    {
        int i = ways.Count - 1;
        while (ways[i].Start > time) i--;
        Way way = ways[i];
        float share = way.End > way.Start ? Ease((float)((time - way.Start) / (way.End - way.Start))) : 1, turn = float.Lerp(way.From.Turn, way.To.Turn, share);
        return new Standing(Vector2.Lerp(way.From.Place, way.To.Place, share), turn + SpinAt(time));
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

    private readonly record struct Way(double Start, double End, Standing From, Standing To);
}
