using Velmo.Multiplay;

namespace Velmo;

/// <summary>A live that up to five players play together.</summary>
public sealed class MultiLiveBootData : LiveBootDataBase
{
    /// <param name="difficulty">The player's own, such as "expert".</param>
    /// <param name="formationDataArray">By the places on the stage.</param>
    /// <param name="liveType">One of those in <see cref="MasterPlayLevelScore"/>.</param>
    public MultiLiveBootData(
        MultiLivePartyInfo partyInfo, int musicId, string difficulty, int vocalId, int deckId, MultiLiveFormationData[] formationDataArray, string liveType)
        : base(musicId, difficulty, vocalId, deckId, liveType)
    {
        LivePlayMode = LivePlayMode.Multi;
        Seat(partyInfo);
        (MultiLivePartyInfo, MultiLiveFormationDataArray) = (partyInfo, formationDataArray);
        LiveModelData = new LiveModelData(Array.ConvertAll(formationDataArray, static place => place.CreateDancer()));
        MultiLiveScoreData = new MultiLiveScoreData(MasterDataManager.Instance.GetMasterMusicAll(musicId), liveType);
        LiveEventData = new LiveEventData(partyInfo.Members ?? []);
    }

    public MultiLivePartyInfo MultiLivePartyInfo { get; set; }

    public MultiLiveFormationData[] MultiLiveFormationDataArray { get; set; }

    /// <summary>The ranks of all players' scores together.</summary>
    public MultiLiveScoreData MultiLiveScoreData { get; set; }

    /// <summary>Another game has written the party. Whatever it says, everybody sits where they are listed, and nobody beyond the last seat.</summary>
    private static void Seat(MultiLivePartyInfo party)
    {
        party.Members = [.. (party.Members ?? []).Take(MultiLiveMultiplayConst.MAX_PLAYER)];
        for (int i = 0; i < party.Members.Length; i++)
        {
            party.Members[i].Index = i;
            if (string.IsNullOrEmpty(party.Members[i].UserId)) party.Members[i].ActorNum = -1;
        }
    }
}
