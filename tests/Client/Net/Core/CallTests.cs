/*
 * Checks single calls against a pretend server, whose Answer makes the reply to a request and
 * whose Calls keeps what arrived. The constructor points the game at it and creates account 42,
 * which then appears in the paths. A test sets Answer first, executes its calls, lets the game
 * run, and then looks at the requests, the results and the shared state in Api and
 * UserDataManager. A null answer leaves the caller waiting, which is how a test keeps the queue
 * occupied.
 */
namespace Velmo.Client.Tests;

public class CallTests : NetTest
{
    private readonly PretendServer server = new();

    public CallTests()
    {
        PlayAt(server.Address);
        UserAccountManager.Instance.Create(42, "secret");
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void Headers_are_those_of_the_moment_and_a_new_try_has_a_new_id()
    {
        // The request is already in Calls when the answer is made, so the first one sees a count
        // of 1 and gets 500, the second gets 200.
        server.Answer = _ => PretendServer.Raw(server.Calls.Count == 1 ? 500 : 200);
        APICore<EmptyRequest, SuiteUserCommonResponse> first = new PutTopicAPI(1).Execute();
        // No session and no data version are known yet, and their headers are left out.
        Assert.Equal("x-install-id x-app-version x-request-id", SentHeaders());
        EnvironmentConfig.VersionData.DataVersion = "7";
        Api.SessionToken = "token";
        // The same object is sent again, and its headers are built anew: both values set above
        // appear, and the request id changes. A 200 without a body is a success with a null
        // response.
        Api.CallRetry(first);
        Assert.Equal("x-session-token x-install-id x-app-version x-data-version x-request-id", SentHeaders());
        Assert.Equal((APIState.SuccessComplete, null), (first.Result!.State, first.Response));
        Assert.NotEqual(server.Calls[0].Headers["X-Request-Id"], server.Calls[1].Headers["X-Request-Id"]);
        Assert.Equal(("1.0", "7"), (server.Calls[1].Headers["X-App-Version"], server.Calls[1].Headers["X-Data-Version"]));
        TakeErrors();
    }

    [Theory]
    [InlineData(200)]
    [InlineData(404)]
    public void Any_reply_may_bring_a_session_and_news_of_a_bonus(int status)
    {
        Api.SessionToken = "old";
        // Lower-case name and upper-case TRUE: neither the header's name nor the flag's value
        // depends on case. The 404 run shows that these headers are read from failures too.
        server.Answer = _ => PretendServer.Raw(status, null, "x-session-token: new\r\nX-Login-Bonus-Status: TRUE\r\n");
        new PutTopicAPI(1).Execute();
        Finish();
        Assert.Equal(("new", true), (Api.SessionToken, UserDataManager.LoginBonusStatus));
        // An empty token does not overwrite the one in use, so "new" stays. For the bonus, 1 is
        // not true, and the flag falls back to false.
        server.Answer = _ => PretendServer.Raw(status, null, "X-Session-Token: \r\nX-Login-Bonus-Status: 1\r\n");
        new PutTopicAPI(1).Execute();
        Finish();
        Assert.Equal(("new", false), (Api.SessionToken, UserDataManager.LoginBonusStatus));
        TakeErrors();
    }

    /// <summary>Values that players type: a path, the folder above, nothing.</summary>
    [Theory]
    [InlineData("42/deck?x=1#", "PUT user/42/mission/42%2Fdeck%3Fx%3D1%23")]
    [InlineData("..", null)]
    [InlineData("", null)]
    public void A_value_stays_one_piece_of_its_path(string value, string? sent)
    {
        // Slash, question mark, equals and hash become %2F, %3F, %3D and %23, so the text stays
        // one segment. Escaping cannot help with two dots or nothing; those calls end as
        // SentFailed before anything reaches the server, and the callback is still told once.
        List<APIState> told = [];
        APIExecutor.Instance.Execute(
            new PutUserMissionReceiveAPI(new UserMissionReceiveRequest(), value), it => told.Add(it.Result!.State), null,
            AfterErrorDetectionType.Through, AfterInterruptionType.Stay, showLoadingIndicator: true, enableExecutingTap: false);
        Finish();
        Assert.Equal(sent == null ? [] : [sent], server.Calls.Select(static it => it.ToString()));
        Assert.Equal([sent == null ? APIState.SentFailed : APIState.SuccessComplete], told);
        TakeErrors();
    }

    [Fact]
    public void Passwords_leave_this_machine_only_in_private_and_never_reach_the_log()
    {
        server.Answer = _ => PretendServer.Raw(404);
        new PostUserInheritAPI("my-id", "my-password", isExecute: false).Execute();
        Finish();
        string token = server.Calls.Single().Headers["X-Inherit-Id-Verify-Token"];
        // Id and password travel inside a signed token in a header; decoding it with the signing
        // key gives back the exact JSON.
        Assert.Equal("""{"inheritId":"my-id","password":"my-password"}""", Kt.JWTSerializer.Decode(token, Settings.Current.Messages.SigningKey));

        // Plain http to a host other than this machine: the call is refused at once, so its result
        // is there without a Finish. The prefix "my-" covers both the id and the password in the
        // search through the errors.
        PlayAt("http://example.invalid/");
        var refused = new PutUserInheritAPI("my-password").Execute();
        Assert.Equal(APIState.SentFailed, refused.Result!.State);
        Assert.All(TakeErrors(), static line => Assert.DoesNotContain("my-", line));
    }

    [Fact]
    public void Whoever_fails_to_listen_keeps_nobody_waiting()
    {
        server.Answer = _ => server.Reply(200, new SuiteUserCommonResponse { updatedResources = new UserDataAll { userShops = [new() { shopId = 3 }] } });
        List<string> told = [];
        var caller = new PutTopicAPI(1);
        // The broken listener comes first on purpose, since those after it must still be told.
        // Shop 3 can be read in the second one because the reply is merged into the user data
        // before the callbacks run. The callback given to Execute comes after the added ones.
        caller.AddCallback(static _ => throw new InvalidOperationException("broken"));
        caller.AddCallback(_ => told.Add($"shop {UserDataManager.Instance.GetShop(3)?.shopId}"));
        caller.Execute(_ => told.Add("last"));
        new PutTopicAPI(2).Execute(_ => told.Add("next"));
        Finish();
        Assert.Equal(["shop 3", "last", "next"], told);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_file_can_answer_beside_the_server()
    {
        // The first call never gets an answer and keeps its place in the queue. The example reads
        // its reply from a file and finishes regardless, which leaves two calls open, of which the
        // server has seen one.
        server.Answer = static _ => null;
        new PutTopicAPI(1).Execute();
        APICore<EmptyRequest, ExampleResponse> example = new GetExampleAPI().Execute();
        new PutTopicAPI(2).Execute();
        Until(() => example.IsFinished && server.Calls.Count > 0);
        Step(5);
        Assert.Equal("""{"id":1,"seq":2,"text":"Hello from a file","date":3}""", Kt.JsonSerializer.ToJson(example.Response));
        Assert.Equal((2, 1), (Api.ExecuteAPICount, server.Calls.Count));
    }

    [Fact]
    public async Task Who_awaits_a_call_gets_its_reply_or_an_error()
    {
        server.Answer = _ => server.Reply(200, new UserVirtualLiveRankingResponse());
        var service = new Service.VirtualLiveRankingDataService();
        Task<UserVirtualLiveRankingResponse?> ranking = service.Connect(0, 5);
        // Until moves the game forward, and the call advances with it; the task is therefore
        // complete before it is awaited.
        Until(() => ranking.IsCompleted);
        Assert.NotNull(await ranking);
        server.Answer = static _ => PretendServer.Raw(500);
        ranking = service.Connect(5, 5);
        Until(() => ranking.IsCompleted);
        // The waiting code gets an exception, and the player still gets a dialog.
        await Assert.ThrowsAsync<Service.ServiceException>(() => ranking);
        Assert.Single(Dialogs);
        TakeErrors();
    }

    /// <summary>
    /// Names of the x- headers of the latest request, in the order they were sent. It runs the game
    /// to a rest first, so the request has arrived.
    /// </summary>
    private string SentHeaders()
    {
        Finish();
        return string.Join(' ', server.Calls[^1].Headers.Keys.Select(static it => it.ToLowerInvariant()).Where(static it => it.StartsWith("x-", StringComparison.Ordinal)));
    }
}
