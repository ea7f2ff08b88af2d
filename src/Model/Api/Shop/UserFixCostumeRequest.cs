namespace Velmo;

/// <summary>Lets a character wear one unit's costume in every music video.</summary>
[MessagePackObject(true)]
public sealed class UserFixCostumeRequest
{
    public string? unit;
}
