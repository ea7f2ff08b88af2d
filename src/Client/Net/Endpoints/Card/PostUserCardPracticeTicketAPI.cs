namespace Velmo;

/// <summary>Trains a card with practice tickets.</summary>
public sealed class PostUserCardPracticeTicketAPI(int cardId, UserCardPracticeTicketRequest? request)
    : APICaller<UserCardPracticeTicketRequest, UserCardPracticeTicketResponse>(Endpoints.PostUserCardPracticeTicketAPI, OrEmpty(request), cardId);
