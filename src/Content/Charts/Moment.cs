namespace Velmo.Content.Charts;

/// <summary>A step of the song on which something sounds that a hand could play.</summary>
/// <param name="Steps">Length of the melody's note; 0 when only drums play.</param>
/// <param name="Height">From 0 to 1: where the melody stands between the lowest and the highest note of its section.</param>
/// <param name="Weight">How much the ear expects a press here.</param>
/// <param name="EndsPhrase">The melody takes a breath afterwards.</param>
/// <param name="Leaps">The melody jumps up to it.</param>
internal sealed record Moment(int Step, int Steps, double Time, double Height, double Weight, bool IsAccent, bool EndsPhrase, bool Leaps)
{
    public bool IsMelody => Steps > 0;

    public int EndStep => Step + Steps;

    /// <summary>The same without its tune.</summary>
    public Moment AsStroke() => this with { Steps = 0, EndsPhrase = false, Leaps = false };
}
