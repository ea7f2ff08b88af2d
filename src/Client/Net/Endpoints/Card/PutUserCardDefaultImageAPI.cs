namespace Velmo;

/// <summary>Chooses the picture of a card.</summary>
public sealed class PutUserCardDefaultImageAPI(int cardId, UserCardDefaultImageRequest request)
    : APICaller<UserCardDefaultImageRequest, SuiteUserCommonResponse>(Endpoints.PutUserCardDefaultImageAPI, request, cardId);
