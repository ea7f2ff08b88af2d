namespace Velmo;

/// <summary>Marks an episode as read.</summary>
public sealed class PostUserStoryAPI(string storyType, int episodeId)
    : APICaller<EmptyRequest, UserStoryResponse>(Endpoints.PostUserStoryAPI, null, storyType, episodeId);
