namespace Velmo;

/// <summary>What the server drew for a live, in the order in which it comes.</summary>
public sealed class LiveEventData
{
    public SkillData[] Skills { get; set; } = [];

    public CutinData[] Cutins { get; set; } = [];
}
