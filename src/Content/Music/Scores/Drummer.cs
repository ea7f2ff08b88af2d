using Velmo.Shared;

namespace Velmo.Content.Music;

/// <summary>
/// Plays the style's grooves: every second bar answers the one before, with a fill every eighth and a crash where a chorus begins.
/// </summary>
internal sealed class Drummer
{
    /// <summary>Half a bar.</summary>
    private const int LongFill = Score.StepsPerBar / 2;

    private const int ShortFill = Score.StepsPerBeat;

    /// <summary>What the second bar adds to the first and the fourth to the third, on eighths, so that it swings too.</summary>
    private static readonly (int Kick, int Ghost)[] Answers = [(6, 10), (14, 6)];

    private readonly Score score;
    private readonly Style style;
    private readonly List<DrumHit> hits = [];
    private SeededRandom random;
    private int lastFill;

    public Drummer(Score score)
    {
        this.score = score;
        style = score.Page.Style;
        random = Composer.RandomFor(score.Page, "drums");
    }

    public List<DrumHit> Play()
    {
        foreach (Section section in score.Sections) PlaySection(section);
        hits.Sort((a, b) => a.Time.CompareTo(b.Time) is not 0 and var order ? order : a.Drum.CompareTo(b.Drum));
        return hits;
    }

    private void PlaySection(Section section)
    {
        if (section.Kind == SectionKind.End)
        {
            if (!score.IsHushed(section.Step)) PlayEnding(section);
            return;
        }

        if (section.IsChorus || section.Kind == SectionKind.Contrast) Hit(section.Step, Drum.Crash, score.IsHushed(section.Step) ? 0.5f : 1);

        if (section.Kind == SectionKind.Build) Hit(section.EndStep, Drum.Rise, 1);
        for (int bar = 0; bar < section.Bars; bar++)
        {
            int start = section.Step + bar * Score.StepsPerBar;
            bool waits = section.Kind == SectionKind.Intro && bar < section.Bars / 2;
            if (waits) continue;
            if (score.IsHushed(start)) PlayHush(start);
            else if (section.Kind == SectionKind.Build) PlayRoll(section, bar, start);
            else PlayBar(section, bar, start);
        }
    }

    private void PlayEnding(Section section)
    {
        for (int i = 0; i < style.Ending.Length; i++)
        {
            if (style.Ending[i] != 'X') continue;
            bool last = i == style.Ending.Length - 1;
            Hit(section.Step + i, Drum.Kick, 1);
            Hit(section.Step + i, last ? Drum.Crash : style.Snare, last ? 1 : 0.8f);
        }
    }

    private void PlayBar(Section section, int bar, int start)
    {
        Groove groove = section.IsChorus || section.Kind == SectionKind.Break ? style.Full : style.Light;
        // A verse moves on in its second half.
        string hats = section.Kind == SectionKind.Verse && bar >= section.Bars / 2 ? style.Full.Hats : groove.Hats;
        bool half = section.Kind == SectionKind.Contrast && bar < section.Bars / 2;
        int fill = half ? 0 : bar == section.Bars - 1 ? LongFill : bar % 8 == 7 ? ShortFill : 0;
        int answer = half || bar % 2 == 0 ? -1 : bar % 4 / 2;
        // The last chorus goes out with twice as many crashes.
        int crashes = section.Kind == SectionKind.Last && bar >= section.Bars / 2 ? 4 : 8;
        if (section.IsChorus && bar > 0 && (bar % crashes == 0 || bar == score.Page.Hush)) Hit(start, Drum.Crash, 0.7f);

        // Half of a chorus' phrase pulls the other half in with a short roll, where sixteenths are even.
        int roll = section.IsChorus && bar % 4 == 1 && fill == 0 && style.Swing.Steps != 2 ? Score.StepsPerBar - 3 : Score.StepsPerBar;
        int end = Score.StepsPerBar - fill;
        for (int i = 0; i < end; i++)
        {
            float kick = Groove.Strength(groove.Kick[i]);
            if (answer >= 0 && i == Answers[answer].Kick && kick == 0) kick = 0.7f;
            if (half && i > 0) kick = 0;
            if (kick > 0) Hit(start + i, Drum.Kick, kick);

            // In half time the snare waits for the third beat.
            float snare = half ? (i == 8 ? 0.8f : 0) : Groove.Strength(groove.Snare[i]);
            if (answer >= 0 && i == Answers[answer].Ghost && snare == 0) snare = section.Kind == SectionKind.Last ? 0.5f : 0.3f;
            if (i >= roll) snare = 0.5f + (0.1f * (i - roll));
            if (snare > 0) Hit(start + i, style.Snare, snare);
            bool opens = answer == 0 && i == 14 && style.Hats == Drum.Hat;
            PlayHat(start, i, half && i % 4 != 0 ? '.' : opens ? 'O' : hats[i]);
        }

        if (fill > 0) PlayFill(start + end, fill);
    }

