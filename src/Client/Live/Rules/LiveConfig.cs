using Kt.Easing;

namespace Velmo;

/// <summary>The measures of every live, and how a timing error becomes a judgement.</summary>
public static partial class LiveConfig
{
    public const float MinNoteSpeed = 1;
    public const float DefaultNoteSpeed = 5;
    public const float MaxNoteSpeed = 12;

    public const int LaneCount = 12;

    /// <summary>Not exactly 1/60: scores are compared between players, so everybody counts with the same number.</summary>
    public const float FrameTime = 0.016666668f;

    public const float JustPerfectJudgeTimeHalf = FrameTime * 0.5f;

    /// <summary>Seconds after which the start of a hold is lost.</summary>
    public const float JudgeTime = 0.125f;

    /// <summary>The width of a lane on the field.</summary>
    public const float widthX = 1.19f;

    private const float SlowestDisplayTime = 4, FastestDisplayTime = 0.35f;

    /// <summary>Where notes come from.</summary>
    public static readonly Vector2 SpawnPosition = new(0, 5.46f);

    /// <summary>Where each lane is played.</summary>
    public static readonly Vector2[] JudgmentPositions =
        [.. Enumerable.Range(0, LaneCount).Select(static lane => new Vector2(-6.545f + widthX * lane, -2.96f))];

    /// <summary>The windows of the running live.</summary>
    public static MasterParamater LiveMasterData { get; private set; } = new();

    /// <summary>Of the picture behind the notes, in pixels.</summary>
    public static ScreenSize GetRenderTextureSize(MVQualityType qualityType) =>
        qualityType == MVQualityType.High ? ScreenConfig.HighDPISize : ScreenConfig.LowDPISize;

    public static void LoadMasterConfig() => LiveMasterData = MasterParamater.Load(MasterDataManager.Instance);

    /// <param name="offset">Note time minus touch time: positive when the hand was early.</param>
    /// <param name="isDirection">False for a flick the wrong way, which is Great at best.</param>
    public static NoteResult SplitJudge(float offset, JudgeFrameType judgeFrameType, bool isDirection = true)
    {
        if (isDirection && IsBetween(offset, JustPerfectJudgeTimeHalf, JustPerfectJudgeTimeHalf)) return NoteResult.JustPerfect;
        if (!LiveMasterData.JudgeFrames.TryGetValue(judgeFrameType, out MasterIngameJudgeFrame? frame)) return NoteResult.Miss;
        if (isDirection && IsBetween(offset, frame.PerfectAfterJudgeTime, frame.PerfectBeforeJudgeTime)) return NoteResult.Perfect;
        if (IsBetween(offset, frame.GreatAfterJudgeTime, frame.GreatBeforeJudgeTime)) return NoteResult.Great;
        if (IsBetween(offset, frame.GoodAfterJudgeTime, frame.GoodBeforeJudgeTime)) return NoteResult.Good;
        if (IsBetween(offset, frame.BadAfterJudgeTime, frame.BadBeforeJudgeTime)) return NoteResult.Bad;
        return NoteResult.Miss;
    }

    public static NoteResult CalculateDefaultNoteResult(INote note, float time) =>
        SplitJudge(note, time, JudgeFrameType.Normal, JudgeFrameType.Normal_Critical);

    public static NoteResult CalculateLongStartNoteResult(INote note, float time) =>
        SplitJudge(note, time, JudgeFrameType.Long, JudgeFrameType.Long_Critical);

    public static NoteResult CalculateLongEndNoteResult(INote note, float time) =>
        SplitJudge(note, time, JudgeFrameType.Long_End, JudgeFrameType.Long_End_Critical);

    public static NoteResult CalculateFlickNoteResult(INote note, float time, bool isDirection) =>
        SplitJudge(note, time, JudgeFrameType.Flick, JudgeFrameType.Flick_Critical, isDirection);

    public static NoteResult CalculateLongEndFlickNoteResult(INote note, float time, bool isDirection) =>
        SplitJudge(note, time, JudgeFrameType.Long_End_Flick, JudgeFrameType.Long_End_Flick_Critical, isDirection);

    /// <param name="offsetTime">End time minus touch time.</param>
    public static bool IsLongEndJudgeTime(float offsetTime) => IsBetween(offsetTime, LiveMasterData.JudgeTimeAfter, LiveMasterData.JudgeTimeBefore);

    /// <summary>Seconds that a note is in view before its time: 4.0 at speed 1, 2.37 at 5, 0.35 at 12.</summary>
    public static float GetNoteDisplayOffsetTime(float noteSpeed)
    {
        float x = Math.Clamp(MathF.Max(0, noteSpeed - 1) / 11, 0, 1);
        return float.Lerp(SlowestDisplayTime, FastestDisplayTime, 1 - MathF.Pow(1 - x, 1.31f));
    }

    /// <summary>How far down the field a note stands: notes seem to speed up as they come near.</summary>
    public static float GetNoteViewProgress(float progress)
    {
        float view = MathF.Pow(1.06f, (progress - 1) * 45);
        return view > 0.04f ? view : 0;
    }

    /// <summary>How much of the time from one point of a hold to the next has passed, 0 to 1.</summary>
    public static float GetNoteLineProgress(float time, INote startNote, INote endNote)
    {
        float start = startNote.MusicScoreInfo.time, end = endNote.MusicScoreInfo.time;
        return start < end ? 1 - Math.Clamp((end - time) / (end - start), 0, 1) : 1;
    }

    /// <summary>How much of the way between them a hold has come, after its curve.</summary>
    public static float GetNoteLineParentProgress(float time, INote startNote, INote endNote) =>
        GetNoteLineCenterProgress(GetNoteLineProgress(time, startNote, endNote), startNote);

    /// <summary>A curve is named after its look on the field, where time runs downwards: the names are crossed.</summary>
    public static float GetNoteLineCenterProgress(float t, INote startNote) => startNote.LineType switch
    {
        NoteLineType.EaseOut => Quad.EaseIn(t),
        NoteLineType.EaseIn => Quad.EaseOut(t),
        _ => t,
    };

    private static NoteResult SplitJudge(INote note, float time, JudgeFrameType normal, JudgeFrameType critical, bool isDirection = true) =>
        SplitJudge(note.MusicScoreInfo.time - time, note.Type == NoteType.Critical ? critical : normal, isDirection);

    private static bool IsBetween(float offset, float after, float before) => -after <= offset && offset <= before;
}
