/*
 * Plain texts keyed by the character's id; even birthday and height are strings, so the height
 * here is not the float of MasterGameCharacter and cannot be calculated with.
 */
namespace Velmo;

/// <summary>What the profile screen tells about a character.</summary>
[MessagePackObject(true)]
public sealed class MasterCharacterProfile
{
    public int characterId;
    public string? birthday;
    public string? height;
    public string? school;
    public string? schoolYear;
    public string? hobby;
    public string? specialSkill;
    public string? favoriteFood;
    public string? hatedFood;
    public string? weak;
    public string? introduction;
    public string? scenarioId;
    public string? characterVoice;
}
