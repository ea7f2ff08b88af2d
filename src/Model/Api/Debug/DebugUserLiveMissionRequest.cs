namespace Velmo;

/// <summary>Sets the player's standing in a period of live missions.</summary>
[MessagePackObject(true)]
public sealed class DebugUserLiveMissionRequest
{
    public int liveMissionPeriodId;
    public string? liveMissionStatus;
}
