/*
 * Checks that a game can join a friend's server with nothing but its invitation line, and that
 * accounts stay tied to the right server. A second GameServer with a Door runs beside the one from
 * the base class. EnvironmentConfig.Visit chooses the server for the whole process, so an account
 * is loaded after each visit, and Dispose has to visit the usual server again.
 */
using Velmo.Multiplay;
using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class OpenDoorTests : GameServerTest
{
    private readonly GameServer friends;

    public OpenDoorTests()
    {
        string folder = Path.Join(DataFolder, "friends");
        // The start runs on the thread pool, so its continuations do not need the thread that
        // blocks on Result here.
        friends = Task.Run(() => GameServer.StartAsync(new ServerOptions
        {
            DataFolder = folder, ContentFolder = ContentFolder, Messages = Settings.Current.Messages, Door = Door.Open(folder, "127.0.0.1"), Log = _ => { },
        })).Result;
    }

    public override void Dispose()
    {
        Task.Run(() => friends.DisposeAsync().AsTask()).Wait();
        // The address is process-wide; left as it is, whatever runs next would go on calling the
        // friend's server, which has just stopped.
        EnvironmentConfig.Visit(new Invitation(Server.Address));
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>As on another machine: all that the game knows is the line.</summary>
    [Fact]
    public void A_friend_signs_in_and_meets_others_over_one_line()
    {
        Invitation line = Invitation.Parse(friends.Invitation!);
        // Each half line changes one part and keeps the other right, so each message can be traced
        // to its own check.
        Reads(line with { Fingerprint = new string('0', 64) }, "MSG_API_STRANGE_SERVER");
        Reads(line with { Word = "plum-lantern-8" }, "MSG_API_WRONG_WORD");

        EnvironmentConfig.Visit(line);
        Login();
        MultiplayManager.Instance.Connect();
        Until(() => MultiplayManager.Instance.IsConnected);

        // Expects registration to fail with one dialog and at least one logged error. Both are
        // cleared at the end, or the next call would find the old dialog and stop waiting too
        // early.
        void Reads(Invitation half, string why)
        {
            EnvironmentConfig.Visit(half);
            UserAccountManager.Instance.Load();
            UserAccountManager.Instance.RegisterUser(_ => { });
            Until(() => Dialogs.Length > 0);
            Assert.Contains(WordingManager.Get(why).Replace('\n', ' '), Dialogs.Single());
            Assert.NotEmpty(TakeErrors());
            Press("OK");
            Finish();
        }
    }

    [Fact]
    public void A_friends_server_keeps_its_players_wherever_it_moves()
    {
        const string home = "https://192.168.1.5:24610/", elsewhere = "https://192.168.1.9:24610/";
        string ann = new('a', 64), bob = new('b', 64);
        Visit(new Invitation(home));
        UserAccountManager.Instance.Create(7, "secret"); // as earlier versions kept it, by the address
        // The account starts out stored under the bare address. The first visit finds it there,
        // the second finds it by fingerprint at another address, and the third gets 0 because the
        // same address shows another fingerprint. The last shows that the third took nothing away.
        Assert.Equal([7, 7, 0, 7], ((Invitation[])[new(home, ann), new(elsewhere, ann), new(home, bob), new(home, ann)]).Select(Visit));

        static long Visit(Invitation friend)
        {
            EnvironmentConfig.Visit(friend);
            UserAccountManager.Instance.Load();
            return UserAccountManager.Instance.Data.UserId;
        }
    }
}
