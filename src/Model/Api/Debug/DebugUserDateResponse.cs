namespace Velmo;

/// <summary>The player's date as the server now holds it.</summary>
[MessagePackObject(true)]
public sealed class DebugUserDateResponse
{
    public long debugDate;
    public bool fixedFlg;
}
