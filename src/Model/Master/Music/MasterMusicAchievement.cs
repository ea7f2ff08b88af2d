namespace Velmo;

/// <summary>Something to reach in any song, with its reward.</summary>
[MessagePackObject(true)]
public sealed class MasterMusicAchievement
{
    public int id;

    /// <summary>"combo" or "score_rank".</summary>
    public string? musicAchievementType;

    /// <summary>The rank to reach, or the part of all notes that the combo must hold: "0.5" of 801 notes asks for 400.</summary>
    public string? musicAchievementTypeValue;

    public string? musicDifficultyType;
    public int resourceBoxId;
}
