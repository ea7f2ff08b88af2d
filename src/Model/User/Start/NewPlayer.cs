/*
 * Builds the whole data of a new player from the tables and the registration. Create makes the
 * lists that come straight from table rows, then lets Dress, DressAvatar and OpenEpisodes add what
 * depends on them, and finally FillMissingLists replaces the lists that are still null. FaultsIn
 * checks the same choice of cards and costumes without creating a player. IsOpen and Rows serve
 * all of NewPlayer: a condition that has no row counts as open, and a missing table counts as
 * empty.
 */
using Kt;

namespace Velmo;

/// <summary>What a player begins with, taken from the tables: two decks, a few cards more, every song that no shop sells.</summary>
public static partial class NewPlayer
{
    /// <summary>
    /// Two decks of five cards, as Deck cuts them.
    /// </summary>
    private const int TwoDecks = 10;
    private const int Coins = 20_000;
    private const int Jewels = 3_000;
    /// <summary>
    /// Used only if the tables do not say how many boosts there are.
    /// </summary>
    private const int FallbackBoosts = 10;

    public static UserDataAll Create(MaserDataAll tables, UserRegistration registration)
    {
        // The time of registration serves as the present for everything created here, so all
        // entries carry the same time.
        long now = (long)registration.registeredAt;
        long id = registration.userId;
        // Made into an array once, because the decks are cut from it by position.
        UserCard[] cards = [.. CardsOf(tables).Select(card => Card(tables, card, id, now))];
        UserMusic[] musics = [.. Rows(tables.musics).Where(music => IsOpen(tables, music.releaseConditionId)).Select(music => Music(tables, music, id, now))];
        var data = new UserDataAll
        {
            user = new UserInformation { userRegistration = registration, userGamedata = Gamedata(tables, id, now) },
            userTutorial = new UserTutorial { tutorialStatus = nameof(TutorialStatus.end) },
            userCards = cards,
            userDecks = [Deck(cards, id, 1), Deck(cards, id, 2)],
            userMusics = musics,
            userAreas = [.. Rows(tables.areas).Select(area => Area(tables, area))],
            userShops = [.. Rows(tables.shops).Select(shop => Shop(tables, shop))],
            userUnits = [.. UnitNames.All.Select(unit => new UserUnit { userId = id, unit = unit, rank = 1 })],
            userCharacters = [.. Rows(tables.gameCharacters).Select(person => Character(person, id))],
            userProfile = new UserProfile { word = "", twitterId = "", profileImageType = nameof(ProfileImageType.leader) },
            userReleaseConditions = [.. OpenConditions(tables).Select(condition => new UserReleaseCondition { userId = id, releaseConditionId = condition })],
            unreadUserTopics =
            [
                .. Rows(tables.topics).Where(topic => IsOpen(tables, topic.releaseConditionId))
                    .Select(topic => new UserTopic { userId = id, topicId = topic.id, topicStatus = UserTopic.TOPIC_STATUS_UNREAD }),
            ],
        };
        // From here on the order counts. Dress needs the cards, DressAvatar adds coins to
        // userGamedata, and OpenEpisodes needs the cards and the met conditions.
        Dress(data, tables, now);
        DressAvatar(data, tables);
        OpenEpisodes(data, tables, id);
        // Stands last so that it fills only what no step before has set.
        FillMissingLists(data);
        return data;
    }

    /// <summary>What keeps a new player from a whole start, for whoever edits the tables.</summary>
    public static IEnumerable<string> FaultsIn(MaserDataAll tables)
    {
        // As an iterator this runs only while the caller goes through the result. It reports all
        // faults rather than stopping at the first.
        MasterCard[] cards = [.. CardsOf(tables)];
        if (cards.Length < TwoDecks) yield return $"a new player gets {cards.Length} cards, not the {TwoDecks} of two decks";
        if (cards.DistinctBy(card => card.id).Count() < cards.Length) yield return "a new player gets a card twice";
        foreach (MasterCard card in cards)
        {
            // No episodes at all is allowed too: such a card simply has no stories.
            int episodes = Rows(tables.cardEpisodes).Count(episode => episode.cardId == card.id);
            if (episodes is not (0 or 2)) yield return $"card {card.id}, which new players get, has {episodes} episodes, not 2";
        }

        if (Rows(tables.musics).Length == 0) yield return "there is no song for new players";
        if (Rows(tables.areas).Length == 0) yield return "there is no area for new players";
        if (Rows(tables.penlights).Length == 0) yield return "there is no penlight for new players";
        if (Rows(tables.avatarSkinColors).Length == 0) yield return "there is no skin colour for the avatars of new players";
        var wardrobe = new Wardrobe(tables);
        foreach (MasterGameCharacterUnit look in Rows(tables.gameCharacterUnits))
        {
            // DefaultFor gives 0 when nothing fits, and Dress would write that 0 as the worn
            // costume.
            if (wardrobe.DefaultFor(look, MasterCostume3D.PART_TYPE_HEAD) == 0 || wardrobe.DefaultFor(look, MasterCostume3D.PART_TYPE_BODY) == 0)
                yield return $"character {look.gameCharacterId} has no default costume for {look.unit}";
        }
    }

