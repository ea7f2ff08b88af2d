/*
 * Opens the cheer ranking and fills it with boards made here instead of the server's. Fill waits
 * until the screen is playing, builds a board for each published concert, hands them over and then
 * clicks the tab that Tab names. A derived page overrides Tab to show the other list. Cards and
 * profile come from the player's own data, so at least one concert and one card must exist.
 */
using System.Collections;

namespace Velmo;

/// <summary>Ten have cheered at the last concert, and two of them share the second place; the one before is still being counted.</summary>
public class CheerBoardPage : MenuPage
{
    /// <summary>
    /// One name for each of the ten places; Place uses its index here, so a shorter array would
    /// fail.
    /// </summary>
    private static readonly string[] Names = ["Oona", "WWWWWWWWWW", "Pelle", "Ottoline", "はる", "Marguerite", "Pebble", "夜明けのフェリーを待", "MMMMMMMMMM", "Tamsin"];

    /// <summary>The newest concert, or those before it.</summary>
    protected virtual int Tab => 0;

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        Open(MenuScreenType.VirtualLiveCheerRanking);
        StartRoutine(Fill());
    }

    private IEnumerator Fill()
    {
        while (ScreenManager.Instance.GetLayerComponent<ScreenLayer>(MenuScreenType.VirtualLiveCheerRanking) is not { ScreenLayerState: ScreenLayer.State.Playing }) yield return null;
        yield return Wait.Seconds(1);
        SceneObject screen = ScreenManager.Instance.GetLayerComponent<ScreenLayer>(MenuScreenType.VirtualLiveCheerRanking)!.SceneObject;
        MasterVirtualLive[] lives = [.. VirtualLiveUtility.GetPublishedLiveMap()!.Values];
        // The first concert's board stands alone for the newest; the second list holds the boards
        // of all concerts, the first included.
        screen.GetComponentsInChildren<VirtualLiveCheerRanking>().Single().Show([Board(lives[0])], [.. lives.Select(Board)]);
        screen.GetComponentsInChildren<UIPartsTabListTextCell>().First(cell => cell.CurrentIndex == Tab).OnClick();
    }

    private static UserVirtualLiveRankingResult Board(MasterVirtualLive live)
    {
        UserProfile? profile = UserDataManager.Instance.Profile;
        UserCard[] cards = [.. UserDataManager.Instance.CardMap!.Values];
        // Indexes 0, 1, 2, 3 give ranks 1, 2, 2, 4: the shared place uses up the third.
        static int RankOf(int i) => i == 2 ? 2 : i + 1;
        // Dividing by the rank gives equal scores to equal ranks: both second places have 642,250.
        // Index 6 is the player, seventh with 183,500, and ownRanking repeats that row.
        UserRanking Place(int i) => new()
        {
            userId = UserDataManager.Instance.GamedataId, rank = RankOf(i), score = 1_284_500 / RankOf(i), isOwn = i == 6, name = Names[i], userCard = cards[i % cards.Length], userProfile = profile,
        };
        return new()
        {
            virtualLiveId = live.id, virtualLiveScheduleId = live.virtualLiveSchedules![0].id, RankingStatus = RankingStatus.@public, topRankings = [.. Enumerable.Range(0, 10).Select(Place)],
            ownRanking = Place(6),
        };
    }
}
