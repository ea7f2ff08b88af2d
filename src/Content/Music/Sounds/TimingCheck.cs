namespace Velmo.Content.Music;

/// <summary>For setting one's own delay: three soft beats and a bright one, four times, at 130 a minute.</summary>
internal static class TimingCheck
{
    private const double Beat = 60.0 / 130;
    private const int Beats = 16;

    /// <summary>Seconds that leave room for a late hand.</summary>
    private const double After = 0.6;

    public static GameSound Make()
    {
        var stem = new StereoSound(StereoSound.FrameAt(Beats * Beat + After));
        var kit = new DrumKit();
        float[] soft = Chime.Ring("D5", 0, -4, 0.05), bright = Chime.Ring("A5", 0, 4, 0.07);
        for (int i = 0; i < Beats; i++)
        {
            bool counts = i % 4 == 3;
            int at = StereoSound.FrameAt(i * Beat);
            kit.Play(new DrumHit(0, i * Beat, Drum.Kick, counts ? 0.5f : 0.25f), stem);
            if (!counts) kit.Play(new DrumHit(0, i * Beat, Drum.Hat, 0.2f), stem);
            stem.Add(counts ? bright : soft, at, 1, 1);
        }

        return GameSound.Stereo(Fanfare.Scale(stem, -8));
    }
}
