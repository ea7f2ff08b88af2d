/*
 * Shows a player's profile to anybody who asks, and changes the caller's own words, picture,
 * honors and name. Change and WearHonors share Wear, which checks three honors and puts them on,
 * and ProfileOf, which creates the profile when there is none. Texts are checked for their length,
 * and words and names also against the forbidden words of the tables. Rename and IsName apply the
 * same rules to a name, one by refusing and the other by answering false.
 */
using Kt;

namespace Velmo.Server;

/// <summary>Shows players to each other and keeps what they say about themselves.</summary>
internal static class Profiles
{
    private const int LongestName = 10;

    // The fields of the profile take no more.
    private const int LongestWord = 60, LongestTwitterId = 15;

    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.GetUserProfileAPI, Show);
        routes.On(Endpoints.PutUserProfileAPI, Change);
        routes.On(Endpoints.PutUserHonorAPI, WearHonors);
    }

    /// <summary>What the profile screen shows, and nothing about money or other decks.</summary>
    private static GetUserProfileResponse Show(ApiCall call)
    {
        long id = call.Id("userId");
        // The caller's data is already at hand in the call. Anybody else is loaded from the
        // ledger, only to be read.
        UserDataAll data = id == call.Player.Id ? call.Player.Data : new Player(call.Ledger, id).Data;
        // An id without game data counts as no player.
        if (data.user?.userGamedata is not { } game) throw Refusal.NotFound("player");

        // The deck is looked up in the data of the player shown, not of the caller. Its five
        // places decide which cards are sent along.
        UserDeck main = Decks.Find(data, game.deck);
        return new GetUserProfileResponse
        {
            user = new UserData
            {
                userGamedata = new UserGamedata
                {
                    userId = id,
                    name = game.name,
                    deck = game.deck,
                    rank = game.rank,
                    exp = game.exp,
                    totalExp = game.totalExp,
                },
            },
            userProfile = data.userProfile,
            userDecks = [main],
            userCards = [.. data.userCards!.Where(card => main.Cards().Contains(card.cardId))],
            userMusics = data.userMusics,
            userCharacters = data.userCharacters,
            userChallengeLiveSoloResults = data.userChallengeLiveSoloResults,
            userChallengeLiveSoloStages = data.userChallengeLiveSoloStages,
            userAreaItems = [.. data.userAreas!.SelectMany(area => area.areaItems ?? [])],
            userHonors = data.userHonors,
        };
    }

    private static SuiteUserCommonResponse Change(ApiCall call, PutUserProfileRequest request)
    {
        CheckLength(request.word, LongestWord);
        CheckLength(request.twitterId, LongestTwitterId);
        // The search needs a text, so a missing word is checked as an empty one.
        CheckWords(call, request.word ?? "");
        UserProfile profile = ProfileOf(call);
        Wear(call, profile, request.honorId1, request.honorId2, request.honorId3);
        profile.word = request.word;
        profile.twitterId = request.twitterId;
        profile.profileImageType = $"{TextUtility.StringToEnum<ProfileImageType>(request.profileImageType)}";
        // No picture id is stored as 0.
        profile.profileImageId = request.profileImageId ?? 0;
        return new SuiteUserCommonResponse();
    }

    private static SuiteUserCommonResponse WearHonors(ApiCall call, UserHonorRequest request)
    {
        Wear(call, ProfileOf(call), request.honorId1, request.honorId2, request.honorId3);
        if ((request.honorId1 ?? request.honorId2 ?? request.honorId3) is not null) call.Progress.Raise(MasterNormalMission.SET_HONOR, 1);
        return new SuiteUserCommonResponse();
    }

    /// <summary>
    /// A new profile is also stored in the player's data, so that what callers set on it is kept.
    /// </summary>
    private static UserProfile ProfileOf(ApiCall call) => call.Player.Data.userProfile ??= new UserProfile();

    /// <summary>
    /// Needs exactly three honors, in the order of their places, since they are read by index
    /// below.
    /// </summary>
    private static void Wear(ApiCall call, UserProfile profile, params int?[] honors)
    {
        // Null and 0 both mean an empty place and are left out, so several empty places don't
        // count as the same honor. 5, null, 5 is refused, while 5, 0, 0 passes.
        int[] worn = [.. honors.OfType<int>().Where(honor => honor != 0)];
        if (worn.Distinct().Count() < worn.Length) throw Refusal.BadRequest("An honor has one place");
        (profile.honorId1, profile.honorId2, profile.honorId3) = (honors[0], honors[1], honors[2]);
        (profile.honorLevel1, profile.honorLevel2, profile.honorLevel3) = (Level(honors[0]), Level(honors[1]), Level(honors[2]));

        // The level comes from the player's own record and not from the request. An empty place
        // has none, and an honor without a record is refused.
        int? Level(int? honor)
        {
            if (honor is null or 0) return null;
            UserHonor? own = call.Player.Data.userHonors!.FirstOrDefault(own => own.honorId == honor);
            return own?.level ?? throw Refusal.BadRequest("An honor is not the player's");
        }
    }

    public static UserNameAPIResponse Rename(ApiCall call, string name)
    {
        // Length counts UTF-16 units, so a sign outside the basic plane, such as many emoji, takes
        // two of the ten.
        if (name.Length is 0 or > LongestName) throw Refusal.BadRequest($"A name has 1 to {LongestName} letters");
        CheckWords(call, name);
        call.Player.Gamedata.name = name;
        return new UserNameAPIResponse();
    }

    /// <summary>Whether somebody may be called so.</summary>
    public static bool IsName(CachedMaserDataAll tables, string name) => name.Length is > 0 and <= LongestName && !HoldsForbiddenWord(tables, name);

    /// <summary>Others read it, too.</summary>
    public static void CheckLength(string? text, int longest)
    {
        // A missing text passes, because comparing null with a number gives false.
        if (text?.Length > longest) throw Refusal.BadRequest($"This has more than {longest} letters");
    }

    private static void CheckWords(ApiCall call, string text)
    {
        if (HoldsForbiddenWord(call.Content.Lookup, text)) throw Refusal.BadRequest("This holds a forbidden word");
    }

    /// <summary>
    /// Empty entries are skipped, since every text contains the empty string and nothing could be
    /// written any more. The comparison is ordinal: it minds upper and lower case and doesn't
    /// depend on the server's culture.
    /// </summary>
    private static bool HoldsForbiddenWord(CachedMaserDataAll tables, string text) =>
        tables.ngWords!.Values.Any(word => !string.IsNullOrEmpty(word) && text.Contains(word, StringComparison.Ordinal));
}
