/*
 * Declares the calls for story episodes, action sets and areas, which send no record because their
 * paths carry the values.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    /// <summary>
    /// Takes the story type before the episode: PathFor(7, "x", 5) gives
    /// "user/7/story/x/episode/5".
    /// </summary>
    public static readonly Endpoint<EmptyRequest, UserStoryResponse> PostUserStoryAPI =
        new(POST, "user/{userId}/story/{storyType}/episode/{episodeId}", Registration);

    public static readonly Endpoint<EmptyRequest, UserStoryCostResponse> PostUserStoryCostAPI =
        new(POST, "user/{userId}/story/{storyType}/episode/{episodeId}/cost", Registration);

    public static readonly Endpoint<EmptyRequest, UserActionSetResponse> PutUserActionSetAPI =
        new(PUT, "user/{userId}/action-set/{actionSetId}", Registration);

    public static readonly Endpoint<EmptyRequest, UserAreaList> GetUserAreaAPI = new(GET, "user/{userId}/area", Account);
}
