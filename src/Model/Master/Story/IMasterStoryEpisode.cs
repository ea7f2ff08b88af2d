namespace Velmo;

/// <summary>An episode of any story, as the story menus list it.</summary>
public interface IMasterStoryEpisode
{
    int Id { get; }

    int ChapterNo { get; }

    int EpisodeNo { get; }

    string? Title { get; }

    string? AssetbundleName { get; }

    string? ScenarioId { get; }

    int ReleaseConditionId { get; }

    StoryType StoryType { get; }

    int[]? RewardResourceBoxIds { get; }
}
