/*
 * Pairs a material's id with a quantity, serialised under the field names.
 */
namespace Velmo;

/// <summary>Materials held.</summary>
[MessagePackObject(true)]
public sealed class UserMaterial
{
    public int materialId;
    public int quantity;
}
