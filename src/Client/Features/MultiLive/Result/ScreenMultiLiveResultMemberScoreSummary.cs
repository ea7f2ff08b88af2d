/*
 * Splits the bar of the party's score into a coloured part for each seat, with a face and a
 * pointer over it. StartScreen reckons the shares from the members' results and sets colours and
 * faces before the base starts. ShowTotalScore then lays out the parts anew for the score it is
 * given, and PlaceFace puts the faces above them. The end animation hides faces and pointers.
 */
namespace Velmo;

/// <summary>One score made by five: each has a colour of the bar, and a face over it.</summary>
public sealed class ScreenMultiLiveResultMemberScoreSummary : ScreenLiveResultScoreSummaryBase
{
    private const float GaugeMax = 1106, BetweenFaces = 122, FaceRoom = 56;

    [Part] private readonly Box[] gaugePlayers = null!;
    [Part] private readonly MultiLiveFace[] playerCells = null!;
    [Part] private readonly Ellipse[] pointers = null!;
    /// <summary>
    /// One share per seat, between 0 and 1, in the order of MemberScores. The cells, bars and
    /// pointers must follow the same order.
    /// </summary>
    private readonly float[] shares = new float[5];

    protected override bool IsSuccess => TotalScore >= Live.MultiLiveScoreData.C;

    protected override bool IsHappyRank => IsSuccess;

    /// <summary>
    /// BootData has to be that of a multi live; the cast throws on another kind.
    /// </summary>
    private MultiLiveBootData Live => (MultiLiveBootData)BootData!;

    public override void StartScreen()
    {
        (ScoreView.ScoreGaugeMin, ScoreView.ScoreGaugeMax) = (0, GaugeMax);
        // Must come before the base starts, since ShowTotalScore draws from the shares.
        ReckonShares();
        for (int i = 0; i < playerCells.Length; i++)
        {
            gaugePlayers[i].Fill = (Color)ColorUtility.GetMultiLivePlayerColor(i);
            pointers[i].Fill = (Color)ColorUtility.GetMultiLivePlayerColor(i);
            playerCells[i].Setup(Live.MultiLivePartyInfo.Members![i]);
        }

        base.StartScreen();
    }

    /// <summary>There is no room for faces above the small bar.</summary>
    protected override void PlayEndAnimaiton()
    {
        foreach (SceneObject part in playerCells.Select(static cell => cell.SceneObject).Concat(pointers.Select(static it => it.SceneObject))) part.SetActive(false);
        base.PlayEndAnimaiton();
    }

    protected override void SetupScoreView()
    {
        MultiLiveScoreData ranks = Live.MultiLiveScoreData;
        ScoreView.Setup(ranks.S, ranks.A, ranks.B, ranks.C);
    }

    /// <summary>The parts run in one after another, as far as the score has come.</summary>
    protected override void ShowTotalScore(int score)
    {
        base.ShowTotalScore(score);
        // "way" is how much of the final score is shown so far, 0 if there is no score; "filled"
        // is the bar's present width. lastFace starts one step below zero, so the first face is
        // bounded by FaceRoom alone.
        float way = TotalScore > 0 ? (float)score / TotalScore : 0, filled = ScoreView.Progress * GaugeMax, start = 0, lastFace = -BetweenFaces;
        for (int i = 0; i < shares.Length; i++)
        {
            // Each part is cut off where the counted score ends. With shares 0.5, 0.3 and 0.2, way
            // 0.6 and 500 filled, the first part runs from 0 to about 417, the second from there
            // to 500, and the third has no width yet, so its face stays hidden.
            float end = start + shares[i], left = way > 0 ? Math.Min(start / way, 1) * filled : 0, right = way > 0 ? Math.Min(end / way, 1) * filled : 0;
            gaugePlayers[i].RectTransform.AnchoredPosition = new Vector2(left, 0);
            gaugePlayers[i].RectTransform.Size = gaugePlayers[i].RectTransform.Size with { X = right - left };
            bool isSeen = shares[i] > 0 && right > left;
            playerCells[i].SceneObject.SetActive(isSeen);
            pointers[i].SceneObject.SetActive(isSeen);
            // A hidden face takes no room: lastFace moves on for seen ones alone.
            if (isSeen) lastFace = PlaceFace(i, (left + right) / 2, lastFace);
            start = end;
        }
    }

    /// <summary>Where parts are small, faces stand side by side.</summary>
    private float PlaceFace(int seat, float middle, float lastFace)
    {
        // With the last face at 100 and a middle of 150, the lower bound is 222, so the face moves
        // right to there and its pointer with it.
        float x = Math.Clamp(middle, Math.Max(FaceRoom, lastFace + BetweenFaces), GaugeMax + FaceRoom);
        ((RectTransform)playerCells[seat].Transform).AnchoredPosition = new Vector2(x, 96);
        pointers[seat].RectTransform.AnchoredPosition = new Vector2(x, 44);
        return x;
    }

    private void ReckonShares()
    {
        var result = UserDataManager.Instance.MultiLiveResultData;
        // Negative scores count as 0, and the sum is at least 1, which avoids dividing by zero.
        // Scores of 300 and 100 give shares of 0.75 and 0.25; without a result every share is 0.
        float sum = Math.Max(1, result?.MemberScores.Sum(static score => (float)Math.Max(0, score.myResult.TotalScore)) ?? 1);
        for (int i = 0; i < shares.Length; i++) shares[i] = Math.Max(0, result?.MemberScores.ElementAtOrDefault(i)?.myResult.TotalScore ?? 0) / sum;
    }
}
