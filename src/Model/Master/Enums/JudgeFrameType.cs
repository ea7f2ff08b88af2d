namespace Velmo;

/// <summary>The kinds of notes that have timing windows of their own.</summary>
public enum JudgeFrameType
{
    Undefined = 0,
    Normal = 1,
    Flick = 2,
    Long = 3,
    Long_End = 4,
    Long_End_Flick = 5,
    Normal_Critical = 6,
    Flick_Critical = 7,
    Long_Critical = 8,
    Long_End_Critical = 9,
    Long_End_Flick_Critical = 10,
}
