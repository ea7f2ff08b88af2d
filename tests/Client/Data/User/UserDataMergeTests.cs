/*
 * Checks how UserDataManager.UpdateAll takes over a set of user data: a list that is null leaves
 * its kind alone, and one that is there replaces it, even when empty. Fill builds sets with a
 * record in every list or with none, and Maps reads the manager's private dictionaries by
 * reflection, so new kinds are covered without being named. The other tests cover damaged records,
 * a change of player and listeners that throw.
 */
namespace Velmo.Client.Tests;

public class UserDataMergeTests : ClientTest
{
    /// <summary>
    /// The maps that stay the same object when their list arrives, so that whoever holds one sees
    /// the new content. Other maps are replaced, and a holder keeps the old content. A map that
    /// changes from one behaviour to the other must be added or removed here, under the name Maps
    /// gives it.
    /// </summary>
    private static readonly string[] InPlace =
    [
        "CardMap", "ShopMap", "gachaMap", "unitEspisodeStatusMap", "specialEspisodeStatus", "unitMap", "materialExchangeMap", "gachaCeilExchangeMap",
        "gachaCeilItemMap", "stampMap", "stampFavoriteMap", "costume3DStatusMap", "costume3DShopItemMap", "CharacterMap", "userCharacterMissionMap",
        "userMissionStatuses", "liveMissionMap", "virtualShopMap", "VirtualLiveStatusMap", "VirtualLiveRewardMap",
    ];

    private readonly UserDataManager user;

