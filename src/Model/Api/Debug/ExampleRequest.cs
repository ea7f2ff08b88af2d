/*
 * Pairs each property with a lower-case key, Id with "id", for the record that PostExampleAPI
 * sends.
 */
namespace Velmo;

/// <summary>The body of the example call.</summary>
[MessagePackObject(true)]
public sealed class ExampleRequest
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
