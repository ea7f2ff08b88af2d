namespace Velmo;

/// <summary>A costume that comes with a card.</summary>
[MessagePackObject(true)]
public sealed class MasterCardCostume3D
{
    public int cardId;
    public int costume3dId;
}
