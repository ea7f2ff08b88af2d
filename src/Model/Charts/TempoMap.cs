using Kt;

namespace Velmo;

/// <summary>Turns places in a chart into seconds and back.</summary>
public sealed class TempoMap(IReadOnlyList<BPMEvent> bpms)
{
    /// <summary>The parts of a bar that a place found from its time counts in.</summary>
    public const int Beat8 = 8;

    public IReadOnlyList<BPMEvent> Bpms => bpms;

    /// <summary>Seconds from the start of bar 0. Places before the first tempo go by that one.</summary>
    public float GetTimeFromBar(int bar, float barProgress)
    {
        if (WarnIfEmpty()) return 0;
        var place = new MusicScoreInfo { bar = bar, barProgress = barProgress };
        int i = 0;
        while (i + 1 < bpms.Count && !MusicScoreInfo.GreaterEqual(place, bpms[i + 1].musicScoreInfo)) i++;
        MusicScoreInfo from = bpms[i].musicScoreInfo;
        return from.time + (bpms[i].SecondsPerBar * (bar - from.bar)) + (bpms[i].SecondsPerBar * (barProgress - from.barProgress));
    }

    public MusicScoreInfo GetMusicScoreInfoFromTime(float time)
    {
        WarnIfEmpty();
        for (int i = bpms.Count - 1; i >= 0; i--)
        {
            MusicScoreInfo from = bpms[i].musicScoreInfo;
            if (from.time > time) continue;
            float bars = from.barProgress + ((time - from.time) / bpms[i].SecondsPerBar);
            float whole = MathF.Floor(bars);
            return new MusicScoreInfo
            {
                bar = from.bar + (int)whole, rhythm = (int)MathF.Floor(bars * Beat8) % Beat8,
                beat = Beat8, barProgress = bars - whole, time = time,
            };
        }

        return new MusicScoreInfo { beat = Beat8, time = time };
    }

    /// <summary>A part of a bar, with its time.</summary>
    public MusicScoreInfo At(int bar, int rhythm, int beat)
    {
        float progress = (float)rhythm / beat;
        return new MusicScoreInfo { bar = bar, rhythm = rhythm, beat = beat, barProgress = progress, time = GetTimeFromBar(bar, progress) };
    }

    private bool WarnIfEmpty()
    {
        if (bpms.Count == 0) LogUtility.LogWarning("BPMイベントが１件も登録されていません.");
        return bpms.Count == 0;
    }
}
