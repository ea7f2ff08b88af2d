/*
 * Plain record of one character's rank and experience, serialised under its field names.
 */
namespace Velmo;

/// <summary>A character's rank.</summary>
[MessagePackObject(true)]
public sealed class UserCharacter
{
    public long userId;
    public int characterId;
    public int characterRank;
    public int exp;
    public int totalExp;
}
