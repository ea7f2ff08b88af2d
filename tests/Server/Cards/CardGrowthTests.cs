/*
 * Plays a card's growth against a test server: practice, training, skill practice, lessons and the
 * exchange of spare copies. Join and Draw give a player the card, and small helpers wrap one
 * endpoint each with that player and card. One test follows the whole way up; the other two bring
 * the card to a certain state and then list calls that must be refused without changing the
 * player's data.
 */
namespace Velmo.Server.Tests;

public sealed class CardGrowthTests : ServerTest
{
    private const int Card = TestTables.DrawnCard;

    [Fact]
    public async Task A_card_practises_to_its_cap_is_trained_and_has_a_lesson()
    {
        TestPlayer player = await Join();
        await Draw(player);
        // Two tickets take the card from level 1 to 2, its first cap. Training is possible only
        // there, and raises the cap to 3 for the next practice.
        UpdateExpResult practised = (await Practise(player, 2))!.updateExpResult!;
        Assert.Equal((1, 2, 150), (practised.beforeLevel, practised.afterLevel, practised.afterTotalExp));
        Assert.NotNull(await Train(player));
        Assert.Equal(3, (await Practise(player, 2))!.updateExpResult!.afterLevel);
        Assert.Equal(2, (await PractiseSkill(player, new UserResource(9, "material", 0, 3)))!.updateExpResult!.afterLevel);

        UserCardMasterLessonResponse lesson = (await Teach(player))!;
        Assert.Equal(["stamp", "stamp"], lesson.obtainedRewards!.Select(reward => reward.resourceType));
        UserDataAll data = await player.Data();
        UserCard own = data.userCards!.Single(own => own.cardId == Card);
        // The lesson raises masterRank but uses up no spare copy: the nine from the draw are still
        // there.
        Assert.Equal(("special_training", "done", 1, 9), (own.defaultImage, own.specialTrainingStatus, own.masterRank, own.duplicateCount));
        Assert.Equal(2, data.userCharacters!.Single(own => own.characterId == 1).characterRank);
        // Ten tickets less two practices of two leave 6.
        Assert.Equal((6, 7), (data.userPracticeTickets![0].quantity, data.userMaterials!.Single(own => own.materialId == 9).quantity));
    }

    [Fact]
    public async Task What_is_not_allowed_changes_nothing()
    {
        TestPlayer player = await Join();
        await Draw(player);
        // The player holds ten tickets and nine spare copies, and the card is at level 1. In the
        // case with two parts, 6 and 6 are each affordable, but 12 together are not, so costs have
        // to be summed before they are checked.
        await AreRefused(
            player,
            ("no ticket", async () => await Practise(player, 0)),
            ("fewer than none", async () => await Practise(player, -3)),
            ("more than held", async () => await Practise(player, 11)),
            ("more than held in two parts", async () => await Practise(player, 6, 6)),
            ("tickets for skills", async () => await PractiseSkill(player, new UserResource(1, "practice_ticket", 0, 1))),
            ("a material that teaches nothing", async () => await PractiseSkill(player, new UserResource(1, "material", 0, 1))),
            ("below the cap", async () => await Train(player)),
            ("a rarity without training", async () => await player.Call(Endpoints.PutUserCardSpecialTrainingAPI, new(), player.Id, 1)),
            ("a picture to come", async () => await player.Call(Endpoints.PutUserCardDefaultImageAPI, new() { defaultImage = "special_training" }, player.Id, Card)),
            ("a gap among the costs", async () => await PractiseSkill(player, null!)),
            ("another lesson's price", async () => await Teach(player, cost: 8)),
            ("as many copies as before", async () => await Exchange(player, 9)),
            ("fewer than no copies", async () => await Exchange(player, -1)),
            ("a card twice", async () => await Exchange(player, 8, 7)));

        // Takes the card to its last rank, both level caps and its skill cap. Six tickets and some
        // material 9 remain, so the refusals below come from the limits and not from an empty
        // purse.
        await Teach(player);
        await Practise(player, 2);
        await Train(player);
        await Practise(player, 2);
        await PractiseSkill(player, new UserResource(9, "material", 0, 3));
        await AreRefused(
            player,
            ("a lesson beyond the last rank", async () => await Teach(player)),
            ("a second training", async () => await Train(player)),
            ("practice at the cap", async () => await Practise(player, 1)),
            ("practice of a skill at its cap", async () => await PractiseSkill(player, new UserResource(9, "material", 0, 1))));
        await Exchange(player, 5);
        // Exchange names what is to remain: 5 of 9 gives away 4 copies, at 2 of material 1 each,
        // on top of 20.
        Assert.Equal(20 + 4 * 2, (await player.Data()).userMaterials!.Single(own => own.materialId == 1).quantity);
    }

    [Fact]
    public async Task What_is_locked_or_too_dear_changes_nothing()
    {
        TestPlayer before = await Join();
        await Draw(before);
        // Brings the card to its cap before the restart, so that the price alone can stop the
        // training.
        await Practise(before, 2);
        await Restart(static tables =>
        {
            tables.facilities![0].releaseConditionId = 2;
            // One assignment sets both prices, far above what the player owns; the changed card is
            // the last in the table.
            tables.cards![^1].specialTrainingCosts![0].cost!.quantity = tables.masterLessons![0].costs![0].quantity = 1_000_000;
        });
        // The player comes back to the restarted server with the same data.
        TestPlayer player = Return(before);
        await AreRefused(
            player,
            ("practice of skills before it is open", async () => await PractiseSkill(player, new UserResource(9, "material", 0, 1))),
            ("training with too little", async () => await Train(player)),
            ("a lesson with too little", async () => await Teach(player)));
    }

    private static Task<UserGachaResponse?> Draw(TestPlayer player) => player.Call(Endpoints.PutUserGachaAPI, null, player.Id, 1, 10);

    /// <summary>
    /// Each number becomes a cost entry of its own, so two numbers name the same ticket twice.
    /// </summary>
    private static Task<UserCardPracticeTicketResponse?> Practise(TestPlayer player, params int[] tickets) => player.Call(
        Endpoints.PostUserCardPracticeTicketAPI, new() { costs = [.. tickets.Select(count => new UserResource(1, "practice_ticket", 0, count))] }, player.Id, Card);

    private static Task<SuiteUserCommonResponse?> Train(TestPlayer player) => player.Call(Endpoints.PutUserCardSpecialTrainingAPI, new(), player.Id, Card);

    /// <summary>
    /// The cost is put into a list, so null sends a list with an empty place, not a missing list.
    /// </summary>
    private static Task<UserCardSkillPracticeMaterialResponse?> PractiseSkill(TestPlayer player, UserResource cost) =>
        player.Call(Endpoints.PostUserCardSkillPracticeMaterialAPI, new() { costs = [cost] }, player.Id, Card);

    /// <summary>
    /// 7 names the price of the lesson that the card is due; any other is refused.
    /// </summary>
    private static Task<UserCardMasterLessonResponse?> Teach(TestPlayer player, int cost = 7) =>
        player.Call(Endpoints.PostUserCardMasterLessonAPI, null, player.Id, Card, cost);

    /// <summary>
    /// The numbers are copies left afterwards, not copies handed in, and two numbers name the same
    /// card twice.
    /// </summary>
    private static Task<UserCardExchangeResponse?> Exchange(TestPlayer player, params int[] remaining) => player.Call(
        Endpoints.PutUserCardExchangeAPI, new() { userCards = [.. remaining.Select(count => new UserCard { cardId = Card, duplicateCount = count })] }, player.Id);
}
