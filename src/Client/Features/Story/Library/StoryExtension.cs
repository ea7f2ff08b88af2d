namespace Velmo;

/// <summary>What only some kinds of stories say of an entry.</summary>
public sealed class StoryExtension
{
    /// <summary>A second condition has to be met as well.</summary>
    public bool IsMultipleConditions { get; set; }

    public int AndReleaseConditionId { get; set; }

    public string EpisodeNoLabel { get; set; } = "";

    public UnitEpisodeCategoryType EpisodeCategoryType { get; set; }

    public string StoryTitle { get; set; } = "";

    public Color StoryColor { get; set; } = Color.White;

    public MasterReleaseCondition? MasterReleaseConditionData => MasterDataManager.Instance.GetMasterReleaseCondition(AndReleaseConditionId);
}
