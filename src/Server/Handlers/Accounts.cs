/*
 * Serves the calls around starting a session: registering, signing in, the server's time, news
 * about bugs, and reading a player's data. AddTo binds the endpoints to their handlers. Register
 * adds an account to the ledger and returns its credential, which SignIn later takes with the user
 * id in exchange for a session token. The class holds no state: handlers work through the ledger
 * and the player of the ApiCall.
 */
namespace Velmo.Server;

/// <summary>Registers players and signs them in.</summary>
internal static class Accounts
{
    /// <summary>Players of different versions never meet in rooms. It rises whenever what travels there changes.</summary>
    private const string RoomVersion = "1";

    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.GetSystemAPI, TellTime);
        routes.On(Endpoints.PostUserAPI, Register);
        routes.On(Endpoints.PutUserAuthAPI, SignIn);
        routes.On(Endpoints.GetSuiteUserAPI, static call => call.ReadAll(call.Player));
        routes.On(Endpoints.GetInformationAPI, ShowFaults);
    }

    private static SystemResponse TellTime(ApiCall call) => new() { serverDate = call.Now, profile = "production", timezone = "Asia/Tokyo" };

    private static InformationResponse ShowFaults(ApiCall call) =>
        new() { informations = [.. News.At(call.Now, call.Site).Where(news => news.informationType == UserNews.TYPE_BUG)] };

    private static UserAPIResponse Register(ApiCall call, UserAPIRequest request)
    {
        (long id, string credential) = PlayerAccounts.Add(call.Ledger);
        var registration = new UserRegistration
        {
            userId = id,
            signature = "",
            platform = request.platform,
            deviceModel = request.deviceModel,
            operatingSystem = request.operatingSystem,
            registeredAt = (ulong)call.Now,
        };
        // The player enters the call before Begin, because a Progress is built on a player.
        call.Enter(new Player(id, PlayerPage.Find("new").Create(call.Content.Tables, registration)));
        call.Progress.Begin();
        return new UserAPIResponse { userRegistration = registration, credential = credential };
    }

    private static UserAuthResponse SignIn(ApiCall call, UserAuthRequest request)
    {
        // Versions compare number by number, so 1.9.0 is older than 1.10.0. A header that does not
        // parse skips this check.
        if (Version.TryParse(call.Header("X-App-Version"), out Version? game) && game < call.OldestGame)
            throw Refusal.Outdated(ClientErrorResponse.ERROR_CODE_APPLICATION_UPDATE_REQUIRE, "This version of the game is too old");

        long id = call.Id("userId");
        // A transfer is settled before the sign-in below, which uses the same id and credential.
        if (PlayerTransfers.Arrive(call.Ledger, id, request.credential ?? "")) call.Remember().Data.userInherit = new UserInherit();
        string token = PlayerAccounts.SignIn(call.Ledger, id, request.credential ?? "")
            ?? throw new Refusal(StatusCodes.Status403Forbidden, "credential_error", "This account is not known");
        // Only a readable "false" leaves the data out. A missing or unreadable value, such as "1",
        // counts as yes.
        bool wantsData = !bool.TryParse(call.Query("refreshUpdatedResources"), out bool asked) || asked;
        return new UserAuthResponse
        {
            sessionToken = token,
            appVersion = call.OldestGame.ToString(),
            dataVersion = call.Content.VersionAt(call.Now),
            assetVersion = call.Content.AssetVersion,
            assetHash = call.Content.AssetHash,
            multiPlayVersion = RoomVersion,
            appVersionStatus = AppVersionResponse.STATUS_AVAILABLE,
            updatedResources = wantsData ? call.ReadAll(call.LoadedPlayer ?? call.Remember()) : null,
        };
    }
}
