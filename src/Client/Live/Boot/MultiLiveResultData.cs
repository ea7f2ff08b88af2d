namespace Velmo;

/// <summary>What a party has reached, as one of its players has seen it.</summary>
/// <param name="memberResults">By seats.</param>
public sealed class MultiLiveResultData(in LiveScore score, bool isSuperFever, LiveScore[] memberResults) : LiveResultDataBase(score)
{
    public bool IsSuperFever { get; set; } = isSuperFever;

    /// <summary>By seats. Of the others only life and score are known.</summary>
    public List<LiveResultDataBase> MemberScores { get; set; } = [.. memberResults.Select(static member => new LiveResultDataBase(member))];
}
