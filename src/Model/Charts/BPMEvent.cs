namespace Velmo;

/// <summary>A change of tempo: beats per minute from this place on.</summary>
public readonly record struct BPMEvent(MusicScoreInfo musicScoreInfo, float bpm)
{
    public float SecondsPerBar => 240 / bpm;
}
