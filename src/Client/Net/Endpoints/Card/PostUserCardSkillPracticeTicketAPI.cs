namespace Velmo;

/// <summary>Trains the skill of a card with tickets.</summary>
public sealed class PostUserCardSkillPracticeTicketAPI(int cardId, UserCardSkillPracticeTicketRequest? request)
    : APICaller<UserCardSkillPracticeTicketRequest, UserCardSkillPracticeTicketResponse>(
        Endpoints.PostUserCardSkillPracticeTicketAPI, OrEmpty(request), cardId);
