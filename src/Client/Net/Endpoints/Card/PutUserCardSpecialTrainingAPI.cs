namespace Velmo;

/// <summary>Gives a card its special training.</summary>
public sealed class PutUserCardSpecialTrainingAPI(int cardId)
    : APICaller<UserCardSpecialTrainingRequest, SuiteUserCommonResponse>(
        Endpoints.PutUserCardSpecialTrainingAPI, new UserCardSpecialTrainingRequest(), cardId);
