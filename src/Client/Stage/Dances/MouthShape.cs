namespace Velmo;

/// <summary>What a mouth does for a vowel, in shares of a face's forms.</summary>
/// <param name="Presence">0 leaves the mouth to the look of the face.</param>
public readonly record struct MouthShape(float Open, float Round, float Wide, float Presence)
{
    /// <summary>The mouth at the end of a syllable.</summary>
    public static MouthShape Of(string syllable) => syllable[^1] switch
    {
        'a' => new MouthShape(0.95f, 0, 0.15f, 1),
        'i' => new MouthShape(0.28f, 0, 0.8f, 1),
        'u' => new MouthShape(0.24f, 0.85f, 0, 1),
        'e' => new MouthShape(0.55f, 0, 0.5f, 1),
        'o' => new MouthShape(0.7f, 0.65f, 0, 1),
        _ => new MouthShape(0.04f, 0, 0, 1),
    };

    /// <summary>How far the mouth closes on the way to a syllable: lips meet for "m", not for "ka", and an "a" alone is only a softer beginning.</summary>
    public static float ClosingOf(string syllable) => syllable[0] switch
    {
        'm' or 'b' or 'p' => 0.95f,
        'a' or 'i' or 'u' or 'e' or 'o' => 0.25f,
        'w' or 'f' => 0.7f,
        _ => 0.5f,
    };

    public static MouthShape Between(in MouthShape from, in MouthShape to, float share) => new(
        float.Lerp(from.Open, to.Open, share), float.Lerp(from.Round, to.Round, share), float.Lerp(from.Wide, to.Wide, share), float.Lerp(from.Presence, to.Presence, share));
}
