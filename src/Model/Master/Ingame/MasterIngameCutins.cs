namespace Velmo;

/// <summary>The combo at which a difficulty shows a cut-in.</summary>
[MessagePackObject(true)]
public sealed class MasterIngameCutins
{
    public int id;
    public string? musicDifficulty;
    public int combo;
}
