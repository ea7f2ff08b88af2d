using Kt;

namespace Velmo;

/// <summary>One block of a concert: a song or a talk.</summary>
[MessagePackObject(true)]
public sealed class MasterVirtualLiveSetlist
{
    public int id;
    public int virtualLiveId;
    public int seq;
    public string? virtualLiveSetlistType;
    public string? assetbundleName;

    /// <summary>Read when there is no song; none means stage 1.</summary>
    public int? virtualLiveStageId;

    /// <summary>When given, the stage comes from the song's music video.</summary>
    public int? musicVocalId;

    public int? character3dId1;
    public int? character3dId2;
    public int? character3dId3;
    public int? character3dId4;
    public int? character3dId5;

    [IgnoreMember]
    public VirtualLiveSetlistType VirtualLiveSetlistType => TextUtility.StringToEnum<VirtualLiveSetlistType>(virtualLiveSetlistType);

    /// <summary>The performers of the filled slots, in a new array.</summary>
    [IgnoreMember]
    public int[] Character3dIds
    {
        get
        {
            int?[] slots = [character3dId1, character3dId2, character3dId3, character3dId4, character3dId5];
            return [.. slots.OfType<int>()];
        }
    }
}
