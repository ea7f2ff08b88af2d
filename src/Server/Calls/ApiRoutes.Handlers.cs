namespace Velmo.Server;

internal sealed partial class ApiRoutes
{
    private void AddHandlers()
    {
        handlers.Add(Endpoints.GetSuiteMasterAPI, (call, _) => call.Content.TablesReply);
        On(Endpoints.GetSystemAPI, Accounts.TellTime);
        On(Endpoints.PostUserAPI, Accounts.Register);
        On(Endpoints.PutUserAuthAPI, (call, request) => Accounts.SignIn(call, request, options.OldestGame));
        On(Endpoints.GetSuiteUserAPI, call => call.Player.Data);

        On(Endpoints.PutUserHomeRefreshAPI, HomeRefresh.Refresh);
        On(Endpoints.PutTopicAPI, Topics.Read);

        On(Endpoints.PostUserDeckAPI, Decks.Save);
        On(Endpoints.PutUserDeckAPI, Decks.Save);
        On(Endpoints.DeleteUserDeckAPI, Decks.Delete);

        On(Endpoints.GetUserProfileAPI, Profiles.Show);
        On(Endpoints.PutUserProfileAPI, Profiles.Change);
        handlers.Add(Endpoints.PatchUserNameAPI, ChangeNameOrMainDeck);

        On(Endpoints.PostUserLiveAPI, Lives.Start);
        On(Endpoints.PutUserLiveClearAPI, (call, result) => Lives.Clear(call, LiveResult.Of(result)));
        On(Endpoints.PutUserLiveClearTrialAPI, (call, result) => Lives.Clear(call, LiveResult.Of(result)));
        On(Endpoints.PostUserLiveContinueAPI, Lives.Continue);
    }

    /// <summary>Two calls with one address: only what lies in the request tells them apart.</summary>
    private byte[] ChangeNameOrMainDeck(ApiCall call, byte[] body) => Read<UserNameAPIRequest>(body).userGamedata?.name is { } name
        ? Write(Profiles.Rename(call, name))
        : Write(Decks.SetMain(call, Read<UserMainDeckAPIRequest>(body)));
}
