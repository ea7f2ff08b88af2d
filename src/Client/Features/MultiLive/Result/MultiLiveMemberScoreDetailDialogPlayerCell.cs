/*
 * Shows a member's face, name, difficulty, score and note counts, and hides the column if the seat
 * has no user id. A missing score is shown as 0.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>A member's numbers in a column.</summary>
public sealed class MultiLiveMemberScoreDetailDialogPlayerCell : Component
{
    [Part] private readonly MultiLiveFace face = null!;
    [Part] private readonly PlayerNameText nameText = null!;
    [Part] private readonly Box difficultyImage = null!;
    [Part] private readonly CustomText difficultyText = null!, scoreText = null!;

    /// <summary>Perfect, great, good, bad, miss, and the longest combo.</summary>
    [Part] private readonly CustomText[] countTexts = null!;

    public void Setup(in MultiLivePartyMember member, UserMultiLiveClearScoreResponse? score)
    {
        bool isTaken = !string.IsNullOrEmpty(member.UserId);
        SceneObject.SetActive(isTaken);
        if (!isTaken) return;
        face.Setup(member);
        nameText.Show(member.UserName);
        string difficulty = (member.Difficulty ?? "").ToUpperInvariant();
        difficultyText.Content = difficulty;
        difficultyImage.Fill = (Color)ColorUtility.GetDifficultyColor(difficulty);
        scoreText.Content = $"{score?.score ?? 0:N0}";
        // The order must match countTexts, and the combo must stay last, because the lines below
        // treat the last entry apart from the note counts.
        int[] counts = score is null ? new int[countTexts.Length]
            : [score.perfectCount, score.greatCount, score.goodCount, score.badCount, score.missCount, score.maxCombo];
        // Of somebody who was still playing, the party knows score and combo alone.
        bool isCounted = counts.AsSpan(..^1).ContainsAnyExcept(0);
        // Counts of 0, 0, 0, 0, 0 with a combo of 120 show five dashes and 120. One count above 0
        // is enough for the zeros to be shown as numbers.
        for (int i = 0; i < countTexts.Length; i++) countTexts[i].Content = isCounted || i == counts.Length - 1 ? $"{counts[i]:N0}" : "–";
    }
}
