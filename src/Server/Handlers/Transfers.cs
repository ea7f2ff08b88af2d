/*
 * Moves an account to another device, by an id with a password or by a linked platform account.
 * SetPassword and Link prepare this for the signed-in player; FindByPassword and FindByPlatform
 * later tell which player is meant, and Move shows that player and, if ordered, issues a
 * credential. PlayerTransfers keeps passwords and links in the ledger, while the player's own data
 * holds a copy for the game to show, so both have to change together. Tokens are read through
 * ReadToken with the key of the call.
 */
using System.Text.Json.Nodes;
using Kt;

namespace Velmo.Server;

/// <summary>Prepares the move to another device, and carries it out there.</summary>
internal static class Transfers
{
    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.PutUserInheritAPI, SetPassword);
        // The player is found before Move runs, so a refused proof neither shows nor issues
        // anything.
        routes.On(Endpoints.PostUserInheritAPI, call => Move(call, FindByPassword(call)));
        routes.On(Endpoints.GetPlatformGamedataAPI, call => Shown(call, FindByPlatform(call)));
        routes.On(Endpoints.PostPlatformInheritAPI, call => Move(call, FindByPlatform(call)));
        routes.On(Endpoints.PutUserPlatformInheritAPI, Link);
        routes.On(Endpoints.DeleteUserPlatformInheritAPI, Unlink);
    }

    private static UserIPassInheritResponse SetPassword(ApiCall call, UserIPassInheritRequest request)
    {
        // A missing password becomes an empty one and fails the check of the length.
        string password = request.password ?? "";
        if (password.Length is < 8 or > 16 || !password.All(char.IsAsciiLetterOrDigit))
            throw Refusal.BadRequest("A password has 8 to 16 letters or digits");
        var transfer = new UserInherit { inheritId = PlayerTransfers.SetPassword(call.Ledger, call.Player.Id, password) };
        call.Player.Data.userInherit = transfer;
        call.Progress.Raise(MasterNormalMission.INHERIT_DATA, 1);
        return new UserIPassInheritResponse { userInherit = transfer };
    }

    /// <summary>Without the order to carry it out, only tells who would come.</summary>
    private static PlatformInheritResponse Move(ApiCall call, long player)
    {
        // A missing or unreadable value counts as no, and then the reply has no credential.
        bool isOrdered = bool.TryParse(call.Query("isExecuteInherit"), out bool asked) && asked;
        return new PlatformInheritResponse
        {
            afterUserGamedata = Shown(call, player),
            credential = isOrdered ? PlayerTransfers.CreateCredential(call.Ledger, player) : null,
        };
    }

    /// <summary>Enough to recognise oneself.</summary>
    private static UserGamedata Shown(ApiCall call, long player)
    {
        // Names just the user part of the data, as nothing else is needed here.
        UserGamedata game = Player.Look(call.Ledger, player, nameof(UserDataAll.user)).user!.userGamedata!;
        return new UserGamedata { userId = player, name = game.name, rank = game.rank };
    }

    private static long FindByPassword(ApiCall call)
    {
        string id = call.Text("inheritId");
        JsonNode token = ReadToken(call, call.Header(Endpoints.PostUserInheritAPI.TokenHeader!));
        // The id in the token has to be the one that the call names. An id unknown to the ledger
        // is answered with not found, a wrong password with the same refusal as here.
        if (token["inheritId"]?.ToString() != id) throw Forbidden();
        (long player, bool isRight) = PlayerTransfers.Find(call.Ledger, id, token["password"]?.ToString() ?? "") ?? throw Refusal.NotFound("id");
        return isRight ? player : throw Forbidden();
    }

    /// <summary>
    /// Serves the preview as well as the move, so both must send the token in the header that the
    /// move defines.
    /// </summary>
    private static long FindByPlatform(ApiCall call)
    {
        string subject = SubjectOf(call, call.Header(Endpoints.PostPlatformInheritAPI.TokenHeader!));
        // The account is the one proven by the token, and the id in the call must agree with it.
        if (subject != call.Text("credentialId")) throw Forbidden();
        return PlayerTransfers.FindLinked(call.Ledger, subject) ?? throw Refusal.NotFound("linked player");
    }

    private static UserInheritResponse Link(ApiCall call, UserInheritRequest request)
    {
        long? before = PlayerTransfers.Link(call.Ledger, call.Player.Id, SubjectOf(call, request.platformCredentialJwt));
        // The platform account belonged to another player until now. That player is not the one of
        // this call, so the change is saved here by hand, and the id is added to call.Others.
        if (before is { } id)
        {
            var freed = new Player(call.Ledger, id);
            // An empty link, as in Unlink, shows the former player that nothing is linked any
            // more.
            freed.Data.userPlatformInheritAndroid = new UserPlatformInherit();
            freed.Save(call.Ledger);
            call.Others.Add(id);
        }

        var link = new UserPlatformInherit { userId = call.Player.Id };
        call.Player.Data.userPlatformInheritAndroid = link;
        return new UserInheritResponse { userPlatformInherit = link };
    }

    /// <summary>A link without a player says that there is none: no link at all would mean that nothing has changed.</summary>
    private static UserInheritResponse Unlink(ApiCall call)
    {
        PlayerTransfers.Unlink(call.Ledger, call.Player.Id);
        var link = new UserPlatformInherit();
        call.Player.Data.userPlatformInheritAndroid = link;
        return new UserInheritResponse { userPlatformInherit = link };
    }

    /// <summary>Worked out from the platform's own token: what the game says about it could be anybody's.</summary>
    private static string SubjectOf(ApiCall call, string? token) =>
        ReadToken(call, token)["idToken"]?.ToString() is { Length: > 0 } proof ? PlatformAccount.SubjectOf(proof) : throw Forbidden();

    /// <summary>
    /// A missing token is decoded as an empty one. Data that the decoder reports as invalid, and a
    /// content of plain JSON null, both end in the same refusal.
    /// </summary>
    private static JsonNode ReadToken(ApiCall call, string? token)
    {
        try
        {
            return JsonNode.Parse(JWTSerializer.Decode(token ?? "", call.SigningKey)) ?? throw Forbidden();
        }
        catch (InvalidDataException)
        {
            throw Forbidden();
        }
    }

    /// <summary>
    /// One answer for all failed proofs, with no word about which check it was.
    /// </summary>
    private static Refusal Forbidden() => new(StatusCodes.Status403Forbidden, "transfer_refused", "This does not open the account");
}
