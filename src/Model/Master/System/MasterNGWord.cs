namespace Velmo;

/// <summary>A word that players' texts must not contain.</summary>
[MessagePackObject(true)]
public sealed class MasterNGWord
{
    public int id;
    public string? word;
}
