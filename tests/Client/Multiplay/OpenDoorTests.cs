using Velmo.Multiplay;
using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class OpenDoorTests : GameServerTest
{
    private readonly GameServer friends;

    public OpenDoorTests()
    {
        string folder = Path.Join(DataFolder, "friends");
        friends = Task.Run(() => GameServer.StartAsync(new ServerOptions
        {
            DataFolder = folder, ContentFolder = ContentFolder, Messages = Settings.Current.Messages, Door = Door.Open(folder, "127.0.0.1"), Log = _ => { },
        })).Result;
    }

    public override void Dispose()
    {
        Task.Run(() => friends.DisposeAsync().AsTask()).Wait();
        EnvironmentConfig.Visit(new Invitation(Server.Address));
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>As on another machine: all that the game knows is the line.</summary>
    [Fact]
    public void A_friend_signs_in_and_meets_others_over_one_line()
    {
        Invitation line = Invitation.Parse(friends.Invitation!);
        Reads(line with { Fingerprint = new string('0', 64) }, "MSG_API_STRANGE_SERVER");
        Reads(line with { Word = "plum-lantern-8" }, "MSG_API_WRONG_WORD");

        EnvironmentConfig.Visit(line);
        Login();
        MultiplayManager.Instance.Connect();
        Until(() => MultiplayManager.Instance.IsConnected);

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
}
