/*
 * Keeps the price and limits of a way to draw, and its kind both as text and as an enum.
 */
namespace Velmo;

/// <summary>One way to draw: price and number of cards.</summary>
[MessagePackObject(true)]
public sealed class MasterGachaBehavior : IAfterRead
{
    public int id;
    public int gachaId;
    public string? gachaBehaviorType;
    public string? costResourceType;
    public int costResourceId;
    public int costResourceQuantity;
    public int spinCount;
    public int spinLimit;

    [IgnoreMember]
    public GachaBehaviorEnum Type { get; set; }

    /// <summary>
    /// Parsed once; until this runs, Type is normal, the zero value.
    /// </summary>
    public void OnAfterDeserialize() => Type = gachaBehaviorType.TryGetEnum<GachaBehaviorEnum>();
}
