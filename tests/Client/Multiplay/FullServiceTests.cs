/*
 * Allows the service a single line, which Ann takes first, so that Connect ends with an error.
 * Once she has left, the same call succeeds.
 */
namespace Velmo.Client.Tests;

public sealed class FullServiceTests : RoomsTest
{
    protected override int MostLines => 1;

    [Fact]
    public void Whoever_finds_the_service_full_is_told_and_comes_in_when_somebody_has_gone()
    {
        OtherGame ann = Play("Ann");
        ListenToAll();
        Manager.Connect();
        Wait(() => Told.Count > 0);
        Assert.Equal(["OnDisconnected 1010 MSG_MULTIPLAY_ERROR_AUTH"], Told);

        ann.Leave();
        // Connect is repeated because the service may not yet have noticed that Ann is gone.
        Wait(() =>
        {
            if (!Manager.IsConnected) Manager.Connect();
            return Manager.IsConnected;
        });
    }
}
