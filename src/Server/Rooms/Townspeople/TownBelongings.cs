/*
 * Turns one person's columns into the text tables of a player page. PageOf has CardOf pick a card
 * for each singer and CardLine work out what the person's level makes of it; the other columns are
 * copied as they stand. Neither dice nor clock take part, so the same line and tables give the
 * same page.
 */
namespace Velmo.Server.Rooms;

/// <summary>What a line of people.txt means in cards, decks, clothes and honors.</summary>
internal static class TownBelongings
{
    private const int RareFrom = 40;

    public static PlayerPage PageOf(TownPerson person, MaserDataAll tables)
    {
        int level = person.Number("level");
        // A singer without a card drops out and shortens the deck; an entry that is no number
        // throws. The first card is written twice below, as leader and as member1.
        MasterCard[] deck = [.. person["singers"].Split(',').Select(int.Parse).Select(singer => CardOf(tables, singer, level)).OfType<MasterCard>()];
        string cards = string.Join('\n', deck.Select(card => CardLine(tables, card, level)));
        return new PlayerPage(person.Name, $"""
            userGamedata:
            rank
            {person["rank"]}

            userCards:
            cardId | level | skillLevel | specialTrainingStatus | defaultImage
            {cards}

            userDecks:
            deckId | leader | member1 | member2 | member3 | member4 | member5
            1 | {string.Join(" | ", deck.Take(1).Concat(deck).Select(card => card.id))}

            userHonors:
            honorId | level | obtainedAt
            {person["honor"]} | 1 | -30d

            userProfile:
            honorId1 | honorLevel1
            {person["honor"]} | 1

            userAvatar:
            avatarCostumeId | avatarSkinColorId
            {person["outfit"]} | {person["skin"]}
            """);
    }

    /// <summary>Whoever has come far has found the rare one.</summary>
    private static MasterCard? CardOf(MaserDataAll tables, int singer, int level)
    {
        // Negating the rarity turns the order round: level 40 gets the highest, level 39 the
        // lowest.
        IOrderedEnumerable<MasterCard> own = (tables.cards ?? []).Where(card => card.characterId == singer).OrderBy(card => level >= RareFrom ? -card.rarity : card.rarity);
        return own.ThenBy(card => card.id).FirstOrDefault();
    }

    private static string CardLine(MaserDataAll tables, MasterCard card, int level)
    {
        MasterCardRarity? caps = tables.cardRarities?.FirstOrDefault(row => row.rarity == card.rarity);
        int highest = caps?.maxLevel ?? 1;
        // If the rarity can be trained and its caps are 50 and 60, level 50 stays untrained, 55 is
        // trained and keeps 55, and 70 is written as 60.
        bool isTrained = level > highest && caps?.ValidSpecialTraining == true;
        if (isTrained) highest = caps!.trainingMaxLevel;
        string training = isTrained
            ? $"{UserCard.SPECIAL_TRAINING_DONE} | {UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING}"
            : $"{UserCard.SPECIAL_TRAINING_DO_NOTHING} | {UserCard.DEFAULT_IMAGE_ORIGINAL}";
        return $"{card.id} | {Math.Min(level, highest)} | {1 + (level / 20)} | {training}";
    }
}
