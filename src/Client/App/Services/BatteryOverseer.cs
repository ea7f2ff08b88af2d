namespace Velmo;

/// <summary>Knows how full the battery was when its scene began.</summary>
public sealed class BatteryOverseer : Component
{
    /// <summary>0 to 1.</summary>
    public float BatteryLevel { get; private set; }

    public BatteryStatus BatteryStatus { get; private set; }

    protected override void OnFirstFrame() => (BatteryStatus, BatteryLevel) = Device.Battery;
}
