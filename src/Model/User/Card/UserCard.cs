namespace Velmo;

/// <summary>A card that the player holds.</summary>
[MessagePackObject(true)]
public sealed class UserCard
{
    public const string SPECIAL_TRAINING_DONE = "done";
    public const string SPECIAL_TRAINING_DO_NOTHING = "not_doing";
    public const string DEFAULT_IMAGE_ORIGINAL = "original";
    public const string DEFAULT_IMAGE_SPECIAL_TRAINING = "special_training";

    public long userId;
    public int cardId;
    public int level;
    public int exp;
    public int totalExp;
    public int skillLevel;
    public int skillExp;
    public int totalSkillExp;
    public int masterRank;
    public string? specialTrainingStatus;
    public string? defaultImage;

    /// <summary>Further copies beyond the first.</summary>
    public int duplicateCount;

    public long createdAt;
    public UserCardEpisode[]? episodes;

    /// <summary>The same card with another number of further copies.</summary>
    public UserCard WithCopies(int count)
    {
        var card = (UserCard)MemberwiseClone();
        card.duplicateCount = count;
        return card;
    }
}
