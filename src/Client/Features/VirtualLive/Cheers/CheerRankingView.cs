/*
 * Hands the ranking out to a fixed row of lines, first rank to first line, until ChangeAggregate
 * swaps them for the counting notice. From then on UpdateRanking does nothing, so late results
 * cannot bring the lines back; only Setup lifts that.
 */
namespace Velmo;

/// <summary>Who cheers most. Shortly before the end it says that everything is being counted.</summary>
public sealed class CheerRankingView : Component
{
    private const float FadeTime = 0.5f;

    [Part] private readonly CheerRankingTextView[] cheerRankingTextViews = null!;
    [Part] private readonly SceneObject title = null!;
    [Part] private readonly CanvasGroup aggregateView = null!;

    public bool IsAggregateView { get; private set; }

    public void Setup()
    {
        IsAggregateView = false;
        aggregateView.SceneObject.SetActive(false);
        // The flag must be down by now, or this would return at once. Each line gets null and
        // forgets its user, so the next one slides in and regains the alpha that FadeOut took.
        UpdateRanking([]);
    }

    public void UpdateRanking(UserRanking[] rankings)
    {
        if (IsAggregateView) return;
        title.SetActive(rankings.Length > 0);
        for (int i = 0; i < cheerRankingTextViews.Length; i++) cheerRankingTextViews[i].Setup(rankings.ElementAtOrDefault(i));
    }

    public void ChangeAggregate()
    {
        IsAggregateView = true;
        title.SetActive(false);
        foreach (CheerRankingTextView line in cheerRankingTextViews) line.FadeOut(FadeTime);
        aggregateView.SceneObject.SetActive(true);
        aggregateView.Alpha = 0;
        aggregateView.FadeTo(1, FadeTime).After(FadeTime);
    }
}
