namespace Velmo.Content.Icons;

/// <summary>A row of stampActs.txt: what a stamp feels.</summary>
internal sealed class StampAct
{
    public string stamp = "";

    /// <summary>The shape behind it.</summary>
    public string sign = "";

    /// <summary>Of the person.</summary>
    public string mood = "";

    /// <summary>How the head is held, in the words of poses.</summary>
    public string head = "";

    /// <summary>What flies around it, or "".</summary>
    public string with = "";

    /// <summary>Of the shape behind words; a person brings one along.</summary>
    public string colour = "";
}
