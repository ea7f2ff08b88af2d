using System.Collections;

namespace Velmo;

/// <summary>The points of a challenge live on their way through the stages. A completed one is celebrated before the page goes on.</summary>
public sealed class LiveResultChallengePointPanel : LiveResultPanelBase
{
    /// <summary>Seconds, without the moments between stages.</summary>
    private const float CountTime = 1;

    [Part] private readonly LiveResultNumberCountup pointNumberView = null!;
    [Part] private readonly ChallengeLiveStageGauge stageGauge = null!;
    private LiveResultChallengePointScreen? pointScreen;
    private UserChallengeLiveStageResult stage = new();
    private bool isLumaricPass;
    private ChallengeLiveStageUpChain? stageUp;
    private int characterId;

    /// <summary>An extra stage keeps its number, but gives something each time.</summary>
    private bool HasCompletedStage => stage.beforeRank != stage.afterRank || stage.challengeStageRewards is { Length: > 0 };

    public void SetData(UserChallengeLiveClearResponse clearResponse)
    {
        stage = clearResponse.userChallengeLiveStageResult ?? new UserChallengeLiveStageResult();
        isLumaricPass = clearResponse.isActiveLumaricPass;
    }

    public override void Initialize()
    {
        base.Initialize();
        characterId = UserDataManager.Instance.ChallengeLiveBootData?.CharacterId ?? 0;
        stageUp = null;
        pointNumberView.Setup(SoundDefine.SE_COUNT_UP);
        stageGauge.Setup(characterId, stage.beforeRank, stage.beforePoint);
    }

    /// <summary>A pass doubles the points: the second half comes after its effect.</summary>
    public override IEnumerator Play()
    {
        yield return base.Play();
        int half = isLumaricPass ? stage.addPoint / 2 : stage.addPoint;
        yield return Count(0, half);
        if (isLumaricPass)
        {
            pointScreen = Templates.Create<LiveResultChallengePointScreen>(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI));
            yield return pointScreen.Play();
            RemovePointScreen();
            yield return Count(half, stage.addPoint);
        }

        yield return Celebrate();
    }

    public override void Finish()
    {
        base.Finish();
        RemovePointScreen();
        pointNumberView.Play(stage.addPoint, skip: true);
        stageGauge.Setup(characterId, stage.afterRank, stage.afterPoint);
    }

    public override IEnumerator FinishScreen()
    {
        yield return base.FinishScreen();
        yield return Celebrate();
    }

    /// <summary>Number and gauge run together. Where a stage is completed, both wait until its badge has turned over.</summary>
    private IEnumerator Count(int from, int to)
    {
        foreach (int stop in ChallengeLiveStages.FindStops(characterId, stage.beforeRank, stage.beforePoint + from, stage.beforePoint + to))
        {
            int next = stop - stage.beforePoint;
            pointNumberView.CountupSec = CountTime * (next - from) / stage.addPoint;
            pointNumberView.Play(next, skip: false, from);
            yield return stageGauge.Countup(pointNumberView.CountupSec, characterId, stage.beforeRank, stage.beforePoint + from, stop);
            from = next;
        }
    }

    /// <summary>Once, whether the player watches or skips.</summary>
    private IEnumerator Celebrate()
    {
        if (!HasCompletedStage) yield break;
        stageUp ??= new ChallengeLiveStageUpChain(characterId, stage);
        yield return Wait.Until(() => stageUp.IsFinished);
    }

    private void RemovePointScreen()
    {
        pointScreen.OrNone()?.SceneObject.Destroy();
        pointScreen = null;
    }
}
