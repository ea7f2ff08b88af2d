namespace Velmo;

/// <summary>Gives a card a master lesson.</summary>
public sealed class PostUserCardMasterLessonAPI(int cardId, int costId)
    : APICaller<EmptyRequest, UserCardMasterLessonResponse>(Endpoints.PostUserCardMasterLessonAPI, null, cardId, costId);
