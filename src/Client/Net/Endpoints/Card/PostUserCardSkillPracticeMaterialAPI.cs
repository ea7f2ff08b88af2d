namespace Velmo;

/// <summary>Trains the skill of a card with materials.</summary>
public sealed class PostUserCardSkillPracticeMaterialAPI(int cardId, UserCardSkillPracticeMaterialRequest? request)
    : APICaller<UserCardSkillPracticeMaterialRequest, UserCardSkillPracticeMaterialResponse>(
        Endpoints.PostUserCardSkillPracticeMaterialAPI, OrEmpty(request), cardId);
