using Velmo.Engine;

namespace Velmo;

/// <summary>
/// What stands around the note field. Somebody plays and hits everything. Life runs low, the song introduces itself, a skill fires, two
/// cards cheer, the live ends, and all begins anew. The pause button begins to count.
/// </summary>
public sealed class LiveCountersPage : GalleryPage
{
    private const int Points = 1842;
    private const float HitEvery = 0.25f, Round = 16, LowLifeAt = 2, SongAt = 3, SkillAt = 10, ResultAt = 12;

    [Part] private readonly Transform world = null!;
    [Part] private readonly Camera camera = null!;
    [Part] private readonly LiveField field = null!;
    [Part] private readonly ScoreView scoreView = null!;
    [Part] private readonly ComboView comboView = null!;
    [Part] private readonly LifeView lifeView = null!;
    [Part] private readonly SkillView skillView = null!;
    [Part] private readonly CountdownView countdownView = null!;
    [Part] private readonly MusicInfoView musicInfo = null!;
    [Part] private readonly LiveResultView liveResultView = null!;
    [Part] private readonly SkillTextView skillTextView = null!;
    [Part] private readonly CutinView cutinView = null!;

    private readonly FreeLiveBootData bootData = new()
    {
        MusicData = new LiveMusicData
        {
            Music = new MasterMusic
            {
                title = "Last Ferry, First Light", lyricist = "Ines Calder", composer = "Tomas Reed", arranger = "Yuna Park", assetbundleName = "jacket_ferry",
            },
            Difficulty = new MasterMusicDifficulty { musicDifficulty = "expert" },
            Vocal = new MasterMusicVocal { characters = [new() { characterType = "game_character", characterId = 13 }] },
            Score = new MasterPlayLevelScore { s = 900_000, a = 700_000, b = 500_000, c = 300_000 },
        },
    };

    private readonly CutinData cutin;
    private LiveScore score;
    private float time;

    public LiveCountersPage()
    {
        var card = new CutinCardData("music/jacket/jacket_ferry", "", "jacket_ferry", 1);
        cutin = new CutinData(new MasterIngameCutinCharacters(), card, card);
    }

    protected override void OnFirstFrame()
    {
        GalleryPeople.Enter();
        // The field has units of its own, whatever the canvas does.
        world.SceneObject.SetParent(null);
        (world.Position, world.LocalScale) = (Vector3.Zero, Vector3.One);
        field.Setup(bootData.LiveSettingData);
        field.SetFade(1);
        scoreView.Setup(bootData.MusicData);
        comboView.Setup();
        lifeView.Setup(countdownView.StartCountdown);
        lifeView.CalculateButtonBounds(camera);
        skillView.Setup();
        skillView.Load();
        countdownView.Setup();
        musicInfo.Setup(bootData);
        skillTextView.Setup(bootData);
        cutinView.Setup(delay: 1);
        cutinView.Load([cutin]);
        for (int i = 0; i < 384; i++) Hit();
        lifeView.Excute(940);
    }

    protected override void OnDestroyed() => world.SceneObject.DestroyImmediate();

    protected override void OnUpdate()
    {
        time += Time.DeltaTime;
        skillView.OnUpdate(time);
        if (IsNow(HitEvery, 0)) Hit();
        if (IsNow(Round, LowLifeAt)) lifeView.Excute(160);
        if (IsNow(Round, SongAt)) musicInfo.Play();
        if (IsNow(Round, SkillAt)) skillTextView.Execute(new SkillData(1, new MasterSkill { descriptionSpriteName = "score_up" }, 3));
        if (IsNow(Round, SkillAt)) cutinView.Execute(cutin);
        if (IsNow(Round, ResultAt)) liveResultView.Excute(LiveResult.AllParfect);
        if (IsNow(Round, 0)) liveResultView.Clear();
    }

    /// <summary>Whether this frame is the one in which something happens that comes back after so many seconds.</summary>
    private bool IsNow(float every, float from) => MathF.Floor((time - from) / every) > MathF.Floor((time - Time.DeltaTime - from) / every);

    private void Hit()
    {
        MasterPlayLevelScore ranks = bootData.MusicData!.Score!;
        score.combo++;
        score.totalScore += Points;
        score.rank = score.totalScore >= ranks.s ? ScoreRank.S
            : score.totalScore >= ranks.a ? ScoreRank.A
            : score.totalScore >= ranks.b ? ScoreRank.B
            : score.totalScore >= ranks.c ? ScoreRank.C : ScoreRank.D;
        scoreView.UpdateScore(score, Points);
        comboView.Excute(score.combo);
    }
}
