using System.Globalization;

namespace Velmo;

/// <summary>How early and late a note of one kind may be hit.</summary>
[MessagePackObject(true)]
public sealed class MasterIngameJudgeFrame : IAfterRead
{
    // Not exactly 1/60: scores are compared between players, so everybody multiplies by the same number.
    private const float SecondsPerFrame = 0.016666668f;

    public int id;
    public string? ingameNoteType;

    /// <summary>This and the other seven windows are counted in frames of 1/60 s.</summary>
    public float perfectBefore;

    public float perfectAfter;
    public float greatBefore;
    public float greatAfter;
    public float goodBefore;
    public float goodAfter;
    public float badBefore;
    public float badAfter;

    [IgnoreMember]
    public JudgeFrameType NoteType { get; set; }

    [IgnoreMember]
    public float PerfectBeforeJudgeTime { get; set; }

    [IgnoreMember]
    public float PerfectAfterJudgeTime { get; set; }

    [IgnoreMember]
    public float GreatBeforeJudgeTime { get; set; }

    [IgnoreMember]
    public float GreatAfterJudgeTime { get; set; }

    [IgnoreMember]
    public float GoodBeforeJudgeTime { get; set; }

    [IgnoreMember]
    public float GoodAfterJudgeTime { get; set; }

    [IgnoreMember]
    public float BadBeforeJudgeTime { get; set; }

    [IgnoreMember]
    public float BadAfterJudgeTime { get; set; }

    public void OnAfterDeserialize()
    {
        // "long_end" names Long_End.
        string name = CultureInfo.InvariantCulture.TextInfo.ToTitleCase(ingameNoteType ?? "");
        NoteType = name.TryGetEnum<JudgeFrameType>();
        PerfectBeforeJudgeTime = perfectBefore * SecondsPerFrame;
        PerfectAfterJudgeTime = perfectAfter * SecondsPerFrame;
        GreatBeforeJudgeTime = greatBefore * SecondsPerFrame;
        GreatAfterJudgeTime = greatAfter * SecondsPerFrame;
        GoodBeforeJudgeTime = goodBefore * SecondsPerFrame;
        GoodAfterJudgeTime = goodAfter * SecondsPerFrame;
        BadBeforeJudgeTime = badBefore * SecondsPerFrame;
        BadAfterJudgeTime = badAfter * SecondsPerFrame;
    }
}
