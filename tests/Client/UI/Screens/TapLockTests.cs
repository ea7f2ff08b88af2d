/*
 * Pins down the rules of the tap lock. Holders are counted by identity and separately for each
 * layer, and the canvas opens when the last one lets go. A release by somebody who holds nothing,
 * or a forced one, opens it at once.
 */
namespace Velmo.Client.Tests;

public class TapLockTests : ScreenTest
{
    private readonly object first = new(), second = new();

    [Fact]
    public void Taps_wait_for_the_last_holder()
    {
        Manager.DisableTapScreen(first);
        // The second call by the same holder adds nothing; otherwise first would still hold after
        // its single release and the last check would fail.
        Manager.DisableTapScreen(first);
        Manager.DisableTapScreen(second);
        Manager.EnableTapScreen(first);
        Assert.False(CanTap);
        Manager.EnableTapScreen(second);
        Assert.True(CanTap);
    }

    [Fact]
    public void A_stranger_opens_the_canvas_for_all()
    {
        Manager.DisableTapScreen(first);
        // This clears the hold of first as well, so a caller must not release what it did not
        // take.
        Manager.EnableTapScreen(second);
        Assert.True(CanTap);
    }

    [Fact]
    public void A_layer_has_a_lock_of_its_own()
    {
        Manager.DisableTapScreen(first, DisplayLayerType.Layer_Dialog);
        Assert.True(CanTap);
        Manager.DisableTapScreen(first, DisplayLayerType.Layer_UI);
        Assert.False(CanTap);
        Manager.EnableTapScreenForce(DisplayLayerType.Layer_UI);
        Assert.True(CanTap);
    }
}
