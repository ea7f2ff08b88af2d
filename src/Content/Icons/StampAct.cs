namespace Velmo.Content.Icons;

/// <summary>A row of stampActs.txt: how somebody feels on their stamp.</summary>
internal sealed class StampAct
{
    public int who;
    public string mood = "";

    /// <summary>How the head is held, in the words of poses.</summary>
    public string head = "";

    /// <summary>The shape behind it.</summary>
    public string sign = "";

    /// <summary>What flies around it, or "".</summary>
    public string with = "";
}
