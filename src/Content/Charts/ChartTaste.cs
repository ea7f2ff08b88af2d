using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>How a difficulty hears the music. Weights are those of <see cref="Moment"/>.</summary>
/// <param name="Grid">Steps between the places on which notes may fall: 4 claps along with the beat, 1 follows every stroke.</param>
/// <param name="LeastWeight">Quieter moments are left alone.</param>
/// <param name="Calm">What a moment must weigh more in a section that asks for nothing.</param>
/// <param name="BothHands">From here on two notes come at once; in calm sections only accents do.</param>
/// <param name="BetweenPairs">Steps from one such pair to the next, at least.</param>
/// <param name="FlickWeight">The same for flicks at the ends of phrases.</param>
/// <param name="Turn">The most strokes of a <see cref="Turn"/>.</param>
/// <param name="HoldTime">Seconds from which on a long note is held.</param>
/// <param name="SlideEvery">Of so many bars one turns its tune into a single winding hold.</param>
/// <param name="Width">Lanes of an ordinary note.</param>
internal sealed record ChartTaste(
    int Grid, double LeastWeight, double Calm, double BothHands, int BetweenPairs, double FlickWeight, int Turn, double HoldTime, int SlideEvery,
    int Width)
{
    /// <summary>
    /// How much of what hands can do a section asks of them: a song that is full from the start has no chorus, and the last one tops the first.
    /// </summary>
    public static double ShareOf(Section section, int step) => section.Kind switch
    {
        SectionKind.Intro => 0.5,
        SectionKind.Verse => 0.54,
        SectionKind.Build => double.Lerp(0.54, 0.95, (double)(step - section.Step) / (section.EndStep - section.Step)),
        SectionKind.Break => 0.5,
        SectionKind.Contrast => 0.55,
        SectionKind.Chorus => 0.85,
        _ => 1,
    };

    public static ChartTaste Of(MusicDifficulty difficulty) => difficulty switch
    {
        MusicDifficulty.easy => new(4, 1, 1.25, 99, 0, 1.9, 1, 0.75, 8, 5),
        MusicDifficulty.normal => new(2, 1.1, 1.25, 2.8, 16, 1.9, 1, 0.8, 8, 4),
        MusicDifficulty.hard => new(2, 0.8, 1.25, 2.5, 8, 1.5, 1, 0.65, 8, 3),
        MusicDifficulty.expert => new(1, 0.8, 1.3, 2.1, 6, 1.4, 2, 0.55, 4, 3),
        _ => new(1, 0.2, 0.85, 1.5, 4, 1.2, 4, 0.6, 4, 2),
    };
}
