/*
 * Builds the character missions and live missions and sets the goal of the special beginner
 * missions. Write runs it all and reads cards, card episodes, beginner missions and live mission
 * periods from book.Data, so these must be filled before the call. Mission and StoriesOf make rows
 * without a number, which Write hands out after sorting. Step works out its own number from the
 * period and puts its prize into book.Boxes on the way.
 */
using System.Globalization;
using Velmo.Content.Drawing;

namespace Velmo.Content;

/// <summary>Missions with many steps.</summary>
internal static class MissionTables
{
    /// <summary>
    /// In a sentence, {0} is the requirement and {1} the full name. A step of 1 has an entry of its
    /// own because its wording is singular. A step added here shifts the numbers of the missions
    /// after it.
    /// </summary>
    private static readonly (string Type, int[] Steps, string Sentence)[] CharacterMissions =
    [
        (MasterCharacterMission.PLAY_LIVE, [1], "Play a song with {1} in your deck."),
        (MasterCharacterMission.PLAY_LIVE, [10, 30, 50, 100], "Play {0} songs with {1} in your deck."),
        (MasterCharacterMission.LIVE_CLEAR, [1], "Clear a song led by {1}."),
        (MasterCharacterMission.LIVE_CLEAR, [10, 30, 50, 100], "Clear {0} songs led by {1}."),
        (MasterCharacterMission.COLLECT_STAMP, [1], "Own the stamp of {1}."),
    ];

    public static void Write(TableBook book)
    {
        // Players keep the numbers of their missions: what came later stands last.
        Traits[] people = [.. TraitsReader.All.Values.OrderBy(static person => person.Id)];
        // OrderBy is stable, so people who share a turn keep the order of the three blocks: first
        // the missions of the table, then stories, then town talk. Numbers are given after the
        // sort, from 1 without gaps.
        book.Data.characterMissions =
        [
            .. people.SelectMany(static person => CharacterMissions.SelectMany(mission => mission.Steps, (mission, step) => Mission(person, mission.Type, step, mission.Sentence)))
                .Concat(people.SelectMany(person => StoriesOf(person, book)))
                .Concat(people.Select(static person => Mission(person, MasterCharacterMission.READ_AREA_TALK, 1, "Listen to {1} in town.")))
                .OrderBy(static mission => CharacterTables.TurnOf(mission.characterId))
                .Select(static (mission, i) => { mission.id = i + 1; return mission; }),
        ];
        CountFirstSteps(book.Data.beginnerMissions!);
        book.Data.liveMissions =
        [
            .. from period in book.Data.liveMissionPeriods!
               from step in Enumerable.Range(1, 20)
               select Step(period.id, step, book),
        ];
    }

    private static MasterCharacterMission Mission(Traits person, string type, int requirement, string sentence) => new()
    {
        characterId = person.Id,
        characterMissionType = type,
        requirement = requirement,
        sentence = string.Format(CultureInfo.InvariantCulture, sentence, requirement, person.FullName),
    };

    /// <summary>Only some singers have cards with stories.</summary>
    private static IEnumerable<MasterCharacterMission> StoriesOf(Traits person, TableBook book)
    {
        // Episodes name their card but not the person, so the person's card numbers are gathered
        // first.
        HashSet<int> cards = [.. book.Data.cards!.Where(card => card.characterId == person.Id).Select(static card => card.id)];
        int episodes = book.Data.cardEpisodes!.Count(row => cards.Contains(row.cardId));
        // Without this, the second mission would ask for 0 stories.
        if (episodes == 0) yield break;
        yield return Mission(person, MasterCharacterMission.READ_EPISODE, 1, "Read a card's story about {1}.");
        yield return Mission(person, MasterCharacterMission.READ_EPISODE, episodes, "Read {0} cards' stories about {1}.");
    }

    /// <summary>The last of them is achieved with the rewards of all others.</summary>
    private static void CountFirstSteps(MasterBeginnerMission[] missions)
    {
        // Changes the loaded rows in place. With 10 missions the goal becomes 9, as the special
        // one does not count itself.
        foreach (MasterBeginnerMission last in missions.Where(mission => mission.beginnerMissionCategory == MasterBeginnerMission.MISSION_CATEGORY_SPECIAL))
            last.requirement = missions.Length - 1;
    }

    /// <summary>The even numbers belong to rewards for those with a pass, which nothing in the game leads to.</summary>
    private static MasterLiveMission Step(int period, int step, TableBook book)
    {
        // Period 3 runs from 301 for step 1 to 339 for step 20, so periods cannot overlap.
        int id = (period * 100) + (step * 2) - 1;
        // Steps 5, 10, 15 and 20 give jewels; step 3 gives 3000 coins.
        Amount prize = step % 5 == 0 ? new Amount("jewel", 0, 50) : new Amount("coin", 0, 1000 * step);
        return new MasterLiveMission
        {
            id = id, liveMissionPeriodId = period, liveMissionType = MasterLiveMission.LIVE_MISSION_TYPE_FREE, requirement = 500 * step,
            sentence = FormattableString.Invariant($"Gather {500 * step:N0} live points."),
            rewards =
            [
                new MasterMissionReward
                {
                    // A mission has a single reward here, so the reward can share its number.
                    id = id, missionType = "live_mission", missionId = id, seq = 1,
                    resourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_MISSION_REWARD, prize),
                },
            ],
        };
    }
}
