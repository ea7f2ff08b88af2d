/*
 * Changes what a player's avatar wears, which penlight is held and which movements are placed for
 * quick use. AddTo binds three handlers, and each checks the whole request against what the player
 * owns before it writes, so a refusal leaves the player's data as it was. Dress and PlaceMotions
 * share IsAmong for the ownership test.
 */
namespace Velmo.Server;

/// <summary>Dresses the avatars that stand for players at concerts.</summary>
internal static class Avatars
{
    /// <summary>
    /// Places are numbered from 0, so 0 to 4 are valid and 5 is refused.
    /// </summary>
    private const int PlacesForMotions = 5;

    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.PutUserAvatarAPI, Dress);
        routes.On(Endpoints.PatchUserPenlight, TakePenlight);
        routes.On(Endpoints.PatchUserAvatorMotionFavoriteAPI, PlaceMotions);
    }

    /// <summary>The request names all that is worn. A whole look is worn alone.</summary>
    private static UserAvatarResponse Dress(ApiCall call, UserAvatarRequest request)
    {
        UserDataAll data = call.Player.Data;
        // An id left null passes, since wearing nothing needs no ownership.
        bool isOwn = IsAmong(request.avatarCostumeId, data.userAvatarCostumes!, own => own.avatarCostumeId)
            && IsAmong(request.avatarAccessoryId, data.userAvatarAccessories!, own => own.avatarAccessoryId)
            && IsAmong(request.avatarSkinColorId, data.userAvatarSkinColors!, own => own.avatarSkinColorId)
            && IsAmong(request.avatarCoordinateId, data.userAvatarCoordinates!, own => own.avatarCoordinateId);
        if (!isOwn) throw Refusal.BadRequest("Something of it is not the player's");
        // Coordinate 7 with costume 3 is refused, but coordinate 7 with skin color 2 passes: the
        // skin color is not part of this rule.
        if (request.avatarCoordinateId is not null && (request.avatarCostumeId ?? request.avatarAccessoryId) is not null) throw Refusal.BadRequest("A whole look is worn alone");
        // The avatar is replaced, not merged, so a part missing from the request comes off.
        data.userAvatar = new UserAvatar
        {
            avatarCostumeId = request.avatarCostumeId,
            avatarAccessoryId = request.avatarAccessoryId,
            avatarSkinColorId = request.avatarSkinColorId,
            avatarCoordinateId = request.avatarCoordinateId,
        };
        return new UserAvatarResponse();
    }

    private static UserPenlightResponse TakePenlight(ApiCall call, UserPenlightRequest request)
    {
        long id = call.Id("penlightId");
        UserPenlight[] own = call.Player.Data.userPenlights!;
        // A request to put a penlight down is refused too; the held one changes only by taking
        // another.
        if (!request.favoriteFlg || !own.Any(penlight => penlight.penlightId == id)) throw Refusal.BadRequest("A player holds one of their own penlights");
        // Clears the flag on the others in the same pass, so that no earlier favorite stays
        // marked.
        foreach (UserPenlight penlight in own) penlight.favoriteFlg = penlight.penlightId == id;
        return new UserPenlightResponse();
    }

    /// <summary>The request names all of them, not only the new ones.</summary>
    private static UserAvatarMotionFavoriteResponse PlaceMotions(ApiCall call, UserAvatarMotionFavoriteRequest request)
    {
        // A missing list counts as empty, passes the checks and clears the places.
        UserAvatarMotionFavorite[] chosen = request.userAvatarMotionFavorites ?? [];
        if (!chosen.All(it => IsAmong(it.avatarMotionId, call.Player.Data.userAvatarMotions!, own => own.avatarMotionId))) throw Refusal.BadRequest("A movement is not the player's");
        if (!chosen.All(static it => it.num is >= 0 and < PlacesForMotions)) throw Refusal.BadRequest($"There are {PlacesForMotions} places");
        // Places 0, 0 and 1 leave two distinct values out of three, so the request is refused.
        // With the range check above, this also limits the list to five.
        if (chosen.DistinctBy(static it => it.num).Count() < chosen.Length || chosen.DistinctBy(static it => it.avatarMotionId).Count() < chosen.Length)
            throw Refusal.BadRequest("A movement has one place, and a place has one movement");
        call.Player.Data.userAvatarMotionFavorites = [.. chosen.OrderBy(static it => it.num)];
        return new UserAvatarMotionFavoriteResponse();
    }

    /// <summary>Nothing is everybody's.</summary>
    private static bool IsAmong<T>(int? id, T[] owned, Func<T, int> idOf) => id is null || owned.Any(own => idOf(own) == id);
}
