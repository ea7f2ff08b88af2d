/*
 * Tests the invitation line that lets friends reach the server over HTTPS: address, certificate
 * fingerprint and word. The main test opens the door, restarts the server behind it and lets a
 * player in with the word. It then uses up the tries of a stranger and moves the clock until they
 * are heard again.
 */
using System.Security.Cryptography;

namespace Velmo.Server.Tests;

public sealed class DoorTests : ServerTest
{
    [Fact]
    public async Task Friends_come_in_by_one_line_that_holds_after_a_restart()
    {
        string line = Door.Open(DataFolder, "127.0.0.1").InvitationTo(24610);
        Invitation friend = Invitation.Parse(line);
        // Opening the same folder again must give the same line, so what the line is made of is
        // kept in DataFolder.
        Assert.Equal(line, Door.Open(DataFolder, "127.0.0.1").InvitationTo(24610));
        Assert.Equal(("https://127.0.0.1:24610/", 64), (friend.Address, friend.Fingerprint.Length));
        Assert.Matches("^[a-z]+-[a-z]+-[0-9]{2}$", friend.Word);

        await Restart(door: Door.Open(DataFolder, "127.0.0.1"));
        string? shown = null;
        // The callback accepts the certificate and notes its SHA-256 hash, which is compared with
        // the fingerprint of the invitation below.
        using var http = new HttpClient(new SocketsHttpHandler { SslOptions = { RemoteCertificateValidationCallback = (_, certificate, _, _) =>
        {
            shown = certificate!.GetCertHashString(HashAlgorithmName.SHA256);
            return true;
        } } });
        using var ann = new TestPlayer(Server.Address, Messages, http) { Invitation = friend.Word };
        await ann.Register();
        await ann.SignIn();
        Assert.NotNull(await ann.Data());
        Assert.Equal(friend.Fingerprint, shown, ignoreCase: true);

        // Plain HTTP gets nothing, and nor does whoever was not invited. After ten tries nobody from there is heard for a minute.
        using var plain = new HttpClient();
        await Assert.ThrowsAnyAsync<HttpRequestException>(() => plain.GetAsync(Server.Address.Replace("https", "http"), TestContext.Current.CancellationToken));
        // This word ends in one digit where the pattern above asks for two, so it can never be the
        // real one by chance.
        using var stranger = new TestPlayer(Server.Address, Messages, http) { Invitation = "plum-lantern-8" };
        var wish = new UserAPIRequest { platform = "Android", deviceModel = "PC" };
        for (int i = 0; i < 10; i++)
        {
            Assert.Null(await stranger.Call(Endpoints.PostUserAPI, wish));
            Assert.Equal(ClientErrorInfomation.ERROR_CODE_WRONG_WORD, stranger.LastError);
        }

        // Even the right word is refused now, because the limit is checked whatever the word is.
        stranger.Invitation = friend.Word;
        Assert.Null(await stranger.Call(Endpoints.PostUserAPI, wish));
        Assert.Equal((429, ClientErrorInfomation.ERROR_CODE_TOO_MANY_TRIES), (stranger.LastStatus, stranger.LastError));
        Clock.Now += TimeSpan.FromMinutes(1);
        Assert.NotNull(await stranger.Call(Endpoints.PostUserAPI, wish));
    }

    /// <summary>
    /// The first line has nothing after the address, the second a fingerprint of 4 digits instead
    /// of 64, and the third no address.
    /// </summary>
    [Theory]
    [InlineData("http://192.168.1.5:24610/")]
    [InlineData("https://192.168.1.5:24610/#4f2a.plum-lantern-82")]
    [InlineData("ferry")]
    public void Half_a_line_leads_nowhere(string line) => Assert.Throws<FormatException>(() => Invitation.Parse(line));
}
