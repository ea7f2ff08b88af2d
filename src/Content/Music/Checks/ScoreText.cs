/*
 * Prints each section's kind and start, then a line for each bar with its number counted from
 * zero, the chord at its first step and the sung notes that begin in it.
 */
using System.Text;

namespace Velmo.Content.Music;

/// <summary>A score as lines of text, bar by bar.</summary>
internal static class ScoreText
{
    public static string Write(Score score)
    {
        var text = new StringBuilder();
        foreach (Section section in score.Sections)
        {
            text.AppendLine($"{section.Kind} {section.Time:0.00} s");
            for (int bar = 0; bar < section.Bars; bar++)
            {
                int step = section.Step + bar * Score.StepsPerBar;
                text.Append($"  {step / Score.StepsPerBar,3} {score.ChordAt(step).Chord.Name,-7}");
                foreach ((Note note, string syllable) in score.Voice)
                {
                    // A note held over a bar line appears only where it starts. Octaves count so
                    // that pitch 60 gives 60 / 12 - 1 = 4.
                    if (note.Step >= step && note.Step < step + Score.StepsPerBar)
                        text.Append($" {note.Step - step}:{PitchName.Of(note.Pitch)}{note.Pitch / 12 - 1}/{note.Steps}{syllable}");
                }

                text.AppendLine();
            }
        }

        return text.ToString();
    }
}
