namespace Velmo;

/// <summary>The lights that a crowd holds.</summary>
public sealed class PenlightInfo
{
    public int id;

    public int Id => id;
}
