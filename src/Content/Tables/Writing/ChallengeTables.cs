/*
 * Builds the five tables of challenge lives, with rows for each singer of TraitsReader. Write
 * walks through the singers in the order of their numbers and has Stage, Extra and Reward make the
 * rows that carry prizes. Conditions and resource boxes are registered in the book while the rows
 * are made, and the rows keep just the numbers that come back. Row numbers are built from the
 * singer's number, so adding a singer leaves those of the others as they are.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content;

/// <summary>Challenge lives: who can be chosen, the slots of the team, the stages to climb.</summary>
internal static class ChallengeTables
{
    /// <summary>
    /// Stages with a row of their own; the extra row begins right behind them, at 21.
    /// </summary>
    private const int Stages = 20;
    private const int LastStage = 100;

    /// <summary>
    /// Singer rank that opens each slot, from the first to the fourth. The length also decides how
    /// many slots there are; the row numbers have room for ten.
    /// </summary>
    private static readonly int[] SlotRanks = [1, 3, 6, 10];

    public static void Write(TableBook book)
    {
        // Sorted, so that the order of the rows does not hang on how the dictionary lists its
        // values.
        Traits[] people = [.. TraitsReader.All.Values.OrderBy(person => person.Id)];
        // Either condition is enough by the names of the columns: ten songs as leader, or the free
        // first choice. The second sentence is the same for everybody, but the singer's number
        // keeps the conditions apart.
        book.Data.challengeLiveCharacters =
        [
            .. people.Select(person => new MasterChallengeLiveCharacter
            {
                id = person.Id,
                characterId = person.Id,
                releaseConditionId = book.Conditions.Add(ReleaseConditionType.character_live_usage_leader,
                    $"Play 10 songs led by {person.FullName}.", person.Id, 0, 10),
                orReleaseConditionId = book.Conditions.Add(ReleaseConditionType.challenge_live_character_force_release,
                    "Choose your first singer for a challenge.", person.Id),
            }),
        ];
        book.Data.challengeLiveDecks =
        [
            .. from person in people
               from slot in Enumerable.Range(0, SlotRanks.Length)
               select new MasterChallengeLiveDeck
               {
                   // Slots count from 0 but their numbers from 1: singer 3 has 31 to 34.
                   id = (person.Id * 10) + slot + 1,
                   characterId = person.Id,
                   releaseConditionId = book.Conditions.Add(
                       ReleaseConditionType.character_rank,
                       $"Bring {person.FullName} to singer rank {SlotRanks[slot]}.", person.Id, SlotRanks[slot]),
                   cardLimit = 1,
               },
        ];
        book.Data.challengeLiveStages =
        [
            .. from person in people from rank in Enumerable.Range(1, Stages) select Stage(person.Id, rank, book),
        ];
        book.Data.challengeLiveStageExs = [.. people.Select(person => Extra(person.Id, book))];
        book.Data.challengeLiveHighScoreRewards =
        [
            .. from person in people from step in Enumerable.Range(1, 10) select Reward(person.Id, step, book),
        ];
    }

    /// <summary>
    /// Points rise by 250 a stage, from 1000 at the first to 5750 at the twentieth, and the prize
    /// is as many of material 15 as the rank says.
    /// </summary>
    private static MasterChallengeLiveStage Stage(int character, int rank, TableBook book) => new()
    {
        id = (character * 1000) + rank,
        characterId = character,
        rank = rank,
        name = FormattableString.Invariant($"Stage {rank}"),
        nextStageChallengePoint = 1000 + (250 * (rank - 1)),
        completeStageResourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_CHALLENGE_LIVE_STAGE, new Amount("material", 15, rank)),
        completeStageCharacterExp = 5,
    };

    /// <summary>
    /// One row stands for the whole range from 21 to 100, so price and prize stay level there. Its
    /// 6000 points are the next step after the 5750 of stage 20; change them together.
    /// </summary>
    private static MasterChallengeLiveStageEx Extra(int character, TableBook book) => new()
    {
        id = character,
        characterId = character,
        fromRank = Stages + 1,
        toRank = LastStage,
        name = "Extra stage",
        nextStageChallengePoint = 6000,
        completeStageResourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_CHALLENGE_LIVE_STAGE_EX, new Amount("material", 16, 1)),
        completeStageCharacterExp = 10,
    };

    /// <summary>
    /// Score and jewels grow in step: 50,000 points bring 10 jewels, 500,000 bring 100. The ten
    /// steps together make 550 jewels.
    /// </summary>
    private static MasterChallengeLiveHighScoreReward Reward(int character, int step, TableBook book) => new()
    {
        id = (character * 100) + step,
        characterId = character,
        highScore = 50_000 * step,
        resourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_CHALLENGE_HIGH_SCORE, new Amount("jewel", 0, 10 * step)),
    };
}
