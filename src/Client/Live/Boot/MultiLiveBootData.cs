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
        (MultiLivePartyInfo, MultiLiveFormationDataArray) = (partyInfo, formationDataArray);
        LiveModelData = new LiveModelData(Array.ConvertAll(formationDataArray, static place => place.CreateDancer()));
        MultiLiveScoreData = new MultiLiveScoreData(MasterDataManager.Instance.GetMasterMusicAll(musicId), liveType);
        LiveEventData = new LiveEventData(partyInfo.Members ?? []);
    }

    public MultiLivePartyInfo MultiLivePartyInfo { get; set; }

    public MultiLiveFormationData[] MultiLiveFormationDataArray { get; set; }

    /// <summary>The ranks of all players' scores together.</summary>
    public MultiLiveScoreData MultiLiveScoreData { get; set; }
}
