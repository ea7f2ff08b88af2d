namespace Velmo;

/// <summary>How exactly a live has to be played, as the master data have it.</summary>
public sealed class MasterParamater
{
    /// <summary>Frames that a hold may go without a touch.</summary>
    public int MissMesh { get; private init; }

    public Dictionary<JudgeFrameType, MasterIngameJudgeFrame> JudgeFrames { get; } = [];

    /// <summary>Seconds before its time from which on any note at all can be played.</summary>
    public float JudgeTimeBefore { get; private set; }

    public float JudgeTimeAfter { get; private set; }

    internal static MasterParamater Load(MasterDataManager master)
    {
        int mesh = master.GetMasterConfigToInt("notes_slide_miss_mesh");
        var loaded = new MasterParamater { MissMesh = mesh < 1 ? 2 : mesh };
        foreach ((_, MasterIngameJudgeFrame frame) in master.Data.ingameJudgeFrames ?? [])
        {
            if (!loaded.JudgeFrames.TryAdd(frame.NoteType, frame)) continue;
            loaded.JudgeTimeBefore = MathF.Max(loaded.JudgeTimeBefore, frame.BadBeforeJudgeTime);
            loaded.JudgeTimeAfter = MathF.Max(loaded.JudgeTimeAfter, frame.BadAfterJudgeTime);
        }

        loaded.FillGaps();
        return loaded;
    }

    private void FillGaps()
    {
        if (!JudgeFrames.TryGetValue(JudgeFrameType.Normal, out MasterIngameJudgeFrame? normal)) return;
        foreach (JudgeFrameType type in Enum.GetValues<JudgeFrameType>())
            if (type != JudgeFrameType.Undefined && JudgeFrames.TryAdd(type, normal))
                LogUtility.LogWarning("No judge frames for {0}: it is judged like a tap", type);
    }
}
