namespace Velmo.Multiplay;

/// <summary>How a member of a shared live is doing at this moment.</summary>
public record struct PlayerLiveInfo(int combo, int totalCombo, int life, int score, float baseTotalScore, int fever, int totalFever)
{
    /// <summary>No player reaches more in any of them. Whoever says so is not believed.</summary>
    public const int Highest = 9_999_999;
}
