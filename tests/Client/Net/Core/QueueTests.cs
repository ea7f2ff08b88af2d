/*
 * Checks the order in which calls reach the server and what happens to the waiting ones when the
 * session is lost or a sign-in fails. Calls go into one queue, where one runs while the others
 * stay in line; a missing session puts a sign-in ahead of the next call. The server's log gives
 * the order, and faults make chosen requests fail or stay silent. Api holds the queue and the
 * session token, so both are shared by all calls of a test.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public class QueueTests : GameServerTest
{
    [Fact]
    public void One_call_at_a_time_and_urgent_ones_first()
    {
        // The query has no other use than to tell the calls apart in the log.
        APICore<EmptyRequest, SystemResponse> Call(string query) => new(() => EnvironmentConfig.ApiUrlBase, $"system?{query}", Method.GET);
        APICore<EmptyRequest, SystemResponse> a = Call("a");
        Api.CallAPI(a);
        // An idle queue sends at once. The running call counts in the first number, while the
        // serial count holds those still in line.
        Assert.Equal((APIState.WaitResponse, 1, 0), (a.CurrentState, Api.ExecuteAPICount, Api.ExecuteSerialAPICount));
        List<int> waiting = [];
        a.OnAPICompleted += _ => waiting.Add(Api.ExecuteSerialAPICount);
        Api.CallAPI(Call("b"));
        Api.CallAPI(Call("c"));
        // Urgent means ahead of b and c; the running a is not interrupted. One running and three
        // waiting give 4 and 3.
        Api.CallAPIFirst(Call("d"));
        Assert.Equal((4, 3), (Api.ExecuteAPICount, Api.ExecuteSerialAPICount));
        Finish();
        Assert.Equal(["GET system?a 200", "GET system?d 200", "GET system?b 200", "GET system?c 200"], TakeLog());
        Assert.Equal([3], waiting);
    }

    [Fact]
    public void A_lost_session_is_renewed_once_for_all_who_wait()
    {
        Login();
        TakeLog();
        // Refuses topic 1 a single time, so its second try can succeed.
        Server.Faults.Set("PUT user/*/topic/1", new Fault { Status = 403, ErrorCode = "session_error", Times = 1 });
        string oldToken = Api.SessionToken!;
        Topic(1);
        Topic(2);
        Topic(3);
        Finish();
        Assert.Single(Dialogs);
        Press("Try again");
        Finish();
        // One sign-in serves everyone: it goes ahead of topic 2, topic 3 uses the same session,
        // and the repeated topic 1 comes last.
        Assert.Equal(
            ["PUT user/{me}/topic/1 403", "PUT user/{me}/auth 200", "PUT user/{me}/topic/2 200", "PUT user/{me}/topic/3 200", "PUT user/{me}/topic/1 200"],
            TakeLog());
        Assert.NotEqual(oldToken, Api.SessionToken);
        Assert.Empty(Dialogs);
        TakeErrors();
    }

    [Fact]
    public void A_call_tried_again_after_a_lost_session_carries_the_new_one()
    {
        Login();
        TakeLog();
        Server.Faults.Set("PUT user/*/topic/1", new Fault { Status = 403, ErrorCode = "session_error", Times = 1 });
        Topic(1);
        Finish();
        Press("Try again");
        Finish();
        // With nobody else in line, the sign-in still stands between the refusal and the second
        // try.
        Assert.Equal(["PUT user/{me}/topic/1 403", "PUT user/{me}/auth 200", "PUT user/{me}/topic/1 200"], TakeLog());
        TakeErrors();
    }

    [Fact]
    public void Who_gives_up_signing_in_again_hears_nothing_of_the_calls_that_waited()
    {
        Login();
        // Without a session the topic has to wait for a sign-in, and the fault below makes that
        // fail.
        Api.SessionToken = "";
        Server.Faults.Set("PUT user/*/auth", new Fault { Status = 500 });
        var waiting = Topic(1);
        Until(() => Dialogs.Length > 0);
        var later = Topic(2);
        Step(5);
        Assert.Single(Dialogs);
        // Neither topic has been sent, and the later one joined the wait without opening a second
        // dialog.
        Assert.Equal((APIState.Ready, APIState.Ready), (waiting.CurrentState, later.CurrentState));

        Press("Cancel");
        // Giving up interrupts both calls and empties the queue at once. The title is asked for
        // only after the OK of the following message.
        Assert.Equal((APIState.Interrupted, APIState.Interrupted), (waiting.Result!.State, later.Result!.State));
        Assert.Equal((0, 0), (Api.ExecuteAPICount, TitleRequests));
        Press("OK");
        Assert.Equal(1, TitleRequests);
        Assert.Empty(Dialogs);
        TakeErrors();
    }

    [Fact]
    public void Routines_can_wait_for_calls_but_not_for_ever()
    {
        Server.Faults.Set("GET system", new Fault { IsSilent = true });
        // Started while nothing runs, so it is done at once. The next routine is too, because the
        // id it is given leaves that call out of the wait.
        Routine none = Api.StartRoutine(Api.WaitFinishSerialAPI());
        string id = new GetSystemAPI().Execute().ApiID;
        Routine others = Api.StartRoutine(Api.WaitFinishSerialAPI(id));
        Routine all = Api.StartRoutine(Api.WaitFinishSerialAPI()), briefly = Api.StartRoutine(Api.WaitFinishAllAPI(1));
        Assert.Equal((true, true, false, false), (none.IsDone, others.IsDone, all.IsDone, briefly.IsDone));
        // 12 steps of 0.1 seconds pass the limit of 1 second given to the last routine. After 90
        // more, 10.2 seconds in all, the one without a given limit has stopped waiting too, though
        // the call is still running.
        Step(12, 0.1);
        Assert.Equal((false, true), (all.IsDone, briefly.IsDone));
        Step(90, 0.1);
        Assert.Equal((true, true), (all.IsDone, Api.IsExecutingAPI(id)));
    }

    [Fact]
    public void Each_call_holds_taps_and_the_sign_of_the_network_for_itself()
    {
        Login();
        List<(bool, bool)> held = [];
        Topic(1).OnAPICompleted += _ => held.Add(Held());
        Topic(2).OnAPICompleted += _ => held.Add(Held());
        Assert.Equal((true, true), Held());
        Finish();
        // When topic 1 completes, taps are still held by topic 2. When topic 2 completes, its own
        // hold is already gone. The sign may stay a little longer, so it is checked again after 60
        // steps.
        Assert.Equal((true, false), (held[0].Item1, held[1].Item1));
        Assert.True(held[0].Item2);
        Step(60);
        Assert.Equal((false, false), Held());

        static (bool Taps, bool Sign) Held() => (
            !CanvasGroup.AllowsUse(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI)!),
            ScreenManager.Instance.IsActiveScreen(MenuScreenType.NetworkIndicator));
    }

    private static APICore<EmptyRequest, SuiteUserCommonResponse> Topic(int id) => APIExecutor.Instance.Execute(
        new PutTopicAPI(id), null, null, AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Stay, showLoadingIndicator: true, enableExecutingTap: false);
}