    public UserDataMergeTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        user = UserDataManager.Instance;
    }

    [Fact]
    public void A_kind_comes_whole_or_not_at_all()
    {
        user.UpdateAll(new UserDataAll { userCards = [new() { cardId = 1 }, new() { cardId = 2 }], userDecks = [new() { deckId = 1 }] });
        Dictionary<int, UserCard> kept = user.CardMap!;
        UserCardList list = user.CardList!;
        // The set has no decks, so the one deck stays, while the cards are replaced and not
        // merged: of 1, 2 and 3 only 3 is left.
        user.UpdateAll(new UserDataAll { userCards = [new() { cardId = 3 }] });
        Assert.Equal([3], kept.Keys);
        Assert.Single(user.DeckList!.userDecks!);
        // An empty list is not the same as none: it empties the map and the list, yet both remain
        // the same objects.
        user.UpdateAll(new UserDataAll { userCards = [] });
        Assert.Same(kept, user.CardMap);
        Assert.Same(list, user.CardList);
        Assert.Equal((0, 0), (kept.Count, list.userCards!.Length));
    }

    /// <summary>Fills every list of a set with one record, then with none, and looks which maps are still the same.</summary>
    [Fact]
    public void Some_maps_are_filled_anew_and_others_are_made_anew()
    {
        user.UpdateAll(Fill(1));
        Dictionary<string, object?> before = Maps();
        // Checked before the second update, because maps filled in place are emptied by it. A new
        // map that Fill does not reach fails here instead of passing unnoticed as empty.
        Assert.All(before, static map => Assert.True(map.Value is System.Collections.ICollection { Count: 1 }, map.Key));
        user.UpdateAll(Fill(0));
        Dictionary<string, object?> after = Maps();
        Assert.All(after, static map => Assert.True(map.Value is System.Collections.ICollection { Count: 0 }, map.Key));
        Assert.Equal(InPlace.Order(), before.Where(map => ReferenceEquals(map.Value, after[map.Key])).Select(static map => map.Key).Order());
    }

    [Fact]
    public void Damaged_lists_lose_only_what_is_damaged()
    {
        user.UpdateAll(new UserDataAll
        {
            userStamps = [new() { stampId = 1, obtainedAt = 1 }, null!, new() { stampId = 1, obtainedAt = 2 }],
            userNormalMissions = [new(), new() { normalMissionType = "play" }],
            userOneTimeBehaviors = [new() { oneTimeBehaviorType = "something_new" }],
            userMissionStatuses = [new() { missionId = 1 }],
        });
        // The null record is passed over, and of two with the same id the later one wins.
        Assert.Equal(2UL, Assert.Single(user.GetStamps()!).obtainedAt);
        // The mission without a type is dropped, the one beside it is kept, and asking for a null
        // type gives null instead of throwing.
        Assert.NotNull(user.GetNormalMission("play"));
        Assert.Null(user.GetNormalMission(null));
        Assert.Null(user.GetMissionStatus(null, 1));
        Assert.False(user.IsUserOneTimeBehavior(OneTimeBehaviorType.challenge_live_character_force_release));
    }

    [Fact]
    public void Another_player_starts_with_nothing_of_the_one_before()
    {
        user.UpdateAll(Fill(1, player: 1));
        user.UpdateComboCutin(new UserMultiIngameCutins());
        Dictionary<int, UserCard> kept = user.CardMap!;
        // The same player id, so nothing is dropped. The card has the id 0 because Fill sets only
        // texts.
        user.UpdateAll(new UserDataAll { user = Player(1) });
        Assert.NotNull(user.GetCard(0));
        user.UpdateAll(new UserDataAll { user = Player(2) });
        // The old map is emptied as well as let go, so even someone who still holds it sees no
        // cards of the former player.
        Assert.Empty(kept);
        Assert.All(Maps(), static map => Assert.Null(map.Value));
        Assert.Equal((null, null, null, null), (user.CardList, user.Avatar, user.News, user.GetUserMultiIngameCutins()));
    }

    [Fact]
    public void A_listener_that_fails_stops_nobody()
    {
        List<string> told = [];
        user.OnUpdateUserInformation += static _ => throw new InvalidOperationException("broken");
        user.OnUpdateUserInformation += it => told.Add($"{it!.userGamedata?.name} {user.CurrentBoost} {user.CurrentVirtualCoin}");
        user.OnUpdateGachaCeilItem += it => told.Add($"{it.Length} items");
        UserInformation pebble = Player(1);
        (pebble.userGamedata!.name, pebble.userGamedata.virtualCoin, pebble.userGamedata.boost) = ("Pebble", 9, new() { current = 5 });
        user.UpdateAll(new UserDataAll { user = pebble, userGachaCeilItems = [], userShops = [new() { shopId = 3 }], newReleaseConditions = [new()] });
        // The listener is told three times. At the first the boost is already 5 but the coins are
        // still 0; from the second on they are 9. The failing listener runs each time too, which
        // makes the three errors below.
        Assert.Equal(["Pebble 5 0", "Pebble 5 9", "Pebble 5 9", "0 items"], told);
        Assert.NotNull(user.GetShop(3));
        Assert.Equal(3, TakeErrors().Length);

        user.UpdateAll(new UserDataAll { user = new UserInformation() });
        // Unlike cards and decks, these conditions do not outlast an update that brings none.
        Assert.Null(user.newReleaseConditions);
        TakeErrors();
        user.ResetUpdateHandler();
        user.CurrentBoost = 1;
    }

    private static UserInformation Player(long id) => new() { userRegistration = new() { userId = id }, userGamedata = new() { userId = id } };

    /// <summary>
    /// Player 0 stands for a set without user information. Only the first slot gets a record, so a
    /// count above 1 would leave nulls behind it; with 0 the lists are empty but not null, which is
    /// what makes UpdateAll clear them.
    /// </summary>
    private static UserDataAll Fill(int count, long player = 0)
    {
        var set = new UserDataAll { user = player == 0 ? null : Player(player), userAvatar = new UserAvatar() };
        foreach (var field in typeof(UserDataAll).GetFields().Where(static it => it.FieldType.IsArray))
        {
            var records = Array.CreateInstance(field.FieldType.GetElementType()!, count);
            if (count > 0) records.SetValue(Name(Activator.CreateInstance(field.FieldType.GetElementType()!)!), 0);
            field.SetValue(set, records);
        }

        return set;
    }

    /// <summary>Some kinds are filed by a text.</summary>
    private static object Name(object record)
    {
        // Records without their text would be dropped and leave a map empty. Constants are skipped
        // because they cannot be set.
        foreach (var field in record.GetType().GetFields().Where(static it => !it.IsLiteral && it.FieldType == typeof(string))) field.SetValue(record, "any");
        // Must follow the loop, which has just written "any" here; this text has to name a member
        // of the enum.
        if (record is UserOneTimeBehavior behavior) behavior.oneTimeBehaviorType = nameof(OneTimeBehaviorType.challenge_live_character_force_release);
        return record;
    }

    /// <summary>
    /// The field behind an auto property is named like "&lt;CardMap&gt;k__BackingField", which
    /// splits into three parts, and the middle one is the property. A name such as "unitMap" has
    /// one part and is used as it is. The values are the live maps and not copies, which the
    /// comparison by reference relies on.
    /// </summary>
    private Dictionary<string, object?> Maps() => typeof(UserDataManager)
        .GetFields(System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)
        .Where(static it => it.FieldType.Name.StartsWith("Dictionary", StringComparison.Ordinal) && it.Name != "temporaryCacheMap")
        .ToDictionary(static it => it.Name.Split('<', '>') is [_, var property, _] ? property : it.Name, it => it.GetValue(user));
}
