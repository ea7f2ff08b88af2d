/*
 * Stores which stamps a player keeps as favourites and in what place, and accepts reports of
 * stamps used. Choose checks the whole list before it replaces the old one, so a refused request
 * leaves the favourites as they were. Both routes take only stamps that the player owns, and
 * Choose also wants them to be illustrations.
 */
namespace Velmo.Server;

/// <summary>Keeps the stamps that players want at hand.</summary>
internal static class Stamps
{
    /// <summary>
    /// Places are numbered from 0 to 19.
    /// </summary>
    private const int Places = 20;

    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.PatchUserStampFavoriteAPI, Choose);
        routes.On(Endpoints.PostUserStampUseHistoryAPI, CountUses);
    }

    /// <summary>The request names all favourites, not only the new ones.</summary>
    private static SuiteUserCommonResponse Choose(ApiCall call, UserStampFavoriteRequest request)
    {
        // A missing list counts as an empty one and clears the favourites.
        UserStampFavorite[] chosen = request.userStampFavorites ?? [];
        if (!chosen.All(favorite => IsPicture(call, favorite.stampId))) throw Refusal.BadRequest("A stamp is no picture of the player's");
        if (!chosen.All(favorite => favorite.num is >= 0 and < Places)) throw Refusal.BadRequest($"There are {Places} places");
        // Fewer distinct values than entries means a repeat: places 0, 1, 1 give two out of three.
        if (chosen.DistinctBy(favorite => favorite.num).Count() < chosen.Length || chosen.DistinctBy(favorite => favorite.stampId).Count() < chosen.Length)
            throw Refusal.BadRequest("A stamp has one place, and a place has one stamp");

        // The entries are built anew, so that the user id is the caller's, whatever the request
        // says.
        call.Player.Data.userStampFavorites =
        [
            .. chosen.OrderBy(favorite => favorite.num)
                .Select(favorite => new UserStampFavorite { userId = call.Player.Id, stampId = favorite.stampId, num = favorite.num }),
        ];
        if (chosen.Length > 0) call.Progress.Raise(MasterNormalMission.SET_VIRTUAL_LIVE_STAMP, 1);
        return new SuiteUserCommonResponse();
    }

    /// <summary>Nothing asks for these numbers yet. They are taken so that the game can forget them.</summary>
    private static SuiteUserCommonResponse CountUses(ApiCall call, UserStampUseHistoryRequest request)
    {
        // An empty report passes, as All is true for no entries.
        bool isOwn = (request.userStampUseHistories ?? []).All(use => call.Player.Data.userStamps!.Any(own => own.stampId == use.stampId));
        return isOwn ? new SuiteUserCommonResponse() : throw Refusal.BadRequest("A stamp is not the player's");
    }

    private static bool IsPicture(ApiCall call, int id) =>
        call.Player.Data.userStamps!.Any(own => own.stampId == id)
        && call.Content.Lookup.stamps!.GetValueOrDefault(id)?.stampType == MasterStamp.STAMP_ILLUST;
}
