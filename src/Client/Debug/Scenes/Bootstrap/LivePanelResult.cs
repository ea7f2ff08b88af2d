/*
 * Writes a finished live's score and numbers into the texts by position: counts[i] goes to
 * countText[i], so both must keep the same order, and there must be a text for each count.
 */
using System.Globalization;

namespace Velmo;

/// <summary>What a live has left.</summary>
public sealed class LivePanelResult : Component
{
    [Part] private readonly Text scoreText = null!;

    /// <summary>Perfect, great, good, bad, missed, longest combo, life, taps.</summary>
    [Part] private readonly Text[] countText = null!;

    public void Show(LiveResultDataBase live)
    {
        LivePersonalResultData result = live.myResult;
        scoreText.Content = result.TotalScore.ToString("N0", CultureInfo.InvariantCulture);
        int[] counts =
        [
            result.PerfectCount, result.GreatCount, result.GoodCount, result.BadCount, result.MissCount, result.MaxCombo, result.Life, live.TapCount,
        ];
        for (int i = 0; i < counts.Length; i++) countText[i].Content = counts[i].ToString(CultureInfo.InvariantCulture);
        // Comes last, so the panel appears with its numbers already filled in.
        SceneObject.SetActive(true);
    }
}
