namespace Velmo;

/// <summary>The shades of a difficulty's colour.</summary>
public readonly record struct DifficultyColors(Color Plain)
{
    private static readonly Color Deep = Color.Parse("#2B1F55"), Dusk = Color.Parse("#4A3A90");

    /// <summary>Where songs are watched, it is evening.</summary>
    private static readonly Color Evening = Color.Parse("#6A6CE8");

    /// <summary>As a text on white.</summary>
    public Color OnWhite => Color.Lerp(Plain, Deep, 0.42f);

    /// <summary>Round white letters on the plain colour.</summary>
    public Color Outline => Color.Lerp(Plain, Deep, 0.4f);

    /// <summary>What the dark parts of a picture are painted with, when it lies behind a screen.</summary>
    public Color Dark => Color.Lerp(Color.Lerp(Plain, Dusk, 0.42f), Color.White, 0.1f);

    public Color Middle => Color.Lerp(Plain, Color.White, 0.3f);

    public Color Light => Color.Lerp(Plain, Color.White, 0.66f);

    public static DifficultyColors Of(MusicDifficulty difficulty) =>
        new(difficulty == MusicDifficulty.none ? Evening : ColorUtility.GetDifficultyColor(MusicUtility.GetDifficultyString(difficulty)));
}
