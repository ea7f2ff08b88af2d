namespace Velmo;

/// <summary>A text of the interface. It replaces a built-in one of the same key.</summary>
[MessagePackObject(true)]
public sealed class MasterWording
{
    public string? wordingKey;
    public string? value;
}
