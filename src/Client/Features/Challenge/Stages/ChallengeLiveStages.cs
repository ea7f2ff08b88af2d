namespace Velmo;

/// <summary>The ladder of stages that each character climbs in challenge lives.</summary>
internal static class ChallengeLiveStages
{
    /// <summary>Points that lead from a stage to the next one; 0 where there is none.</summary>
    public static int GetNeed(int characterId, int rank) => Find(characterId, rank, IsExtra(characterId, rank))?.GetNextStageChallengePoint() ?? 0;

    /// <summary>Extra stages begin again and again.</summary>
    public static bool IsExtra(int characterId, int rank) => UserDataManager.Instance.CheckChallengeLivExStage(characterId, rank);

    /// <summary>Where points lead that are counted from the start of a stage. At the end of the ladder its last stage is full.</summary>
    /// <param name="points">The last of them may fill up a stage without entering the next.</param>
    public static Reached Follow(int characterId, int startRank, int points)
    {
        var at = new Reached(startRank, points, 0);
        while (GetNeed(characterId, at.Rank) is > 0 and int need && at.Point >= need)
        {
            int next = IsExtra(characterId, at.Rank) ? at.Rank : at.Rank + 1;
            if (GetNeed(characterId, next) <= 0) return at with { Point = need };
            at = new Reached(next, at.Point - need, at.Completed + 1);
        }

        return at;
    }

    /// <summary>Where points stop on their way: at each stage that they complete, and at their end. All count from the start of the first stage.</summary>
    public static IEnumerable<int> FindStops(int characterId, int startRank, int startPoint, int endPoint)
    {
        Reached at = Follow(characterId, startRank, startPoint), end = Follow(characterId, startRank, endPoint);
        int stop = startPoint - at.Point, rank = at.Rank;
        for (int completed = at.Completed; completed < end.Completed; completed++)
        {
            yield return stop += GetNeed(characterId, rank);
            if (!IsExtra(characterId, rank)) rank++;
        }

        if (stop < endPoint) yield return endPoint;
    }

    private static IMasterChallengeLiveStage? Find(int characterId, int rank, bool isExtra) => isExtra
        ? MasterDataManager.Instance.GetMasterChallengeLiveStageEx(characterId, rank)
        : MasterDataManager.Instance.GetMasterChallengeLiveStage(characterId, rank);

    /// <param name="Point">From the start of this stage.</param>
    /// <param name="Completed">How many stages were completed on the way.</param>
    public readonly record struct Reached(int Rank, int Point, int Completed);
}
