namespace Velmo;

/// <summary>The pass that a player can hold for a number of days.</summary>
[MessagePackObject(true)]
public sealed class MasterLumaricPath
{
    public int id;
    public int resourceBoxId;
    public int receivableDays;
    public string? presentSentence;
    public int expireDays;
    public int dailyPaidGachaSpinLimit;
    public int challengeLivePointMultiple;
    public int livePointMultiple;
}
