/*
 * Mixes a song stem by stem into one sound. Add lets an instrument play into a shared buffer,
 * shapes and levels it there, then sums it into the mix and the sends for the rooms; AddRooms
 * turns those sends into reverb and echo, so it belongs after the last Add. ListenTo has to come
 * before both, because yielding stems and the echo read the curve it fills, which is 0 until then.
 * Faders and kick pumping are worked out from the score beforehand.
 */
namespace Velmo.Content.Music;

/// <summary>Where all stems of a song meet: each is brought to its loudness, moved by the faders and sent to the rooms.</summary>
internal sealed class Desk
{
    /// <summary>The loudness of the voice, from which all others are counted.</summary>
    private const double Reference = -22;

    /// <summary>
    /// Samples for each value of the control curves, one millisecond at 48,000 frames a second.
    /// Faders and Pump count in thousandths of a second and Echo divides by 48, so this can't
    /// change alone.
    /// </summary>
    private const int Step = 48;

    private readonly Score score;
    /// <summary>
    /// Scratch space that Add and LevelOver both clear and overwrite; its content lasts only until
    /// the next call of either.
    /// </summary>
    private readonly StereoSound stem;
    private readonly float[] room, plate, echo;
    private readonly float[] faders, pump, singing;

    /// <summary>
    /// Without keepStems, Audibility stays null and Stems empty, and Add then skips both.
    /// </summary>
    public Desk(Score score, bool keepStems)
    {
        this.score = score;
        int length = StereoSound.FrameAt(score.Length);
        Mix = new StereoSound(length);
        stem = new StereoSound(length);
        room = new float[length];
        plate = new float[length];
        echo = new float[length];
        singing = new float[length / Step + 1];
        faders = Faders(score, length / Step + 1);
        pump = Pump(score, length / Step + 1);
        if (!keepStems) return;
        Audibility = new Audibility();
        Stems = Enum.GetValues<StemKind>().ToDictionary(kind => kind, _ => new StereoSound(length));
    }

    public StereoSound Mix { get; }

    public Audibility? Audibility { get; }

    public Dictionary<StemKind, StereoSound> Stems { get; } = [];

    /// <summary>Tells everyone when the voice sounds.</summary>
    public void ListenTo(ReadOnlySpan<float> voice)
    {
        float level = 0;
        for (int i = 0; i < singing.Length; i++)
        {
            float peak = 0;
            for (int j = i * Step; j < Math.Min(voice.Length, (i + 1) * Step); j++) peak = Math.Max(peak, Math.Abs(voice[j]));
            float wanted = Math.Min(1, 2 * peak);
            // Rises within about 12 steps and falls over about 140, so short gaps between words
            // don't let the band jump back. After the voice's last sample the peak is 0 and the
            // level fades out.
            level += (wanted > level ? 0.08f : 0.007f) * (wanted - level);
            singing[i] = level;
        }
    }

    /// <summary>
    /// The level at which a voice stands clear of everything that was added before it, whatever the band plays.
    /// </summary>
    public double LevelOver(ReadOnlySpan<float> voice, double clearance)
    {
        stem.Clear();
        stem.Add(voice, 0, 1, 1);
        stem.Scale((float)Tone.Gain(Reference - Loudness.Measure(stem)));
        // The voice is measured at the reference loudness, so the result can serve as a channel's
        // Level: if it stands 2 dB clear there and 5 are asked for, this gives 3. Only what is
        // already in Mix counts.
        return clearance - Presence.Measure(stem, Mix).Middle;
    }

    /// <summary>
    /// The order matters: the cuts come before the loudness is measured, so what they remove
    /// doesn't count, and the sends come after the faders, so the rooms swell and fade with the
    /// stem.
    /// </summary>
    public void Add(Channel channel, Action<StereoSound> play)
    {
        stem.Clear();
        play(stem);
        Filter.HighPass(channel.LowCut).Run(stem);
        if (channel.HighCut > 0) Filter.LowPass(channel.HighCut).Run(stem);
        double loudness = Loudness.Measure(stem);
        // A nearly silent stem would be raised by 47 dB or more, so it is left out of the mix, the
        // rooms and the kept stems.
        if (loudness < -69) return;
        // Compressors thus meet each stem at the same loudness, however loudly its instrument
        // plays.
        stem.Scale((float)Tone.Gain(Reference - loudness));
        channel.Compressor?.Run(stem);
        if (channel.Wide) Widener.Run(stem, 1.9f, 0.8f);
        if (channel.Yields) Yield();
        // Makes up for what the compressor took: a stem that now measures -24 with a Level of -4
        // gets -4 + 2 = -2 dB. Without a compressor the Level is used as it is.
        Move(channel, (float)Tone.Gain(channel.Level + (channel.Compressor is null ? 0 : Reference - Loudness.Measure(stem))));
        Send(room, channel.Room);
        Send(plate, channel.Plate);
        Send(echo, channel.Echo);
        Mix.Add(stem, 1);
        if (!channel.Blends) Audibility?.Listen(channel.Name, stem);
        if (Stems.TryGetValue(channel.Kind, out StereoSound? kept)) kept.Add(stem, 1);
    }

