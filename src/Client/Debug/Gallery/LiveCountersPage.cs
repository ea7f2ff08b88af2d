namespace Velmo;

/// <summary>
/// What stands around the note field. Somebody plays and hits everything. Life runs low, the song introduces itself, a skill fires,
/// cards cheer, the live ends, each time in another way, and all begins anew. The pause button begins to count.
/// </summary>
public sealed class LiveCountersPage : SignedInPage
{
    private const int Points = 1842, Song = 1, Vocal = 1, Deck = 1, Card = 1;
    private const float HitEvery = 0.25f, Round = 20, LowLifeAt = 2, SongAt = 3, SkillAt = 10, PraiseAt = 13, ResultAt = 16;

    [Part] private readonly Transform world = null!;
    [Part] private readonly Camera camera = null!;
    [Part] private readonly LiveField field = null!;
    [Part] private readonly LiveCounters counters = null!;
    [Part] private readonly LifeView lifeView = null!;
    [Part] private readonly CutinView cutinView = null!;

    private readonly SkillData skill = new(Card, new MasterSkill { descriptionSpriteName = "score_up" }, 3);
    private FreeLiveBootData bootData = null!;
    private CutinData cutin = null!;
    private LiveScore score;
    private float time;

    protected override void OnFirstFrame()
    {
        var card = new CutinCardData($"character/member_cutout_trm/{MasterDataManager.Instance.GetMasterCard(Card)!.assetbundleName}", "", "normal", Card);
        cutin = new CutinData(new MasterIngameCutinCharacters(), card, card);
        bootData = new FreeLiveBootData(Song, "expert", Vocal, Deck, []) { LiveEventData = { Cutins = [cutin] } };
        Enabled = false;
        AssetManager.Instance.DownloadAssetBundle(card.AssetBundle, false, _ =>
        {
            if (this.IsAlive()) Begin();
        });
    }

    protected override void OnDestroyed() => world.SceneObject.DestroyImmediate();

    protected override void OnUpdate()
    {
        time += Time.DeltaTime;
        counters.OnUpdate(time);
        if (IsNow(HitEvery, 0)) Hit();
        if (IsNow(Round, LowLifeAt)) counters.UpdateLife(160);
        if (IsNow(Round, SongAt)) counters.MusicStart(0);
        if (IsNow(Round, SkillAt)) counters.UpdateSkill(skill, time);
        if (IsNow(Round, SkillAt)) cutinView.Execute(cutin);
        if (IsNow(Round, PraiseAt)) cutinView.Execute(cutin with { Type = CutinData.CutinType.Outstanding });
        if (IsNow(Round, ResultAt)) counters.Result(LiveResult.AllParfect - (int)(time / Round) % 4);
        if (IsNow(Round, 0)) counters.Retry();
    }

    private void Begin()
    {
        Enabled = true;

        // The field has units of its own, whatever the canvas does.
        world.SceneObject.SetParent(null);
        (world.Position, world.LocalScale) = (Vector3.Zero, Vector3.One);
        field.Setup(bootData.LiveSettingData);
        field.SetFade(1);
        counters.Setup(bootData, bootData.LiveSettingData, counters.Countdown);
        counters.OnLoad();
        lifeView.CalculateButtonBounds(camera);
        for (int i = 0; i < 384; i++) Hit();
        counters.UpdateLife(940);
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
        counters.UpdateScore(score, Points);
        counters.UpdateCombo(score);
    }
}
