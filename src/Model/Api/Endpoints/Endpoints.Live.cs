/*
 * Declares the calls of free and challenge lives. A live is started with a POST that has no live
 * id, then continued or cleared under a path that holds one. The player's id comes from the stored
 * account throughout.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    public static readonly Endpoint<UserLiveRequest, UserLive> PostUserLiveAPI = new(POST, "user/{userId}/live", Account);

    /// <summary>
    /// Gives the same reply type as PutUserLiveClearAPI, but its record adds tapCount, startAt and
    /// endAt, and its path ends in "/trial".
    /// </summary>
    public static readonly Endpoint<UserLiveClearTrialRequest, UserLiveClearResponse> PutUserLiveClearTrialAPI =
        new(PUT, "user/{userId}/live/{liveId}/trial", Account);

    public static readonly Endpoint<UserLiveClearRequest, UserLiveClearResponse> PutUserLiveClearAPI =
        new(PUT, "user/{userId}/live/{liveId}", Account);

    public static readonly Endpoint<EmptyRequest, SuiteUserCommonResponse> PostUserLiveContinueAPI =
        new(POST, "user/{userId}/live/{liveId}/continue", Account);

    /// <summary>
    /// The word "solo" is fixed text, not a place, so the userId is the only value.
    /// </summary>
    public static readonly Endpoint<UserChallengeLiveStartRequest, UserChallengeLiveStartResponse> PostUserChallengeLiveAPI =
        new(POST, "user/{userId}/challenge-live/solo", Account);

    public static readonly Endpoint<UserChallengeLiveClearRequest, UserChallengeLiveClearResponse> PutUserChallengeLiveAPI =
        new(PUT, "user/{userId}/challenge-live/solo/{liveId}", Account);

    public static readonly Endpoint<EmptyRequest, SuiteUserCommonResponse> PostUserChallengeLiveContinueAPI =
        new(POST, "user/{userId}/challenge-live/solo/{liveId}/continue", Account);

    public static readonly Endpoint<EmptyRequest, UserChallengeLiveCharacterResponse> PostUserChallengeLiveCharacterAPI =
        new(POST, "user/{userId}/challenge-live-character/{characterId}", Account);

    /// <summary>
    /// Sends the deck itself as the record, and the character stands in the path: PathFor(7, 21)
    /// ends in "challenge-live-solo-deck/21".
    /// </summary>
    public static readonly Endpoint<UserChallengeLiveSoloDeck, UserChallengeLiveSoloDeckResponse> PutUserChallengeLiveSoloDeckAPI =
        new(PUT, "user/{userId}/challenge-live-solo-deck/{characterId}", Account);
}
