/*
 * Follows the whole login against the real server: a first start, a second one with the files of
 * the first, a failure in between, and a search for secrets in all that was written. Login from
 * the base class does the steps, and the server's log shows which calls they took. State that must
 * outlast a restart is told from state in memory by destroying the singletons between two logins.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public class LoginTests : GameServerTest
{
    [Fact]
    public void The_first_login_makes_an_account_and_the_next_ones_only_ask_for_news()
    {
        Login();
        Assert.Equal(
            ["POST user 200", "PUT user/{me}/auth?refreshUpdatedResources=False 200", "GET suite/master 200", "GET system 200", "GET suite/user/{me} 200"],
            TakeLog());
        Assert.Equal(UserAccountManager.Instance.Data.UserId, UserDataManager.Instance.information!.userGamedata!.userId);
        Assert.Equal("tables-1", MasterDataManager.Instance.DataVersion);
        string install = UserAccountManager.Instance.InstallId;

        // Throws away what is in memory, as closing the game would. The second login then works
        // from disk: it neither registers nor fetches the master tables again, and the install id
        // is the same.
        SingletonManager.Instance.DestroyAll();
        Step();
        Login();
        Assert.Equal(
            ["PUT user/{me}/auth?refreshUpdatedResources=False 200", "GET system 200", "GET suite/user/{me} 200"], TakeLog());
        Assert.Equal(install, UserAccountManager.Instance.InstallId);
    }

    [Fact]
    public void A_call_that_fails_during_the_login_can_be_tried_again()
    {
        Login();
        Server.Faults.Set("GET system", new Fault { Status = 500, Times = 1 });
        List<APIState> told = [];
        APIExecutor.Instance.Execute(
            new GetSystemAPI(), it => told.Add(it.Result!.State), null, AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Restart, true, false);
        Finish();
        Press("Try again");
        Finish();
        // The same callback hears of both tries: the failure first, then the success after the
        // button was pressed.
        Assert.Equal([APIState.HttpServerError, APIState.SuccessComplete], told);
        Assert.Empty(Dialogs);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void No_secret_lies_readable_on_the_disk_or_in_a_log()
    {
        List<string> lines = [];
        void Listen(LogLine line) => lines.Add(line.Text);
        Log.Written += Listen;
        Login();
        // An unreadable reply forces an error, so that the text logged for failures is searched
        // too.
        Server.Faults.Set("GET system", new Fault { IsGarbage = true, Times = 1 });
        new GetSystemAPI().Execute();
        Finish();
        Log.Written -= Listen;
        Assert.NotEmpty(TakeErrors());

        string[] secrets = [UserAccountManager.Instance.Data.Credential, Api.SessionToken!];
        // Makes sure that there are real secrets to look for; a very short one could turn up in a
        // file by chance.
        Assert.All(secrets, static it => Assert.True(it.Length > 20));
        string logs = string.Join('\n', [.. lines, .. TakeLog()]);
        Assert.All(secrets, it => Assert.DoesNotContain(it, logs));
        foreach (string file in Directory.EnumerateFiles(DataFolder, "*", SearchOption.AllDirectories))
        {
            // The server is still running and may hold its files open for writing, so sharing has
            // to allow that. Latin1 turns every byte into one character, which lets binary files
            // be searched like text.
            using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            using var reader = new StreamReader(stream, System.Text.Encoding.Latin1);
            string content = reader.ReadToEnd();
            Assert.All(secrets, it => Assert.DoesNotContain(it, content));
        }
    }
}
