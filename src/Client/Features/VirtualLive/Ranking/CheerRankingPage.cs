/*
 * Fills one page of the ranking from one result. Setup sorts the entries by rank, gives the first
 * to the podium cells and the rest to the list, then shows the player's own points if there are
 * any. Without entries the board gives way to an announcement and Setup ends early.
 */
using System.Globalization;

namespace Velmo;

/// <summary>The board of one concert: a podium for three, and a list for the others.</summary>
public sealed class CheerRankingPage : PageChangerCell
{
    [Part] private readonly SceneObject board = null!;
    [Part] private readonly CheerRankingUserCell[] podium = null!;
    [Part] private readonly ListView listView = null!;
    [Part] private readonly SceneObject ownPointRoot = null!;
    [Part] private readonly CustomText ownPointText = null!;
    [Part] private readonly SceneObject announcement = null!;
    [Part] private readonly CustomText announceText = null!;

    /// <param name="result">None when there is none yet.</param>
    public void Setup(UserVirtualLiveRankingResult? result)
    {
        bool isCounted = result is { RankingStatus: RankingStatus.@public };
        UserRanking[] best = isCounted ? [.. (result!.topRankings ?? []).OrderBy(static it => it.rank)] : [];
        board.SetActive(best.Length > 0);
        announcement.SetActive(best.Length == 0);
        // A missing result and a public one without entries share the first message; the second is
        // for a result whose status is not public.
        announceText.SetWordingText(result is null || isCounted ? "MSG_NOT_RESULT_CONFIRM_NOW" : "MSG_COUNTING_NOW");
        if (best.Length == 0) return;
        for (int i = 0; i < podium.Length; i++)
        {
            // With two entries and three podium cells the third cell is hidden, and the list below
            // gets an empty array.
            podium[i].SceneObject.SetActive(i < best.Length);
            if (i < best.Length) podium[i].Setup(best[i]);
        }

        UserRanking[] others = [.. best.Skip(podium.Length)];
        listView.Fill(others, static (CheerRankingUserCell cell, UserRanking ranking) => cell.Setup(ranking));
        ownPointRoot.SetActive(result!.ownRanking is not null);
        ownPointText.Content = (result.ownRanking?.score ?? 0).ToString("N0", CultureInfo.InvariantCulture);
    }
}
