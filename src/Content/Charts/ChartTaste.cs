using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>How a difficulty hears the music. Weights are those of <see cref="Moment"/>.</summary>
/// <param name="LeastWeight">Quieter moments are left alone.</param>
/// <param name="BothHands">From here on two notes come at once; in calm sections only accents do.</param>
/// <param name="FlickWeight">The same for flicks at the ends of phrases.</param>
/// <param name="HoldTime">Seconds from which on a long note is held.</param>
/// <param name="SlideEvery">Of so many bars one turns its tune into a single winding hold; 0 for none.</param>
/// <param name="Width">Lanes of an ordinary note.</param>
internal sealed record ChartTaste(double LeastWeight, double BothHands, double FlickWeight, double HoldTime, int SlideEvery, int Width)
{
    /// <summary>
    /// How much of what hands can do a section asks of them: a song that is full from the start has no chorus, and the last one tops the first.
    /// </summary>
    public static double ShareOf(Section section, int step) => section.Kind switch
    {
        SectionKind.Intro => 0.55,
        SectionKind.Verse => 0.62,
        SectionKind.Build => double.Lerp(0.62, 0.95, (double)(step - section.Step) / (section.EndStep - section.Step)),
        SectionKind.Break => 0.5,
        SectionKind.Contrast => 0.55,
        SectionKind.Chorus => 0.9,
        _ => 1,
    };

    public static ChartTaste Of(MusicDifficulty difficulty) => difficulty switch
    {
        MusicDifficulty.easy => new(1.45, 99, 2, 0.95, 0, 5),
        MusicDifficulty.normal => new(1.3, 3, 1.9, 0.8, 0, 4),
        MusicDifficulty.hard => new(0.8, 2.9, 1.5, 0.65, 8, 4),
        MusicDifficulty.expert => new(0.5, 2.45, 1.4, 0.6, 8, 3),
        _ => new(0.3, 2.15, 1.2, 0.6, 8, 3),
    };
}
