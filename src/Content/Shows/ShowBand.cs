/*
 * Mixes one short piece of sound out of parts that are plucked, rung, sung or blown at given
 * times. A caller makes a band, adds its parts in whatever order it likes, and calls Finish once.
 * The parts meet in two shared stereo buffers, and only what lies in the hall buffer is sent to
 * the reverb. Finish mixes both into near and hands out that very buffer, so a second call would
 * add the hall and its echo again.
 */
using Velmo.Content.Music;

namespace Velmo.Content.Shows;

/// <summary>What the shows of cards sound with: strings, bells, breath, glass and water, some of them close and most in a hall. Times are seconds.</summary>
internal sealed class ShowBand(double length)
{
    private static readonly PluckedString HarpString = new(0.24, 3.2, 0.4, 0.2), SteelString = new(0.13, 3.4, 0.4, 0.12), LowString = new(0.36, 3.4, 0.4, 0.24);

    /// <summary>
    /// Finish walks both with one index, so they must be equally long. Only Thump writes to near,
    /// which keeps it out of the reverb.
    /// </summary>
    private readonly StereoSound near = new(StereoSound.FrameAt(length)), hall = new(StereoSound.FrameAt(length));

    /// <param name="place">From −1, left, to 1.</param>
    public void Harp(int pitch, double time, double strength, double place = 0) => Pluck(HarpString, pitch, time, strength, place);

    public void Steel(int pitch, double time, double strength, double place = 0) => Pluck(SteelString, pitch, time, strength, place);

    public void Low(int pitch, double time, double strength, double place = 0) => Pluck(LowString, pitch, time, strength, place);

    /// <summary>Low and steel strings struck as one, from the lowest to the highest.</summary>
    /// <param name="gap">Seconds between two of them.</param>
    public void Strum(string notes, double time, double gap, double strength)
    {
        int[] chord = Pitches(notes);
        // Nothing is sorted here: the first two names get low strings, and time and place follow
        // the order of the text. Five notes stand at −0.4, −0.2, 0, 0.2 and 0.4.
        for (int i = 0; i < chord.Length; i++)
            Pluck(i < 2 ? LowString : SteelString, chord[i], time + gap * i, strength, (i - (chord.Length - 1) / 2.0) / chord.Length);
    }

    /// <param name="fall">Seconds in which it falls to 1/e.</param>
    public void Ring(int pitch, double time, double level, double fall, double place = 0) => Add(hall, Bell.Ring(Tone.Frequency(pitch), 0.7, fall), time, level, place);

    public void Pad(string notes, double from, double until, double level) => Pad(hall, notes, from, until, level);

    /// <summary>A pad and some low strings as one hears them with the ears under water.</summary>
    public void Below(string pad, string strings, double from, double until, double level)
    {
        // It needs a buffer of its own, because the filter would otherwise dull all that already
        // sounds in the hall.
        var below = new StereoSound(near.Length);
        Pad(below, pad, from, until, level);
        int[] pitches = Pitches(strings);
        for (int i = 0; i < pitches.Length; i++) Add(below, LowString.Pluck(Tone.Frequency(pitches[i]), 0.5, pitches[i]), from + 0.1 + 0.1 * i, 0.31, 0);
        Filter.LowPass(900).Run(below);
        hall.Add(below, 1);
    }

    public void Sing(string note, double from, double until, double level, int singer)
    {
        // The note carries its own times and the voice is as long as the hall, so it is added from
        // frame 0.
        float[] voice = Take.Sing([new SungNote(new Note(0, 4, from, until, PitchName.ParseWithOctave(note), 0.8f), "a")], Singer.Of(singer), singer, hall.Length, breathes: false);
        hall.Add(voice, 0, (float)level, (float)level);
    }

    /// <summary>Moving air: noise in a band that slides from one height to another.</summary>
    public void Air(double from, double until, double low, double high, double level, double sharpness)
    {
        foreach (float[] side in new[] { hall.Left, hall.Right })
        {
            // Each side has its own seed; with one seed for both, the same noise would come from
            // left and right.
            var noise = new Noise(side == hall.Left ? 5 : 6);
            var band = new SweptBand();
            // Air that would blow past the end is cut, and its whole slide and swell are squeezed
            // into the frames that remain.
            int first = StereoSound.FrameAt(from), count = Math.Min(StereoSound.FrameAt(until - from), side.Length - first);
            for (int i = 0; i < count; i++)
            {
                double share = (double)i / count, swell = Tone.Sine(share / 2);
                // The band slides by equal ratios, not equal steps: from 900 to 4200 it is near
                // 1944 halfway. It is set anew only every 32 frames, and both heights must be
                // above zero.
                if (i % 32 == 0) band.Set(low * Tone.PowerOf2(share * Tone.Log2(high / low)), sharpness);
                side[first + i] += (float)(band.Next(noise.Next()) * level * swell * swell);
            }
        }
    }

