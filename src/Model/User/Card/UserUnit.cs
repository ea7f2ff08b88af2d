/*
 * Plain record of one unit's rank and experience, with the unit kept as text.
 */
namespace Velmo;

/// <summary>A unit's rank.</summary>
[MessagePackObject(true)]
public sealed class UserUnit
{
    public long userId;
    public string? unit;
    public int rank;
    public int exp;
    public int totalExp;
}