    /// <summary>The tables name them: first the two decks.</summary>
    private static IEnumerable<MasterCard> CardsOf(MaserDataAll tables)
    {
        // The order decides who stands in the decks: the first five cards found make deck 1, the
        // next five deck 2, the rest are extra.
        string[] keys =
        [
            MasterConfig.DEFAULT_DECK_MEMBER_1, MasterConfig.DEFAULT_DECK_MEMBER_2, MasterConfig.DEFAULT_DECK_MEMBER_3, MasterConfig.DEFAULT_DECK_MEMBER_4,
            MasterConfig.DEFAULT_DECK_MEMBER_5, MasterConfig.OTHER_START_CARDS,
        ];
        // A value may hold several numbers parted by single spaces, so "12 15" gives cards 12 and
        // 15 in that order. The join compares text, so "07" does not find card 7. A number without
        // a card gives nothing, and later cards move up one place.
        return from key in keys
               from card in Rows(tables.configs).FirstOrDefault(row => row.configKey == key)?.value?.Split(' ') ?? []
               join row in Rows(tables.cards) on card equals $"{row.id}"
               select row;
    }

    private static UserCharacter Character(MasterGameCharacter person, long userId) =>
        new() { userId = userId, characterId = person.id, characterRank = 1 };

    private static UserGamedata Gamedata(MaserDataAll tables, long id, long now)
    {
        // The value is text, and null when the row is missing. A new player starts with the full
        // count and with recoveryAt at the time of registration.
        string? boosts = Rows(tables.configs).FirstOrDefault(config => config.configKey == MasterConfig.BOOST_RECOVERY_MAX_COUNT)?.value;
        return new UserGamedata
        {
            userId = id,
            name = "",
            deck = 1,
            rank = 1,
            coin = Coins,
            chargedCurrency = new UserGamedata.ChargedCurrency { free = Jewels },
            boost = new UserGamedata.Boost
            {
                current = boosts is null ? FallbackBoosts : TextUtility.StringToInt(boosts),
                recoveryAt = (ulong)now,
            },
        };
    }

    private static UserDeck Deck(UserCard[] cards, long userId, int number)
    {
        // Place 3 of deck 2 is (2 - 1) * 5 + 3 = 8, the ninth card. Where there are too few cards
        // the place gets 0 instead of an error.
        int At(int place) => cards.ElementAtOrDefault((number - 1) * 5 + place)?.cardId ?? 0;
        return new UserDeck
        {
            userId = userId,
            deckId = number,
            name = FormattableString.Invariant($"Deck {number:00}"),
            leader = At(0),
            member1 = At(0),
            member2 = At(1),
            member3 = At(2),
            member4 = At(3),
            member5 = At(4),
        };
    }

    /// <summary>Everything that is open from the start counts as reached, or its lock would still show.</summary>
    private static IEnumerable<int> OpenConditions(MaserDataAll tables) =>
        Rows(tables.releaseConditions).Select(row => row.id).Where(condition => IsOpen(tables, condition)).Order();

    /// <summary>Whether a condition asks for nothing.</summary>
    private static bool IsOpen(MaserDataAll tables, int condition) =>
        Rows(tables.releaseConditions).FirstOrDefault(row => row.id == condition)?.ReleaseConditionType is null or ReleaseConditionType.none;

    /// <summary>No list is missing: a screen that asks for one finds it empty.</summary>
    public static void FillMissingLists(UserDataAll data)
    {
        // Goes over the public fields by reflection, so a list added to UserDataAll later is
        // covered without a change here. Lists inside the entries are not looked at.
        foreach (var field in typeof(UserDataAll).GetFields())
        {
            if (field.GetValue(data) is not null) continue;
            // Arrays get length 0, and generic collections are made by their constructor without
            // parameters. Any other field, such as a single object, stays null.
            if (field.FieldType.IsArray) field.SetValue(data, Array.CreateInstance(field.FieldType.GetElementType()!, 0));
            else if (field.FieldType.IsGenericType) field.SetValue(data, Activator.CreateInstance(field.FieldType));
        }
    }

    /// <summary>
    /// Gives back the table itself, not a copy, so changes to its entries reach the data; KeepSway
    /// relies on that.
    /// </summary>
    private static T[] Rows<T>(T[]? table) => table ?? [];
}
