namespace Velmo.Multiplay;

/// <summary>All places of a room before and in a concert. Copies share their members: who holds one sees later changes.</summary>
public readonly struct VirtualLivePartyInfo
{
    public VirtualLivePartyInfo(int size)
    {
        Members = new VirtualLivePartyMember[size];
        for (int i = 0; i < size; i++) Members[i] = new VirtualLivePartyMember();
    }

    public VirtualLivePartyMember[] Members { get; }

    public void Reset()
    {
        foreach (VirtualLivePartyMember member in Members) member.Reset();
    }

    public VirtualLivePartyMember? GetPartyMember(string? userId) => Array.Find(Members, member => member.UserId == userId);
}
