namespace Velmo.Server;

/// <summary>Shows players to each other and keeps what they say about themselves.</summary>
internal static class Profiles
{
    private const int LongestName = 10;

    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.GetUserProfileAPI, Show);
        routes.On(Endpoints.PutUserProfileAPI, Change);
    }

    /// <summary>What the profile screen shows, and nothing about money or other decks.</summary>
    private static GetUserProfileResponse Show(ApiCall call)
    {
        long id = call.Id("userId");
        Player shown = id == call.Player.Id ? call.Player : new Player(call.Database, id);
        UserDataAll data = shown.Data;
        if (data.user is null) throw Refusal.NotFound("player");

        UserGamedata game = shown.Gamedata;
        UserDeck main = Decks.Find(shown, game.deck);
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
        UserDataAll data = call.Player.Data;
        int? Level(int? honor)
        {
            if (honor is null or 0) return null;
            UserHonor? own = data.userHonors!.FirstOrDefault(own => own.honorId == honor);
            return own?.level ?? throw Refusal.BadRequest("An honor is not the player's");
        }

        data.userProfile = new UserProfile
        {
            word = request.word,
            honorId1 = request.honorId1,
            honorLevel1 = Level(request.honorId1),
            honorId2 = request.honorId2,
            honorLevel2 = Level(request.honorId2),
            honorId3 = request.honorId3,
            honorLevel3 = Level(request.honorId3),
            twitterId = request.twitterId,
            profileImageType = request.profileImageType,
            profileImageId = request.profileImageId ?? 0,
        };
        return new SuiteUserCommonResponse();
    }

    public static UserNameAPIResponse Rename(ApiCall call, string name)
    {
        if (name.Length is 0 or > LongestName) throw Refusal.BadRequest($"A name has 1 to {LongestName} letters");
        if (call.Content.Lookup.ngWords!.Values.Any(word => !string.IsNullOrEmpty(word) && name.Contains(word, StringComparison.Ordinal)))
            throw Refusal.BadRequest("The name holds a forbidden word");
        call.Player.Gamedata.name = name;
        return new UserNameAPIResponse();
    }
}
