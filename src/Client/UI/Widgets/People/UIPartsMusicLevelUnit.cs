using System.Globalization;

namespace Velmo.UI;

/// <summary>The difficulty and level of a song, in the colour of the difficulty.</summary>
public sealed class UIPartsMusicLevelUnit : Component
{
    /// <summary>What makes a bright colour readable.</summary>
    private static readonly Color Deep = new(0.17f, 0.12f, 0.33f);

    [Part] private readonly CustomText diffcultyText = null!;
    [Part] private readonly CustomText levelText = null!;
    [Part] private readonly Graphic bgImage = null!;

    public string Difficulty { get; private set; } = "";

    public int MusicLevel { get; private set; }

    public void Setup(string difficulty, int musicLevel)
    {
        (Difficulty, MusicLevel) = (difficulty, musicLevel);
        diffcultyText.Content = difficulty.ToUpperInvariant();
        levelText.Content = musicLevel.ToString(CultureInfo.InvariantCulture);
        Color color = ColorUtility.GetDifficultyColor(difficulty);
        bgImage.Color = color;
        diffcultyText.Color = Color.Lerp(color, Deep, 0.2f);
        levelText.OutlineColor = Color.Lerp(color, Deep, 0.4f);
    }
}
