/*
 * Ties what a server can do wrong to the state a call ends in, the dialog the player sees and the
 * place its button leads to. Each row of the table names a behaviour in words; the test turns it
 * into a reply, sends one call through the executor and follows it until the dialog is closed. A
 * second test feeds a reply byte by byte to show what the time limit measures.
 */
namespace Velmo.Client.Tests;

public class FailureTests : NetTest
{
    /// <summary>
    /// Dialogs are compared as one text: title, colon, message, then the buttons in brackets. This
    /// is the ending shared by those that offer another try.
    /// </summary>
    private const string Retry = " [Cancel] [Try again]";
    private const string Lost = "Not this time: Something got lost on the way. Please try again." + Retry;
    private const string Refused = "Not this time: That did not work. Nothing was taken." + Retry;
    private const string Unreachable = "Not this time: The server cannot be reached. Please check your connection and try again." + Retry;
    private readonly PretendServer server = new();

    public FailureTests() => PlayAt(server.Address);

    /// <summary>What the server does: the state of the call, the dialog, and whether its last button leads to the title.</summary>
    public static TheoryData<string, APIState, string, bool> Outcomes => new()
    {
        { "400 cheat", APIState.Cheat, "Error: Error [OK]", true },
        { "400 banned_user", APIState.HttpClientError, Refused, false },
        { "403 banned_user", APIState.BannedUser, "Error: Error [OK]", true },
        { "403 cs_inspecting", APIState.CSInspecting, "Error: Error [OK]", true },
        { "403 cheat", APIState.HttpClientError, Refused, false },
        { "403 session_error", APIState.InvalidToken, Lost, false },
        { "404", APIState.HttpClientError, Refused, false },
        { "404 garbage", APIState.HttpClientError, Refused, false },
        { "409 cheat", APIState.HttpClientError, Refused, false },
        { "426 master", APIState.UpdateDataRequired, "Update: There is news on board. The game goes back to the title to load it. [OK]", true },
        { "426", APIState.HttpClientError, Refused, false },
        { "500", APIState.HttpServerError, "Not this time: The server has lost its rhythm. Please try again in a moment." + Retry, false },
        { "503", APIState.ServerMaintenance, "In dock: The server is in dock. Please come back a little later. [OK]", true },
        { "200 garbage", APIState.ResponseDeserializeFailed, Lost, false },
        { "200 without what is needed", APIState.ResponseDeserializeFailed, Lost, false },
        { "302", APIState.UnknownFailed, Lost, false },
        { "cut", APIState.UnknownFailed, Unreachable, false },
        { "refused", APIState.UnknownFailed, Unreachable, false },
        { "silence", APIState.Timeout, "Not this time: The server takes its time. Please try again." + Retry, false },
    };

    /// <summary>
    /// Status and code decide together: "cheat" has its own state with 400, but with 403 or 409 it
    /// is an ordinary client error, and "banned_user" counts with 403, not with 400.
    /// </summary>
    [Theory]
    [MemberData(nameof(Outcomes))]
    public void Every_failure_has_its_state_its_dialog_and_a_way_out(string answer, APIState state, string dialog, bool leadsToTitle)
    {
        byte[] garbage = new byte[64];
        // The order of the arms matters. "cut" and "silence" must come before the single word that
        // is parsed as a status, and "garbage" and "without" before the arm that would send the
        // second word as an error code. "200 without what is needed" matches by its first two
        // words and gets a valid record of the wrong type.
        server.Answer = _ => answer.Split(' ') switch
        {
            ["cut"] => PretendServer.Raw(200, garbage)[..^9],
            ["silence"] => null,
            [var status] => PretendServer.Raw(int.Parse(status)),
            [var status, "garbage"] => PretendServer.Raw(int.Parse(status), garbage),
            [var status, "without", ..] => server.Reply(int.Parse(status), new SystemResponse()),
            [var status, var code, ..] => server.Refuse(int.Parse(status), code),
            _ => throw new ArgumentException(answer),
        };
        // Closed before the call is made, so that there is nobody to connect to.
        if (answer == "refused") server.Dispose();

        // Keeps the number of open dialogs at the moment of the callback. The 1 expected below
        // means that the dialog is already up when the caller is told.
        List<(APIState, int)> told = [];
        var call = APIExecutor.Instance.Execute(
            new GetSystemAPI(), it => told.Add((it.Result!.State, Dialogs.Length)), null, AfterErrorDetectionType.RetryCancel,
            AfterInterruptionType.Stay, showLoadingIndicator: true, enableExecutingTap: false);
        if (answer == "silence")
        {
            // The request has to arrive before time is moved. One step of 59 seconds leaves the
            // call running, and 2 more, 61 in all, end it.
            Until(() => server.Calls.Count == 1);
            Step(1, 59);
            Assert.True(Api.IsExecutingAPI(call.ApiID));
            Step(1, 2);
        }

        Finish();
        Assert.Equal([(state, 1)], told);
        // The current state only says that the call ended in failure; the reason is kept in
        // ErrorCause, equal to the state in the result.
        Assert.Equal((APIState.FailedComplete, state), (call.CurrentState, call.ErrorCause));
        Step(2);
        Assert.Equal([dialog], Dialogs);
        Press(leadsToTitle ? "OK" : "Cancel");
        Assert.Equal((leadsToTitle ? 1 : 0, 0), (TitleRequests, Dialogs.Length));
        TakeErrors();
    }

    [Fact]
    public void A_reply_that_trickles_for_minutes_is_no_time_out()
    {
        using var pieces = new SemaphoreSlim(0);
        byte[] reply = server.Reply(200, new SystemResponse { serverDate = 5 });
        server.Send = async (_, stream) =>
        {
            // All but the last 40 bytes go out at once; the rest wait for the semaphore, one
            // release for one byte.
            await stream.WriteAsync(reply.AsMemory(0, reply.Length - 40));
            foreach (byte piece in reply[^40..])
            {
                await pieces.WaitAsync();
                stream.WriteByte(piece);
            }
        };
        var call = new GetSystemAPI().Execute();
        for (int i = 0; i < 40; i++)
        {
            // Must be read before the release: otherwise the byte might already be counted, and
            // Until would wait for progress that never comes.
            float before = call.HttpInfo.Progress;
            pieces.Release();
            Until(() => call.HttpInfo.Progress > before);
            // Five seconds pass after each byte, 200 in all. That is far beyond the limit met by
            // the silent server, so the limit runs from the last progress and not from the start.
            Step(5, 1);
        }

        Finish();
        Assert.Equal(5, call.Response!.serverDate);
    }
}
