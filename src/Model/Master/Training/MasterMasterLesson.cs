namespace Velmo;

/// <summary>A lesson that lifts cards of a rarity to a master rank.</summary>
[MessagePackObject(true)]
public sealed class MasterMasterLesson
{
    public int cardRarity;
    public int masterRank;
    public int power1BonusFixed;
    public int power2BonusFixed;
    public int power3BonusFixed;
    public int characterRankExp;
    public MasterLessonCost[]? costs;
}
