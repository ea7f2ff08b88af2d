namespace Velmo.Multiplay;

/// <summary>One seat of a party. A seat is free while it has no <see cref="UserId"/>.</summary>
[MessagePackObject(true)]
public struct MultiLivePartyMember
{
    public int Index;
    public int ActorNum;
    public string? UserId;
    public string? UserName;
    public int CardId;
    public int CardLv;
    public int CardSkillLv;
    public int CardMasterRank;
    public UnitType CostumeUnitType;
    public int HeadLiveCostumeId;
    public int BodyLiveCostumeId;
    public int TotalPowerIncludeBuff;
    public bool IsTraining;
    public string? DefaultImage;
    public int[]? SubCardIds;
    public int[]? SubCardSkillLv;
    public string[]? SubCardImages;
    public int MainHonorId;
    public int MainHonorLv;
    public int[]? SubHonorIds;
    public int[]? SubHonorLvs;
    public string? Difficulty;
    public MultiLiveMultiplayConst.PartyMemberConnectStatus ConnectStatus;

    /// <summary>Frees the seat. Whatever tells nobody who sits there stays as it is.</summary>
    public void Reset()
    {
        Index = 0;
        ActorNum = -1;
        UserId = "";
        SubHonorIds = null;
        ConnectStatus = MultiLiveMultiplayConst.PartyMemberConnectStatus.Disconnected;
    }
}
