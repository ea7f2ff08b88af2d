/*
 * Tests how a player moves to another device, by an inherit id with its password and by a platform
 * account. The secrets travel in a signed token, which Token builds and which becomes the Proof of
 * the calling player before the request. Prepare registers a password for the old device's player
 * and returns the id; Take presents both from a new device. Both tests end by searching the
 * server's log for what must stay out of it.
 */
using System.Net.Http.Json;
using System.Text;
using Kt;

namespace Velmo.Server.Tests;

public sealed class TransfersTests : ServerTest
{
    private const string Password = "Lamp1234";

    private static string Token(params (string, string)[] payload) =>
        JWTSerializer.Encode(payload.Select(entry => KeyValuePair.Create(entry.Item1, entry.Item2)), Messages.SigningKey);

    /// <summary>
    /// The path carries id while the token carries tokenId ?? id, so a test can let the two
    /// disagree. With isExecute false the move is tried but not carried out: a 200 leaves the id
    /// usable for the real one.
    /// </summary>
    private static Task<PlatformInheritResponse?> Take(TestPlayer device, string id, string password, bool isExecute, string? tokenId = null)
    {
        device.Proof = (Endpoints.PostUserInheritAPI.TokenHeader!, Token(("inheritId", tokenId ?? id), ("password", password)));
        return device.Call(Endpoints.PostUserInheritAPI, null, id, isExecute);
    }

    private static async Task<string> Prepare(TestPlayer player, string password = Password) =>
        (await player.Call(Endpoints.PutUserInheritAPI, new() { password = password }, player.Id))!.userInherit!.inheritId!;

    [Fact]
    public async Task An_id_and_its_password_bring_the_player_to_another_device_once()
    {
        TestPlayer old = await Join();
        string id = await Prepare(old, "Rope9876");
        // A second call keeps the id but replaces the password: below, Rope9876 gets 403 and
        // Lamp1234 gets 200.
        Assert.Equal(id, await Prepare(old));

        TestPlayer device = Connect();
        // In order: the replaced password, an unknown id, a token that names another id than the
        // path, and a request in which everything agrees.
        foreach ((string wanted, string password, string? named, int status) in ((string, string, string?, int)[])
            [(id, "Rope9876", null, 403), ("0123456789abcdef", Password, null, 404), (id, Password, "0123456789abcdef", 403), (id, Password, null, 200)])
        {
            await Take(device, wanted, password, isExecute: false, named);
            Assert.Equal(status, device.LastStatus);
        }

        // A lost reply changes nothing: the old device goes on, and the next try ends well.
        Server.Faults.Set("POST inherit/user/*", new Fault { CutsAfter = 0, Times = 1 });
        await Assert.ThrowsAsync<HttpRequestException>(() => Take(device, id, Password, isExecute: true));
        Assert.NotNull(await old.SignIn());
        PlatformInheritResponse moved = (await Take(device, id, Password, isExecute: true))!;
        Assert.Equal(old.Id, moved.afterUserGamedata!.userId);

        (device.Id, device.Credential) = (old.Id, moved.credential!);
        // Signing in twice shows that the new credential outlasts its first use. The old device is
        // tried after that, and its credential must fail by now.
        Assert.NotNull(await device.SignIn());
        Assert.NotNull(await device.SignIn());
        Assert.Null(await old.SignIn());
        Assert.Equal("credential_error", old.LastError);
        await Take(Connect(), id, Password, isExecute: true);
        Assert.Null((await device.Data()).userInherit!.inheritId);

        // SQLite's write-ahead log holds recently written pages, so a secret stored in plain text
        // would show up in its bytes. IndexOf gives -1 where nothing is found.
        byte[] kept = await File.ReadAllBytesAsync(Path.Join(DataFolder, "players.db-wal"), TestContext.Current.CancellationToken);
        Assert.All([Password, moved.credential!], secret => Assert.Equal(-1, kept.AsSpan().IndexOf(Encoding.UTF8.GetBytes(secret))));
        Assert.DoesNotContain(Log, line => line.Contains(id) || line.Contains(Password));
    }

    [Fact]
    public async Task A_platform_account_belongs_to_one_player()
    {
        const string proof = "the secret of this computer's user";
        string subject = PlatformAccount.SubjectOf(proof);
        using var http = new HttpClient();
        string page = $"{Server.Address}platform/tokeninfo?id_token={Uri.EscapeDataString(proof)}";
        var told = await http.GetFromJsonAsync<Dictionary<string, string>>(page, TestContext.Current.CancellationToken);
        Assert.Equal(subject, told!["sub"]);

        // The token brings a sub of its own, which must count for nothing: the account is found
        // under the subject computed from idToken, and asking for the other one gives 403.
        string token = Token(("idToken", proof), ("sub", "somebody else"));
        TestPlayer first = await Join(), second = await Join();
        first.Proof = second.Proof = (Endpoints.PostPlatformInheritAPI.TokenHeader!, token);
        Assert.Null(await first.Call(Endpoints.GetPlatformGamedataAPI, null, subject));
        Assert.Equal(404, first.LastStatus);
        // Both link the same account in turn, and the lookup names whoever came last. So the
        // second player takes it from the first, whose own link then shows userId 0.
        foreach (TestPlayer player in (TestPlayer[])[first, second])
        {
            await player.Call(Endpoints.PutUserPlatformInheritAPI, new() { platformCredentialJwt = token }, player.Id);
            Assert.Equal(player.Id, (await first.Call(Endpoints.GetPlatformGamedataAPI, null, subject))!.userId);
        }

        Assert.Equal(0, (await first.Data()).userPlatformInheritAndroid!.userId);
        Assert.Null(await first.Call(Endpoints.GetPlatformGamedataAPI, null, "somebody else"));
        Assert.Equal(403, first.LastStatus);
        Assert.NotNull((await first.Call(Endpoints.PostPlatformInheritAPI, null, subject, true))!.credential);
        Assert.Equal(0, (await second.Call(Endpoints.DeleteUserPlatformInheritAPI, null, second.Id))!.updatedResources!.userPlatformInheritAndroid!.userId);
        Assert.Null(await first.Call(Endpoints.PostPlatformInheritAPI, null, subject, true));
        Assert.DoesNotContain(Log, line => line.Contains(subject) || line.Contains("secret"));
    }
}
