namespace Velmo;

/// <summary>What was last chosen in a music select.</summary>
[MessagePackObject(true)]
public sealed class MusicSelectLastSettingData
{
    public int MusicId { get; set; }
    public MusicDifficulty DifficultyType { get; set; }
    public CategoryTabType CategoryTabType { get; set; }
}
