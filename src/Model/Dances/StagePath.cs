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
        Way way = WayAt(time, out float beat);
        Vector2 place = Formation.Between(way.From.Place, way.To.Place, beat, way.Beats) * scale;
        return new Standing(place, float.Lerp(way.From.Turn, way.To.Turn, Ease(beat / way.Beats)) + HeadingAt(time) + SpinAt(time));
    }

    /// <summary>Whoever has far to go turns towards it, but never away from the crowd: degrees to the left.</summary>
    public float HeadingAt(double time)
    {
        const float most = 58, near = 0.7f, far = 1.6f;
        Way way = WayAt(time, out float beat);
        Vector2 ahead = way.To.Place - way.From.Place;
        float length = ahead.Length(), sets = Ease(beat), arrives = Ease((way.Beats - beat) / 1.5f);
        return length <= near ? 0 : -ahead.X / length * most * Ease((length - near) / (far - near)) * MathF.Min(sets, arrives);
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

    private Way WayAt(double time, out float beat)
    {
        int i = ways.Count - 1;
        while (ways[i].Start > time) i--;
        beat = (float)Math.Min((time - ways[i].Start) / ways[i].Beat, ways[i].Beats);
        return ways[i];
    }

    private static float Ease(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    private readonly record struct Way(double Start, double Beat, float Beats, Standing From, Standing To);
}
