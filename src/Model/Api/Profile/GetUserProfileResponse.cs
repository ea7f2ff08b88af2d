/*
 * Carries a profile in separate parts, keyed by field name, so renaming a field loses its data; a
 * part that the reply leaves out stays null.
 */
namespace Velmo;

/// <summary>What a player shows to others.</summary>
[MessagePackObject(true)]
public sealed class GetUserProfileResponse
{
    public UserData? user;
    public UserProfile? userProfile;
    public UserDeck[]? userDecks;
    public UserCard[]? userCards;
    public UserMusic[]? userMusics;
    public UserCharacter[]? userCharacters;
    public UserChallengeLiveSoloResult[]? userChallengeLiveSoloResults;
    public UserChallengeLiveSoloStage[]? userChallengeLiveSoloStages;
    public UserAreaItem[]? userAreaItems;
    public UserHonor[]? userHonors;
}
