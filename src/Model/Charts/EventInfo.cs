namespace Velmo.SUS;

/// <summary>A mark of a chart that is no note.</summary>
public sealed record EventInfo(int Bar, int Rhythm, int Beat, float BarProgress, EventType EventType);

public enum EventType
{
    Skill = 0,
    FeverBegin = 1,
    FeverStart = 2,
}
