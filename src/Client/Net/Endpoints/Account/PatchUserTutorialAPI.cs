namespace Velmo;

/// <summary>Reports how far the tutorial has come.</summary>
public sealed class PatchUserTutorialAPI(TutorialStatus status)
    : APICaller<UserTutorialRequest, SuiteUserCommonResponse>(
        Endpoints.PatchUserTutorialAPI, new UserTutorialRequest { tutorialStatus = status.ToString() });
