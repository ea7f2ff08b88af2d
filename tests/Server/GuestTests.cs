/*
 * Tests that a guest made by Server.AddGuest can sign in until the server restarts, and that an
 * unknown page is refused by name.
 */
namespace Velmo.Server.Tests;

public sealed class GuestTests : ServerTest
{
    [Fact]
    public async Task A_guest_signs_in_and_goes_with_the_server()
    {
        TestPlayer guest = Connect();
        (guest.Id, guest.Credential) = Server.AddGuest("far");
        await guest.SignIn();
        Assert.Equal(27, (await guest.Data()).user!.userGamedata!.rank);

        await Restart();
        // Return carries over the guest's id and credential, which the new server no longer knows.
        TestPlayer back = Return(guest);
        Assert.Null(await back.SignIn());
        Assert.Equal("credential_error", back.LastError);
    }

    [Fact]
    public void Nobody_begins_by_a_page_that_is_not_there() =>
        Assert.Equal("There is no player \"near\", but far, new", Assert.Throws<ArgumentException>(() => Server.AddGuest("near")).Message);
}
