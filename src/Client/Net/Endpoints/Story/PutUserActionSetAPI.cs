namespace Velmo;

/// <summary>Marks a conversation in the town as heard.</summary>
public sealed class PutUserActionSetAPI(int actionSetId)
    : APICaller<EmptyRequest, UserActionSetResponse>(Endpoints.PutUserActionSetAPI, null, actionSetId);
