/*
 * Holds the same four keys and types as ExampleRequest, and answers both GetExampleAPI and
 * PostExampleAPI.
 */
namespace Velmo;

/// <summary>The reply of the example calls.</summary>
[MessagePackObject(true)]
public sealed class ExampleResponse
{
    [Key("id")]
    public uint Id { get; set; }

    [Key("seq")]
    public uint Seq { get; set; }

    [Key("text")]
    public string? Text { get; set; }

    [Key("date")]
    public ulong Date { get; set; }
}
