/*
 * Writes the stage effects of a song as a timeline with one track for each effect, and lists the
 * embedded files that go beside it. Write goes through a small table of name, seconds and
 * condition, and sets a clip at the start of each passage that fits.
 */
namespace Velmo.Content.Concerts;

/// <summary>Steam, sparks and confetti, where the form asks for them. Calm songs keep the confetti alone.</summary>
internal static class EffectWork
{
    private const double Calm = 100;

    private const string Place = "effects/";

    /// <summary>What the timeline names lies beside it.</summary>
    public static IEnumerable<(string File, string Text)> Files() => EmbeddedText.NamesIn(Place).Select(static name => (name[Place.Length..], EmbeddedText.Read(name)));

    public static byte[] Write(IReadOnlyList<Passage> passages, double length)
    {
        var text = new TimelineText(length);
        foreach ((string name, double seconds, Func<Passage, bool> belongs) in (ReadOnlySpan<(string, double, Func<Passage, bool>)>)
        [
            ("steam", 2.8, static passage => passage.Kind == PassageKind.Break && passage.Section.Tempo > Calm),
            ("sparks", 2.3, static passage => passage.IsChorus && passage.Section.Tempo > Calm),
            ("confetti", 4.5, static passage => passage.Kind is PassageKind.Last or PassageKind.End),
        ])
        {
            text.Track("liveeffect", "Stage");
            // The song's end cuts a clip short: confetti of 4.5 seconds that starts 3 seconds
            // before the end lasts 3.
            foreach (Passage passage in passages.Where(belongs)) text.Clip(passage.Start, Math.Min(seconds, length - passage.Start), name);
        }

        return text.ToBytes();
    }
}
