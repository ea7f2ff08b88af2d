using Velmo.Multiplay;

namespace Velmo;

/// <summary>All that stands around the note field when a party plays: one score for all, the faces of the others, the fever, and praise.</summary>
public sealed class MultiLiveCounters : LiveCountersBase
{
    /// <summary>A song that has gone on for longer needs no introduction.</summary>
    private const float NewSong = 3;

    private const float DarkAlpha = 0.55f, DarkHaste = 0.1f;

    /// <summary>How far all draws together to make room for the strings round the picture.</summary>
    private const float Drawn = 0.965f, DrawHaste = 0.15f;

    [Part] private readonly MultiScoreView scoreView = null!;
    [Part] private readonly MultiThumbnailViewGroup multiThumbnailViewGroup = null!;
    [Part] private readonly MultiFeverView feverView = null!;
    [Part] private readonly MultiCutinManager cutinManager = null!;
    [Part] private readonly SpriteRenderer deadMask = null!;
    [Part] private readonly CanvasGroup deadText = null!;
    [Part] private readonly Transform around = null!;

    private MultiLivePartyMember[] members = [];
    private int life = 1;
    private int rehearsed;
    private bool hasFever;

    public override void Setup(BaseLiveController baseController) =>
        Setup((MultiLiveBootData)baseController.BootData, baseController.Settings);

    public override void SetupScore(LiveScore score) => scoreView.UpdateScore([], ScoreRank.D, 0);

    public override void OnLoad()
    {
        base.OnLoad();
        multiThumbnailViewGroup.Load();
        feverView.Load();
        cutinManager.Load();
    }

    /// <summary>What the rehearsed notes do not bring about: praise, and the fever that they do not reach.</summary>
    public override void Rehearse(float part)
    {
        int step = (int)(part * 4);
        if (step == rehearsed) return;
        rehearsed = step;
        if (step == 1) UpdateMultiLivePraise(0, 1);
        else if (step == 3) StartMultiLiveFeverMode(FeverMode.Fever);
    }

    public override void MusicStart(float time)
    {
        if (time < NewSong) base.MusicStart(time);
    }

    public override void Retry()
    {
        base.Retry();
        (life, hasFever) = (1, false);
        scoreView.Clear();
        multiThumbnailViewGroup.Clear();
        feverView.Clear();
        cutinManager.Clear();
    }

    public override void UpdateLife(int life)
    {
        base.UpdateLife(life);
        this.life = life;
    }

    public override void UpdateMultiLiveScore(LiveScore[] multiScores, ScoreRank rank, int addScore)
    {
        multiThumbnailViewGroup.UpdateScore(multiScores);
        scoreView.UpdateScore(multiScores, rank, addScore);
    }

    public override void StartMultiLiveFeverCharge() => feverView.StartProgress();

    public override void UpdateMultiLiveFeverCharge(float progress, FeverMode mode) => feverView.UpdateProgress(progress);

    public override void StartMultiLiveFeverMode(FeverMode mode)
    {
        hasFever = mode != FeverMode.None;
        feverView.StartFeverMode(mode);
        if (hasFever) cutinManager.MakeRoomForFever();
        multiThumbnailViewGroup.StartFeverTime();
    }

    public override void EndMultiLiveFeverMode()
    {
        hasFever = false;
        feverView.EndFeverMode();
    }

    public override void UpdateMultiLivePraise(int index, int score)
    {
        cutinManager.PlayOutstanding(members[index], score);
        multiThumbnailViewGroup.PlayPraiseAction(index);
    }

    public override void UpdateMultiLiveSkill(int index, SkillData skillData, float time)
    {
        cutinManager.PlaySkill(skillData);
        UpdateSkill(skillData, time);
    }

    public override void LeaveMultiLive(int index)
    {
        multiThumbnailViewGroup.Leave(index);
        feverView.Leave();
    }

    internal void Setup(MultiLiveBootData bootData, LiveSettingData settings)
    {
        Setup(bootData, pause: null);
        members = bootData.MultiLivePartyInfo.Members ?? [];
        scoreView.Setup(bootData);
        multiThumbnailViewGroup.Setup(members, bootData.BundleBuildData);
        feverView.Setup(
            bootData.BundleBuildData, Array.TrueForAll(members, static member => member.ActorNum > 0), settings.FeverMode == LiveSettingData.FeverModeType.Default);
        cutinManager.Setup(bootData, settings.UseCutIn);
    }

    /// <summary>Whoever has no life left plays on in the dark, and reads that it is worth it.</summary>
    protected override void OnUpdate()
    {
        deadMask.Color = Color.White.WithAlpha(Near(deadMask.Color.A, life == 0 ? DarkAlpha : 0, DarkHaste));
        deadText.Alpha = deadMask.Color.A / DarkAlpha;
        around.LocalScale = new Vector3(Near(around.LocalScale.X, hasFever ? Drawn : 1, DrawHaste));
    }

    /// <summary>Covers a part of the way in each sixtieth of a second.</summary>
    private static float Near(float value, float target, float haste) => value + (target - value) * (1 - MathF.Pow(1 - haste, Time.DeltaTime * 60));
}
