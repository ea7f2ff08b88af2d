using Velmo.Engine;

namespace Velmo;

/// <summary>What stands around the note field while a live runs. Somebody plays and hits everything.</summary>
public sealed class LiveCountersPage : GalleryPage
{
    private const int Points = 1842;
    private const float SecondsPerNote = 0.25f;

    [Part] private readonly Transform world = null!;
    [Part] private readonly Camera worldCamera = null!;
    [Part] private readonly ScoreView scoreView = null!;
    [Part] private readonly ComboView comboView = null!;
    [Part] private readonly LifeView lifeView = null!;
    [Part] private readonly SkillView skillView = null!;
    [Part] private readonly CountdownView countdownView = null!;

    private readonly MasterPlayLevelScore ranks = new() { s = 900_000, a = 700_000, b = 500_000, c = 300_000 };
    private LiveScore score = new() { rank = ScoreRank.D };
    private float time;

    protected override void OnFirstFrame()
    {
        // The field has units of its own, whatever the canvas does.
        world.SceneObject.SetParent(null);
        (world.Position, world.LocalScale) = (Vector3.Zero, Vector3.One);
        scoreView.Setup(new LiveMusicData { Score = ranks });
        comboView.Setup();
        lifeView.Setup(countdownView.StartCountdown);
        lifeView.CalculateButtonBounds(worldCamera);
        skillView.Setup();
        skillView.Load();
        countdownView.Setup();
        for (int i = 0; i < 384; i++) Hit();
        lifeView.Excute(940);
    }

    protected override void OnDestroyed() => world.SceneObject.DestroyImmediate();

    protected override void OnUpdate()
    {
        worldCamera.HalfHeight = LiveCorner.HalfHeight;
        float before = time;
        time += Time.DeltaTime;
        skillView.OnUpdate(time);
        if ((int)(time / SecondsPerNote) > (int)(before / SecondsPerNote)) Hit();
    }

    private void Hit()
    {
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
