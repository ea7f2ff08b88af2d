/*
 * Turns what has happened to a player into mission progress and records the missions achieved by
 * it. Count, Raise and CountCollection name a mission type; the first Change looks up the missions
 * that ask for it in the tables and picks the player's counter, and the second moves that counter
 * and adds a status for each step now reached. AddLivePoints finds its own steps and goes straight
 * to the second Change. All of it writes into the player's data, which the stories and conditions
 * of this class share.
 */
namespace Velmo.Server;

/// <summary>Missions: handlers name what has happened, and all missions that count it go on, of whatever kind they are.</summary>
internal sealed partial class Progress
{
    /// <summary>
    /// The same object as the player's, not a copy: what is assigned to its fields here changes the
    /// player. It is taken once, at construction.
    /// </summary>
    private readonly UserDataAll data = player.Data;

    /// <summary>Something has happened again.</summary>
    /// <param name="type">What missions call it.</param>
    /// <param name="character">Who has done it, for the missions of characters.</param>
    public void Count(string type, int character = 0) => Change(type, character, before => before + 1);

    /// <summary>Something stands at least this high now.</summary>
    public void Raise(string type, int to, int character = 0) => Change(type, character, before => Math.Max(before, to));

    /// <summary>Counts what the player has of a character.</summary>
    public void CountCollection(int character)
    {
        // An id that the tables don't know gives null, which equals no character, so such a card
        // is left out instead of failing.
        int cards = data.userCards!.Count(own => tables.cards!.GetValueOrDefault(own.cardId)?.characterId == character);
        int stamps = data.userStamps!.Count(own => tables.stamps!.GetValueOrDefault(own.stampId)?.CharacterIds.Contains(character) == true);
        int costumes = data.userCostume3dStatuses!.Count(own => own.Status == CostumeStatus.available && tables.costume3ds!.GetValueOrDefault(own.costume3dId)?.characterId == character);
        // The totals are counted afresh and raised, not added, so calling this again changes
        // nothing unless the player has more.
        Raise(MasterCharacterMission.COLLECT_CARD, cards, character);
        Raise(MasterCharacterMission.COLLECT_STAMP, stamps, character);
        Raise(MasterCharacterMission.COLLECT_COSTUME_3D, costumes, character);
    }

    /// <summary>Counts what a player brings along on the first day.</summary>
    public void Begin()
    {
        Raise(MasterNormalMission.FINISH_TUTORIAL, 1);
        Raise(nameof(HonorMissionType.player_rank), player.Gamedata.rank);
        foreach (int character in tables.gameCharacters!.Keys) CountCollection(character);
    }

    /// <summary>Adds live points to the season that is running.</summary>
    public void AddLivePoints(int points, long now)
    {
        // The start belongs to a season, the end no longer does. Between seasons the points are
        // dropped.
        if (tables.liveMissionPeriods!.Values.FirstOrDefault(period => period.startAt <= now && now < period.endAt) is not { } period) return;
        UserLiveMission own = Belongings.Own(ref data.userLiveMissions, own => own.liveMissionPeriodId == period.id, () => new()
        {
            userId = player.Id, liveMissionPeriodId = period.id, liveMissionStatus = UserLiveMission.LIVE_MISSION_STATUS_FREE,
        });

        // Without the pass its prizes are out of reach.
        bool hasPass = own.liveMissionStatus == UserLiveMission.LIVE_MISSION_STATUS_PREMIUM;
        // Points count in full without the pass too. With 500 points, a premium step at 300 is
        // achieved by the next call after the status has become premium, because steps are
        // compared with the whole total.
        var steps = Steps(
            tables.liveMissions, row => row.liveMissionPeriodId == period.id && (hasPass || row.liveMissionType == MasterLiveMission.LIVE_MISSION_TYPE_FREE),
            static row => (row.id, row.requirement));
        Change(UserMissionStatus.MISSION_TYPE_LIVE_MISSION, steps, own, before => before + points);
    }

    /// <summary>A counter begins with the first thing that a mission asks for.</summary>
    private void Change(string type, int character, Func<int, int> change)
    {
        // A character's event moves character missions alone; the three kinds below see only
        // events without one.
        if (character != 0)
        {
            if (Steps(tables.characterMissions, row => row.characterId == character && row.characterMissionType == type, static row => (row.id, row.requirement)) is [_, ..] own)
                Change(UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION, own, Belongings.Own(
                    ref data.userCharacterMissions, own => own.characterId == character && own.characterMissionType == type,
                    () => new() { userId = player.Id, characterId = character, characterMissionType = type }), change);
            return;
        }

        // No else between these three: one event may move a counter of each kind.
        if (Steps(tables.normalMissions, row => row.normalMissionType == type, static row => (row.id, row.requirement)) is [_, ..] normal)
            Change(UserMissionStatus.MISSION_TYPE_NORMAL_MISSION, normal, Belongings.Own(
                ref data.userNormalMissions, own => own.normalMissionType == type, () => new() { userId = player.Id, normalMissionType = type }), change);
        if (Steps(tables.beginnerMissions, row => row.beginnerMissionType == type, static row => (row.id, row.requirement)) is [_, ..] first)
            Change(UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION, first, Belongings.Own(
                ref data.userBeginnerMissions, own => own.beginnerMissionType == type, () => new() { userId = player.Id, beginnerMissionType = type }), change);
        if (Steps(tables.honorMissions, row => row.honorMissionType == type, static row => (row.id, row.requirement)) is [_, ..] honor)
            Change(UserMissionStatus.MISSION_TYPE_HONOR_MISSION, honor, Belongings.Own(
                ref data.userHonorMissions, own => own.honorMissionType == type, () => new() { userId = player.Id, honorMissionType = type }), change);
    }

    private static (int Id, int Requirement)[] Steps<T>(Dictionary<int, T>? missions, Func<T, bool> counts, Func<T, (int, int)> step) =>
        [.. missions!.Values.Where(counts).Select(step)];

    /// <summary>
    /// With steps at 1, 5 and 10 and the first achieved, going from 4 to 5 adds the second alone; a
    /// jump from 0 to 5 adds both.
    /// </summary>
    private void Change(string kind, (int Id, int Requirement)[] steps, IMissionCounter own, Func<int, int> change)
    {
        own.Progress = change(own.Progress);
        // Ids are compared together with the kind, since each kind has a table of its own. A
        // status already held is never added twice.
        UserMissionStatus[] achieved =
        [
            .. from step in steps
               where step.Requirement <= own.Progress && !data.userMissionStatuses!.Any(status => status.missionId == step.Id && status.missionType == kind)
               select new UserMissionStatus
               {
                   userId = player.Id, missionType = kind, missionId = step.Id, missionStatus = UserMissionStatus.MISSION_STATUS_ACHIEVED,
               },
        ];
        // Appended, so that a second change before the list is emptied keeps what the first
        // achieved. Even with nothing new, null becomes an empty list.
        own.Achieved = [.. own.Achieved ?? [], .. achieved.Select(static status => status.missionId)];
        if (achieved.Length == 0) return;
        data.userMissionStatuses = [.. data.userMissionStatuses!, .. achieved];
        // Only the list of news is emptied; the statuses stay, and keep the steps from being
        // achieved again.
        player.TellOnce(() => own.Achieved = []);
    }
}
