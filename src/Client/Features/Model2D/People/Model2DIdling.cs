namespace Velmo;

/// <summary>
/// How somebody stands when nothing happens. It is added to whatever else they do, so that nobody freezes at the end of a motion. With music it
/// follows the beat.
/// </summary>
internal sealed class Model2DIdling
{
    private readonly (PuppetValue Value, Curve Curve)[] curves;
    private readonly float length;
    private float time;

    /// <summary>It begins anywhere: no two people move in step.</summary>
    public Model2DIdling(Clip clip, Puppet model)
    {
        curves = [.. clip.Tracks.Select(track => (Value: model.Find(track.Property), Curve: track.Curves[0]))
            .Where(static it => it is { Value: not null, Curve: not null }).Select(static it => (it.Value!, it.Curve!))];
        length = MathF.Max(clip.Length, 0.01f);
        time = RandomNumbers.General.Range(0f, length);
    }

    public void Add()
    {
        time = (time + Step()) % length;
        foreach ((PuppetValue value, Curve curve) in curves) value.Value += curve.At(time) - value.Parameter.Rest;
    }

    /// <summary>
    /// A pass lasts 8, 16 or 32 beats: rather longer than its own time than much shorter. Whoever is beside the beat draws nearer, without a jump.
    /// </summary>
    private float Step()
    {
        if (!SoundManager.ExistsInstance || SoundManager.Instance is not { HeardBeats: { } heard, Interval4Beat: var interval }) return Time.DeltaTime;
        float beat = length / MathF.Pow(2, MathF.Ceiling(MathF.Log2(length / interval) - 0.25f));
        double late = heard - time / beat;
        return beat * Time.DeltaTime * (1 / interval + (float)(late - Math.Round(late)));
    }
}
