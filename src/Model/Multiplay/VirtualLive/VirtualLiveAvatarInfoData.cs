namespace Velmo.Multiplay;

/// <summary>How a visitor looks. 0 stands for what was never chosen.</summary>
public sealed class VirtualLiveAvatarInfoData
{
    public int CostumeId { get; set; }

    public int SkinColorId { get; set; }

    public int AccessoryId { get; set; }

    public int CoordinateId { get; set; }

    public int PenlightId { get; set; }
}
