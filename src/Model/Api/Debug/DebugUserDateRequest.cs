namespace Velmo;

/// <summary>Sets the player's date, for trying out what comes later.</summary>
[MessagePackObject(true)]
public sealed class DebugUserDateRequest
{
    public long debugDate;
    public bool fixedFlg;
}
