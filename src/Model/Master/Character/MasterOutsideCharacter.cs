namespace Velmo;

/// <summary>A guest who sings in a song.</summary>
[MessagePackObject(true)]
public sealed class MasterOutsideCharacter
{
    public int id;
    public int seq;
    public string? name;
}
