/*
 * Shows a character's challenge stage as a badge with a gauge, either at once or as a running
 * count. Setup puts both into a fixed state, while Countup follows the points frame by frame and
 * inserts TurnOver where a stage is completed. Everything is drawn through Show, which also
 * updates CurrentRank and CurrentPoint. The stage rules come from ChallengeLiveStages.
 */
using System.Collections;

namespace Velmo;

/// <summary>On which challenge stage a character is, and how far the next one.</summary>
public sealed class ChallengeLiveStageGauge : Component
{
    /// <summary>A completed stage shows its full gauge, then the badge turns over.</summary>
    private const float FullTime = 0.2f, TurnTime = 0.16f;

    [Part] private readonly ChallengeLiveStageBadge badge = null!;
    [Part] private readonly UIPartsGaugeExp progressGauge = null!;
    [Part] private readonly ShapeGraphic fillImage = null!;

    public int CurrentRank { get; private set; }

    public int CurrentPoint { get; private set; }

    public bool VisibleRestText { get => progressGauge.VisibleRestText; set => progressGauge.VisibleRestText = value; }

    public void Setup(int characterId)
    {
        UserChallengeLiveSoloStage? stage = UserDataManager.Instance.GetCurrentChallengeLiveSoloStages(characterId);
        // Without a saved stage the character stands on stage 1 with 0 points.
        Setup(characterId, Math.Max(stage?.rank ?? 0, 1), stage?.point ?? 0);
    }

    public void Setup(int characterId, int targetRank, int targetPoint)
    {
        Motion.KillAll(badge.SceneObject); // It may just have been turning.
        badge.Transform.LocalScale = Vector3.One;
        Show(characterId, targetRank, targetPoint);
    }

    /// <summary>Runs up through as many stages as the points lead to: a routine. All points count from the start of the first stage.</summary>
    /// <param name="duration">Without the moments between stages.</param>
    public IEnumerator Countup(float duration, int characterId, int startRank, int startPoint, int countupPoint)
    {
        // If stage 3 needs 100 points and stage 4 needs 150, then 120 points counted from stage 3
        // give rank 4, point 20 and one completed stage.
        ChallengeLiveStages.Reached at = ChallengeLiveStages.Follow(characterId, startRank, startPoint);
        Show(characterId, at.Rank, at.Point);
        for (float time = 0; time < duration;)
        {
            yield return null;
            time += Time.DeltaTime;
            // The cap at 1 makes the last frame land exactly on countupPoint, however long that
            // frame was.
            int points = (int)float.Lerp(startPoint, countupPoint, Math.Min(time / duration, 1));
            ChallengeLiveStages.Reached next = ChallengeLiveStages.Follow(characterId, startRank, points);
            // Completed is compared and not the rank, because an extra stage keeps its rank. The
            // clock stands still during TurnOver, since time grows only by the frame after each
            // yield above.
            if (next.Completed > at.Completed) yield return TurnOver(characterId, at.Rank, next.Rank);
            at = next;
            Show(characterId, at.Rank, at.Point);
        }
    }

    private void Show(int characterId, int targetRank, int targetPoint)
    {
        (CurrentRank, CurrentPoint) = (targetRank, targetPoint);
        bool isExtra = ChallengeLiveStages.IsExtra(characterId, targetRank);
        badge.Setup(targetRank, isExtra);
        fillImage.Fill = Color.From(isExtra ? ColorUtility.CHALLENGE_LIVE_GAUGE_EX : ColorUtility.CHALLENGE_LIVE_GAUGE_NORMAL);
        int need = ChallengeLiveStages.GetNeed(characterId, targetRank);
        progressGauge.Setup(targetRank, need > 0 ? 0 : targetRank, targetPoint, 0, need, "WORD_REST_P_VALUE");
    }

    private IEnumerator TurnOver(int characterId, int rank, int nextRank)
    {
        // The last frame may have stopped at 90 of 100, so the gauge is filled before the badge
        // turns.
        Show(characterId, rank, ChallengeLiveStages.GetNeed(characterId, rank));
        yield return SystemUtility.WaitForSeconds(FullTime);
        Motion turn = badge.Transform.ScaleTo(new Vector3(0, 1.15f, 1), TurnTime / 2).With(Ease.InCubic);
        yield return Wait.Until(() => turn.IsOver);
        // The badge changes while its width is 0, so the swap is not seen. Nobody waits for it to
        // open again; the count runs on meanwhile, and Setup has to stop that motion.
        Show(characterId, nextRank, 0);
        badge.Transform.ScaleTo(1, TurnTime).With(Ease.OutBack);
    }
}