    /// <summary>Only a pulse, and at the end the fill that lets everyone in again.</summary>
    private void PlayHush(int start)
    {
        bool last = !score.IsHushed(start + Score.StepsPerBar);
        for (int i = 0; i < Score.StepsPerBar - (last ? LongFill : 0); i += Score.StepsPerBeat) Hit(start + i, style.Hats, 0.5f);
        if (!last) return;
        PlayFill(start + Score.StepsPerBar - LongFill, LongFill);
        Hit(start + Score.StepsPerBar, Drum.Rise, 0.8f);
    }

    private void PlayHat(int start, int i, char sign)
    {
        float strength = Groove.Strength(sign);
        if (strength == 0) return;
        strength *= i % 4 == 0 ? 1 : i % 2 == 0 ? 0.8f : 0.55f;
        bool open = sign == 'O';
        Hit(start + i, open ? Drum.OpenHat : style.Hats, strength);
        if (style.Hats == Drum.Ride && i % 8 == 4) Hit(start + i, Drum.Hat, 0.6f);
    }

    private void PlayFill(int start, int length)
    {
        // Never the same twice in a row.
        lastFill = (lastFill + random.Next(1, style.Fills.Count)) % style.Fills.Count;
        string fill = style.Fills[lastFill][^length..];
        for (int i = 0; i < fill.Length; i++)
        {
            float growing = 0.7f + 0.3f * i / fill.Length;
            switch (fill[i])
            {
                case 'S': Hit(start + i, style.Snare, growing); break;
                case 's': Hit(start + i, style.Snare, 0.45f * growing); break;
                case 'H': Hit(start + i, Drum.HighTom, growing); break;
                case 'L': Hit(start + i, Drum.LowTom, growing); break;
            }
        }

        Hit(start, Drum.Kick, 0.8f);
    }

    /// <summary>Quarters, then eighths, then sixteenths, ever louder.</summary>
    private void PlayRoll(Section section, int bar, int start)
    {
        for (int i = 0; i < Score.StepsPerBar; i++)
        {
            double place = (bar + i / 16.0) / section.Bars;
            int every = place < 0.375 ? 4 : place < 0.75 ? 2 : 1;
            if (score.IsSilent(start + i)) continue;
            if (i % 4 == 0) Hit(start + i, Drum.Kick, 0.75f);
            if (i % every == 0) Hit(start + i, style.Snare, (float)(0.25 + 0.6 * place) * (i % 4 == 0 ? 1 : 0.75f));
        }
    }

    private void Hit(int step, Drum drum, float strength)
    {
        // Ghosts and hats stray; what a hand will play stays in its place.
        bool strays = strength < 0.5f || drum is Drum.Hat or Drum.Ride or Drum.Shaker;
        double delay = strays ? (random.NextFloat() - 0.5) * 2 * style.Looseness / 1000 : 0;
        hits.Add(new DrumHit(step, score.Tempo.TimeOf(step) + delay, drum, strength));
    }
}
