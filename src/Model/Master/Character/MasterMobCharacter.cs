/*
 * Plain row that gives a crowd member's gender as text.
 */
namespace Velmo;

/// <summary>Someone in the crowd.</summary>
[MessagePackObject(true)]
public sealed class MasterMobCharacter
{
    public int id;
    public int seq;
    public string? name;
    public string? gender;
}
