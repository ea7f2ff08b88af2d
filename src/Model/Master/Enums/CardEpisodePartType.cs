namespace Velmo;

/// <summary>Which of the two stories of a card.</summary>
public enum CardEpisodePartType
{
    first_part = 0,
    second_part = 1,
}
