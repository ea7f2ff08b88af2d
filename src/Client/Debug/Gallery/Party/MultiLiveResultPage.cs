/*
 * Opens the result screen with boot data, result data and a server answer that agree on one set of
 * scores. Scores derives these from Reached, and Answer, the player's own result and the list of
 * seen scores all draw on it. The user data is filled before Open hands over the answer.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The result of a party whose third member has shone, as the server would count it.</summary>
public class MultiLiveResultPage() : PartyPage(MenuScreenType.MultiLiveResult)
{
    private static readonly int[] Reached = [1_299_180, 1_166_420, 1_502_880, 851_730, 662_100];

    /// <summary>
    /// Keeps all five entries, so each seat can be indexed; empty seats score 0. With 3 seats the
    /// sum is 3,968,480.
    /// </summary>
    private int[] Scores => [.. Reached.Select((score, seat) => seat < Seats ? score : 0)];

    /// <summary>
    /// Built anew at each read. The ids -1 to -4 are those that PartyPage gives to the other
    /// members.
    /// </summary>
    protected UserMultiLiveClearResponse Answer => new()
    {
        totalScore = Scores.Sum(), multiScoreRank = "rank_s", scoreRank = "rank_a",
        user1 = Describe(0, UserDataManager.Instance.RegistrationId), user2 = Describe(1, -1), user3 = Describe(2, -2), user4 = Describe(3, -3), user5 = Describe(4, -4),
        userExpResult = Grow(), unitExpResults = [.. UnitNames.All.Select(static unit => new UnitUpdateExpResult { unit = unit, expResult = Grow() })],
    };

    protected override void OnPartyReady()
    {
        UserDataManager player = UserDataManager.Instance;
        MultiLivePartyInfo party = Controller.GetPartyInfo();
        // Fill has put the player into seat 0.
        party.Members![0] = party.Members[0] with { Difficulty = "EXPERT" };
        player.MultiLiveBootData = new MultiLiveBootData(party, 5, "expert", 5, player.information!.userGamedata!.deck, MultiLiveUtility.CreateFormationDatas(Controller), MultiLiveUtility.GetLiveType());
        LiveScore[] seen = [.. Scores.Select(static score => new LiveScore { totalScore = score, life = 1000 })];
        player.MultiLiveResultData = new MultiLiveResultData(
            new LiveScore { totalScore = Scores[0], perfectCount = 400, greatCount = 30, maxCombo = 430, life = 1000 }, isSuperFever: false, seen);
        Open(MenuScreenType.MultiLiveResult, Answer);
    }

    private static UpdateExpResult Grow() => new() { beforeLevel = 12, afterLevel = 12, beforeExp = 100, afterExp = 260 };

    /// <summary>
    /// The best combo falls by 60 with each seat, from 430 to 190, while misses equal the seat
    /// number. Seat 2 is the MVP because it has the highest score in Reached.
    /// </summary>
    private UserMultiLiveClearScoreResponse Describe(int seat, long user) => new()
    {
        userId = user, score = Scores[seat], maxCombo = 430 - 60 * seat, perfectCount = 380, greatCount = 40, goodCount = 6, missCount = seat,
        fullComboFlg = seat == 0, fullPerfectFlg = seat == 2, mvpFlg = seat == 2,
    };
}
