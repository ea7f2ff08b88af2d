namespace Velmo;

/// <summary>What changes when a title is put into a place.</summary>
public static class HonorChoice
{
    /// <summary>No title is worn twice: the place that had it gets the one that was here. None when nothing changes.</summary>
    /// <param name="honorId">None empties the place.</param>
    public static UserHonorRequest? Put(UserProfile profile, HonorSlot slot, int? honorId)
    {
        int?[] honors = [profile.honorId1, profile.honorId2, profile.honorId3];
        int place = slot switch
        {
            HonorSlot.sub1 => 1,
            HonorSlot.sub2 => 2,
            _ => 0,
        };
        if (honors[place] == honorId) return null;
        if (honorId is not null && Array.IndexOf(honors, honorId) is var other and >= 0) honors[other] = honors[place];
        honors[place] = honorId;
        return new UserHonorRequest { honorId1 = honors[0], honorId2 = honors[1], honorId3 = honors[2] };
    }
}
