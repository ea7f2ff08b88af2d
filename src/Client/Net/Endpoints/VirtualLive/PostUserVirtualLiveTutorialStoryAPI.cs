namespace Velmo;

/// <summary>Marks the first story about shows as seen.</summary>
public sealed class PostUserVirtualLiveTutorialStoryAPI()
    : APICaller<EmptyRequest, SuiteUserCommonResponse>(Endpoints.PostUserVirtualLiveTutorialStoryAPI);
