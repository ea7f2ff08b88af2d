using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>A screen on which people play together, in a room with some who only sit there.</summary>
public abstract class PartyPage(MenuScreenType screen) : MenuPage
{
    private const int Full = 5;

    private bool isIn;

    /// <summary>How many sit there, the player included. Without a number each page has its own.</summary>
    public static int Players { get; set; }

    /// <summary>Whether the others tell nonsense of themselves.</summary>
    public static bool AreRude { get; set; }

    protected int Seats { get => Players > 0 ? Players : field; init; } = Full;

    public override bool IsReady => isIn;

    protected static MultiLiveMatchingController Controller => MultiLiveMatchingController.Instance;

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        Controller.ClearCallbacks();
        Controller.OnJoinRoom = () => StartRoutine(Fill());
        StartRoutine(FindRoom());
    }

    protected virtual void OnPartyReady() => Open(screen);

    /// <summary>The room goes on telling what happens there.</summary>
    protected override void OnDestroyed()
    {
        if (!MultiLiveMatchingController.ExistsInstance) return;
        Controller.ClearCallbacks();
        (Controller.OnReceiveStamp, Controller.OnUpdateLoadingProgress) = (null, null);
    }

    /// <summary>The page before may have left its room open.</summary>
    private static IEnumerator FindRoom()
    {
        if (MultiplayManager.Instance.InRoom) MultiplayManager.Instance.Disconnect(isClearPlayerProperty: true);
        while (MultiplayManager.Instance.InRoom) yield return null;
        Controller.StartMatching(MatchingType.Random);
    }

    /// <summary>People of the town may sit there already. The player takes the first seat, whoever has it.</summary>
    private IEnumerator Fill()
    {
        string mine = MultiplayManager.Instance.MyPlayer.UserId;
        yield return Wait.Seconds(0.2f);
        while (Controller.GetPartyInfo().Members?.Any(it => it.UserId == mine) != true) yield return null;
        MultiLivePartyInfo party = Controller.GetPartyInfo();
        party.Members![0] = party.Members.First(it => it.UserId == mine) with { Index = 0 };
        (string Name, int Card, int Title)[] others = [("Moth", 42, 2), ("りんご飴", 8, 4), ("Captain Kay", 9, 9), ("WWWWWWWWWW", 16, 8)];
        for (int i = 1; i < Full; i++)
        {
            (string name, int card, int title) = others[i - 1];
            if (i >= Seats) party.Members![i].Reset();
            else party.Members![i] = party.Members[0] with
            {
                Index = i, ActorNum = i + 1, UserId = $"{-i}", UserName = name, CardId = card, CardLv = 7 * i, IsTraining = i % 2 == 0,
                DefaultImage = UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING, MainHonorId = title, SubHonorIds = i > 2 ? [1, 3] : [0, 0], Difficulty = i > 2 ? "EXPERT" : "NORMAL",
            };
            if (AreRude && i < Seats) party.Members[i] = MakeRude(party.Members[i]);
        }

        MultiplayManager.Instance.CurrentRoom!.SetCustomProperties(new PropertyTable { [MultiLiveRoomProperty.PARTY] = BinarySerializer.Serialize(party) });
        SystemUtility.DelayCall(this, () =>
        {
            isIn = true;
            OnPartyReady();
        }, 0.3f);
    }

    private static MultiLivePartyMember MakeRude(in MultiLivePartyMember member) => member with
    {
        UserName = string.Concat(Enumerable.Repeat("<size=200>", 30)), CardId = -7, CardLv = int.MaxValue, CardSkillLv = -1, CardMasterRank = 99, DefaultImage = "?",
        MainHonorId = int.MaxValue, MainHonorLv = -3, SubHonorIds = [99_999, -4, 5], Difficulty = "<b>", SubCardIds = [int.MinValue],
    };
}
