/*
 * Shows a song's difficulty and level and colours the background, the difficulty's text and the
 * level's outline from one DifficultyColors.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>The difficulty and level of a song, in the colour of the difficulty.</summary>
public sealed class UIPartsMusicLevelUnit : Component
{
    [Part] private readonly CustomText diffcultyText = null!;
    [Part] private readonly CustomText levelText = null!;
    [Part] private readonly Graphic bgImage = null!;

    public string Difficulty { get; private set; } = "";

    public int MusicLevel { get; private set; }

    public void Setup(string difficulty, int musicLevel)
    {
        (Difficulty, MusicLevel) = (difficulty, musicLevel);
        // Upper case is for display only; the property and the colour lookup get the string as it
        // came. "expert" with 26 reads "EXPERT" and "26", whatever the player's culture.
        diffcultyText.Content = difficulty.ToUpperInvariant();
        levelText.Content = musicLevel.ToString(CultureInfo.InvariantCulture);
        var colors = new DifficultyColors(ColorUtility.GetDifficultyColor(difficulty));
        (bgImage.Color, diffcultyText.Color, levelText.OutlineColor) = (colors.Plain, colors.OnWhite, colors.Outline);
    }
}
