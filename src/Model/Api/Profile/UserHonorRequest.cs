namespace Velmo;

/// <summary>Chooses the honors on the profile; none for an empty place.</summary>
[MessagePackObject(true)]
public sealed class UserHonorRequest
{
    public long userId;
    public int? honorId1;
    public int? honorId2;
    public int? honorId3;
}
