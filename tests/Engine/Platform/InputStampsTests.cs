namespace Velmo.Engine.Tests.Platform;

public class InputStampsTests
{
    private const double Fifty = uint.MaxValue / 1e3;

    /// <summary>A server tells whole milliseconds. It begins anew after 50 days, while the system counts on.</summary>
    [Theory]
    [InlineData(12_345ul, 12.350, 0.0045)]
    [InlineData(12_345ul, 12.3452, 0)]
    [InlineData(4_294_967_290ul, Fifty + 0.004, 0.0085)]
    [InlineData(3ul, Fifty + 0.010, 0.0055)]
    public void A_press_is_as_old_as_its_server_says(ulong moment, double now, double age) => Assert.Equal(age, InputStamps.AgeOf(moment, now)!.Value, 6);

    [Theory]
    [InlineData(12_345ul, 12.3)]
    [InlineData(12_345ul, 99.9)]
    public void Another_clock_tells_nothing(ulong moment, double now) => Assert.Null(InputStamps.AgeOf(moment, now));
}
