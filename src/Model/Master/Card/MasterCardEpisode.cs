/*
 * Holds one story row of a card under its field names as keys, with the part kept as text and
 * turned into an enum afresh on each read, so a changed text shows at once.
 */
using Kt;

namespace Velmo;

/// <summary>One of the two stories of a card.</summary>
[MessagePackObject(true)]
public sealed class MasterCardEpisode
{
    public int id;
    public int cardId;
    public string? title;
    public string? scenarioId;
    public string? assetbundleName;
    public int releaseConditionId;
    public int power1BonusFixed;
    public int power2BonusFixed;
    public int power3BonusFixed;
    public int[]? rewardResourceBoxIds;
    public UserResource[]? costs;
    public string? cardEpisodePartType;

    [IgnoreMember]
    public CardEpisodePartType CardEpisodePartType => TextUtility.StringToEnum<CardEpisodePartType>(cardEpisodePartType);
}
