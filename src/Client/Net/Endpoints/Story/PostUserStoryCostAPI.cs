namespace Velmo;

/// <summary>Pays for an episode.</summary>
public sealed class PostUserStoryCostAPI(string storyType, int episodeId)
    : APICaller<EmptyRequest, UserStoryCostResponse>(Endpoints.PostUserStoryCostAPI, null, storyType, episodeId);
