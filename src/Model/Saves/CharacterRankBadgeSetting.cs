namespace Velmo;

/// <summary>The badge that tells of new rewards for character ranks.</summary>
[MessagePackObject(true)]
public sealed class CharacterRankBadgeSetting
{
    /// <summary>How many rewards waited when the player last looked.</summary>
    public int BadgeSum { get; set; }

    public bool IsDisplay { get; set; }
}
