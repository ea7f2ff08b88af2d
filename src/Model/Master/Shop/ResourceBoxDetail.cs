/*
 * Names a resource by type and id, with level and quantity; purpose and box id point to its box.
 */
namespace Velmo;

/// <summary>One resource in a box.</summary>
[MessagePackObject(true)]
public sealed class ResourceBoxDetail
{
    public string? resourceBoxPurpose;
    public int resourceBoxId;
    public int seq;
    public string? resourceType;
    public int resourceId;
    public int resourceLevel;
    public int resourceQuantity;
}