    /// <summary>One feels it more than one hears it.</summary>
    public void Thump(double time, double pitch, double level)
    {
        var sound = new float[StereoSound.FrameAt(0.9)];
        double turn = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double at = (double)i / StereoSound.Rate;
            // The frequency falls from 1.92 times the pitch towards 0.62 times, for 74 from about
            // 142 to 46 Hz. Since it changes all the time, the phase is summed up frame by frame.
            turn += (pitch * 0.62 + pitch * 1.3 * Tone.Decay(at, 0.035)) / StereoSound.Rate;
            sound[i] = (float)(Tone.Sine(turn) * Tone.Decay(at, 0.2) * Math.Min(1, at / 0.002));
        }

        Add(near, sound, time, level, 0);
    }

    /// <summary>Something round falls into deep water.</summary>
    public void Drop(double time, double pitch, double level, double place)
    {
        var sound = new float[StereoSound.FrameAt(0.22)];
        double turn = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double at = (double)i / StereoSound.Rate;
            // Here the frequency rises while the sound dies: a pitch of 420 starts at 336 Hz and
            // would reach 798 after 0.22 seconds.
            turn += pitch * (0.8 + 5 * at) / StereoSound.Rate;
            sound[i] = (float)(Tone.Sine(turn) * Tone.Decay(at, 0.035) * Math.Min(1, at / 0.003));
        }

        Add(hall, sound, time, level, place);
    }

    /// <summary>Glass: small bells in no key, the loudest first.</summary>
    public void Crack(double time, double level, int pieces)
    {
        // The seed is the number of pieces, so equal numbers break in the same pattern.
        var dice = new Noise(pieces);
        for (int i = 0; i < pieces; i++)
        {
            // Squaring crowds the pieces towards the start, and few pieces scatter less: the last
            // of 5 comes at most 0.165 seconds late, the last of 34 at most 0.83.
            double dust = Chance(), late = i == 0 ? 0 : 0.5 * dust * dust * Math.Min(1, pieces / 20.0) + 0.01 * i;
            Add(hall, Bell.Ring(2100 + 4800 * Chance(), 1, 0.05 + 0.12 * Chance()), time + late, level * (i == 0 ? 0.5 : 0.2), Chance() * 1.6 - 0.8);
        }

        var snap = new float[StereoSound.FrameAt(0.05)];
        for (int i = 0; i < snap.Length; i++) snap[i] = dice.Next() * (float)Tone.Decay((double)i / StereoSound.Rate, 0.006);
        Add(hall, snap, time, level * 0.5, 0);

        double Chance() => (dice.Next() + 1) / 2;
    }

    /// <summary>All of it together in its hall. The last part fades, so that nothing breaks off.</summary>
    /// <param name="room">How much of the hall is heard.</param>
    /// <param name="fade">Seconds.</param>
    public StereoSound Finish(double level, float room = 0.34f, double fade = 0.6)
    {
        var send = new float[near.Length];
        for (int i = 0; i < send.Length; i++) send[i] = 0.5f * (hall.Left[i] + hall.Right[i]);
        near.Add(hall, 1);
        new Reverb(2.3, 1, 0.42, 0.02).Run(send, near, room);
        Filter.HighPass(28).Run(near);
        near.Scale((float)Tone.Gain(level));
        // The limiter comes after the gain, so that a louder level cannot lift the peaks over its
        // ceiling again.
        Limiter.Run(near, -1.5);
        int last = StereoSound.FrameAt(fade);
        // Counted from the end backwards, so the very last frame becomes zero. The fade must not
        // be longer than the band, or the index runs out of the buffer.
        for (int i = 0; i < last; i++)
        {
            near.Left[^(i + 1)] *= (float)i / last;
            near.Right[^(i + 1)] *= (float)i / last;
        }

        return near;
    }

    public static int[] Pitches(string notes) => [.. notes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(PitchName.ParseWithOctave)];

    private static void Pad(StereoSound to, string notes, double from, double until, double level)
    {
        // The instrument finishes on a buffer that holds nothing but this pad, and the level then
        // scales the pad alone.
        var own = new StereoSound(to.Length);
        Instrument strings = Instruments.Create(Timbre.Strings);
        int step = 0;
        foreach (int pitch in Pitches(notes)) strings.Play(new Note(step++, 4, from, until, pitch, 0.7f), own);
        strings.Finish(own);
        to.Add(own, (float)level);
    }

    /// <summary>
    /// The last number varies with pitch and hundredths of a second, 1972 for pitch 62 at 0.5.
    /// Strength counts twice, in the pluck itself and in its level.
    /// </summary>
    private void Pluck(PluckedString string_, int pitch, double time, double strength, double place) =>
        Add(hall, string_.Pluck(Tone.Frequency(pitch), strength, pitch * 31 + (int)(time * 100)), time, strength * 0.62, place);

    private static void Add(StereoSound to, float[] sound, double time, double level, double place)
    {
        place = Math.Clamp(place, -0.9, 0.9);
        // The squares of both sides add up to the square of the level, so a sound keeps its power
        // wherever it stands: 0.707 each in the middle.
        to.Add(sound, StereoSound.FrameAt(time), (float)(level * Math.Sqrt((1 - place) / 2)), (float)(level * Math.Sqrt((1 + place) / 2)));
    }
}
