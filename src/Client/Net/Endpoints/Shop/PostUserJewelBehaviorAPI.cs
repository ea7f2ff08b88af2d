namespace Velmo;

/// <summary>Pays jewels for what the behavior stands for, such as boosts.</summary>
public sealed class PostUserJewelBehaviorAPI(int behaviorId)
    : APICaller<EmptyRequest, SuiteUserCommonResponse>(Endpoints.PostUserJewelBehaviorAPI, null, behaviorId);
