/*
 * Names head and body separately; both are written, even when 0.
 */
namespace Velmo;

/// <summary>Dresses a character.</summary>
[MessagePackObject(true)]
public sealed class UserCharacterCostume3DRequest
{
    public int headCostume3dId;
    public int bodyCostume3dId;
}