    /// <summary>Adds a drum room, a large plate, and an echo in time.</summary>
    public void AddRooms(double beat)
    {
        new Reverb(0.42, 0.45, 0.35, 0.004).Run(room, Mix, 0.5f);
        new Reverb(1.7, 1, 0.45, 0.025).Run(plate, Mix, 0.35f);
        var open = new float[singing.Length];
        for (int i = 0; i < open.Length; i++) open[i] = 1 - 0.7f * singing[i];
        // Above 140 beats a minute the echo waits a whole beat, otherwise three quarters: 0.375 s
        // at 120. Full singing leaves 0.3 of it.
        Echo.Run(echo, Mix, beat < 60.0 / 140 ? beat : 0.75 * beat, 0.4f, open);
    }

    /// <summary>
    /// The rooms are fed in mono: half of each side, so a sound in the middle arrives with its full
    /// share, and what is opposite on both sides cancels out.
    /// </summary>
    private void Send(float[] target, double share)
    {
        if (share == 0) return;
        StereoSound.Add(stem.Left, target, 0, (float)share / 2);
        StereoSound.Add(stem.Right, target, 0, (float)share / 2);
    }

    /// <summary>
    /// Glides in a straight line to each step's value, since a jump from one step to the next would
    /// click.
    /// </summary>
    private void Move(Channel channel, float gain)
    {
        float last = gain * At(0);
        for (int i = 0; i < faders.Length; i++)
        {
            float next = gain * At(i), slope = (next - last) / Step;
            int end = Math.Min(stem.Length, (i + 1) * Step);
            for (int j = i * Step; j < end; j++)
            {
                last += slope;
                stem.Left[j] *= last;
                stem.Right[j] *= last;
            }

            last = next;
        }

        // The bass steps back only half as far: it carries a thin verse.
        float At(int i) => (channel.Kind == StemKind.Bass ? MathF.Sqrt(faders[i]) : faders[i]) * (channel.Ducks ? pump[i] : 1);
    }

    /// <summary>Takes up to 3.6 dB away around 1.7 kHz while someone sings.</summary>
    private void Yield()
    {
        var left = new SweptBand();
        var right = new SweptBand();
        left.Set(1700, 0.8);
        right.Set(1700, 0.8);
        for (int i = 0; i < stem.Length; i++)
        {
            float less = 0.34f * singing[i / Step];
            stem.Left[i] -= less * (float)left.Next(stem.Left[i]);
            stem.Right[i] -= less * (float)right.Next(stem.Right[i]);
        }
    }

    private static float[] Faders(Score score, int length)
    {
        var faders = new float[length];
        double level = 0;
        for (int i = 0; i < length; i++)
        {
            double time = i / 1000.0;
            // Relies on sections in order of time; whatever comes after the last one's end still
            // belongs to it.
            Section section = score.Sections.FirstOrDefault(section => time < section.EndTime) ?? score.Sections[^1];
            double wanted = section.Kind switch
            {
                SectionKind.Intro => -1.5,
                SectionKind.Verse => -2.2,
                SectionKind.Build => -1.6,
                // A bridge begins far away and comes nearer.
                SectionKind.Contrast => -3.5 + 2.5 * (time - section.Time) / (section.EndTime - section.Time),
                SectionKind.Last when time < score.TimeOfBar(section.FirstBar + score.Page.Hush) => -2,
                SectionKind.Last => 0.8,
                _ => 0,
            };
            // Moves at most 0.02 dB a step, or 20 dB a second: from -2 to 0.8 takes 140 ms. The
            // first step starts right at its level.
            level = i == 0 ? wanted : level + Math.Clamp(wanted - level, -0.02, 0.02);
            faders[i] = (float)Tone.Gain(level);
        }

        // The last chord leaves slowly.
        for (int i = 1; i <= Math.Min(length, 1800); i++) faders[^i] *= i / 1800f;
        return faders;
    }

    private static float[] Pump(Score score, int length)
    {
        var pump = new float[length];
        Array.Fill(pump, 1);
        foreach (DrumHit hit in score.Drums)
        {
            if (hit.Drum != Drum.Kick) continue;
            int at = (int)(hit.Time * 1000);
            // Begins 3 ms early, so that the way is already clear when the kick strikes. After 400
            // ms less than a hundredth of the dip is left.
            for (int i = Math.Max(0, at - 3); i < Math.Min(length, at + 400); i++)
            {
                double deep = i < at ? (i - at + 3) / 3.0 : Tone.Decay(i - at, 85);
                // Where kicks overlap the deeper dip wins; they don't add up. With a Pumping of
                // 0.5 and full strength the gain is 0.5 at the hit and about 0.82 after 85 ms.
                pump[i] = Math.Min(pump[i], (float)(1 - score.Page.Style.Pumping * hit.Strength * deep));
            }
        }

        return pump;
    }
}
