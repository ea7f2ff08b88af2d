namespace Velmo.Multiplay;

/// <summary>The party of a shared live by seats, as the room's master has put it together.</summary>
[MessagePackObject(true)]
public sealed class MultiLivePartyInfo
{
    public int masterMultiLobbyId;
    public MultiLivePartyMember[]? Members;

    public MultiLivePartyInfo() => Members = new MultiLivePartyMember[MultiLiveMultiplayConst.MAX_PLAYER];

    /// <summary>For the reader: a party without the key has no members at all.</summary>
    [SerializationConstructor]
    public MultiLivePartyInfo(MultiLivePartyMember[]? members) => Members = members;

    [IgnoreMember]
    public int MemberCount => Members?.Count(member => !string.IsNullOrEmpty(member.UserId)) ?? 0;

    public void Reset()
    {
        for (int i = 0; i < Members?.Length; i++)
        {
            Members[i].Reset();
            Members[i].Index = i;
        }
    }
}
