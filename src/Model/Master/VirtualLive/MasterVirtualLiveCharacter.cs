namespace Velmo;

/// <summary>A performer shown in the notice of a concert.</summary>
[MessagePackObject(true)]
public sealed class MasterVirtualLiveCharacter
{
    public int id;
    public int virtualLiveId;
    public int characterId;
    public int seq;
}
