/*
 * Declares the calls on decks, cards and material. Several entries share a path: the verb tells
 * the three deck calls apart, and the behavior query tells the two PUT calls on a single card
 * apart. Code that matches a request to its entry has to look at both.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    /// <summary>
    /// PathFor(7, 3) gives "user/7/deck/3"; the same two values serve the PUT and the DELETE below.
    /// </summary>
    public static readonly Endpoint<UserDeckRequest, UserDeckResponse> PostUserDeckAPI = new(POST, "user/{userId}/deck/{deckId}", Account);
    public static readonly Endpoint<UserDeckRequest, UserDeckResponse> PutUserDeckAPI = new(PUT, "user/{userId}/deck/{deckId}", Account);
    public static readonly Endpoint<EmptyRequest, UserDeckResponse> DeleteUserDeckAPI = new(DELETE, "user/{userId}/deck/{deckId}", Account);

    /// <summary>
    /// Has the same verb and path as PatchUserNameAPI, so only the record in the body tells the two
    /// apart.
    /// </summary>
    public static readonly Endpoint<UserMainDeckAPIRequest, UserMainDeckAPIResponse> PatchUserMainDeckAPI =
        new(PATCH, "user/{userId}", Gamedata);

    public static readonly Endpoint<UserCardDefaultImageRequest, SuiteUserCommonResponse> PutUserCardDefaultImageAPI =
        new(PUT, "user/{userId}/card/{cardId}?behavior=set_default_image", Account);

    /// <summary>
    /// Names no card in its path, so the userId is its only value, and the slash before the query
    /// stays.
    /// </summary>
    public static readonly Endpoint<UserCardExchangeRequest, UserCardExchangeResponse> PutUserCardExchangeAPI =
        new(PUT, "user/{userId}/card/?behavior=exchange", Account);

    public static readonly Endpoint<UserCardSpecialTrainingRequest, SuiteUserCommonResponse> PutUserCardSpecialTrainingAPI =
        new(PUT, "user/{userId}/card/{cardId}?behavior=special_training", Account);

    /// <summary>
    /// Takes three values and sends no record: the path alone says which card and which cost are
    /// meant.
    /// </summary>
    public static readonly Endpoint<EmptyRequest, UserCardMasterLessonResponse> PostUserCardMasterLessonAPI =
        new(POST, "user/{userId}/card/{cardId}/master-lesson-cost/{costId}", Account);

    public static readonly Endpoint<UserCardPracticeTicketRequest, UserCardPracticeTicketResponse> PostUserCardPracticeTicketAPI =
        new(POST, "user/{userId}/card/{cardId}/practice-ticket", Account);

    public static readonly Endpoint<UserCardSkillPracticeMaterialRequest, UserCardSkillPracticeMaterialResponse>
        PostUserCardSkillPracticeMaterialAPI = new(POST, "user/{userId}/card/{cardId}/material", Account);

    public static readonly Endpoint<UserCardSkillPracticeTicketRequest, UserCardSkillPracticeTicketResponse>
        PostUserCardSkillPracticeTicketAPI = new(POST, "user/{userId}/card/{cardId}/skill-practice-ticket", Account);

    public static readonly Endpoint<EmptyRequest, SuiteUserCommonResponse> PutUserMaterialExchangeAPI =
        new(PUT, "user/{userId}/material-exchange/{materialExchangeId}", Registration);
}
