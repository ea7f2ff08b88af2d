namespace Velmo.Server;

/// <summary>Missions: handlers name what has happened, and all missions that count it go on, of whatever kind they are.</summary>
internal sealed partial class Progress
{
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
        int cards = data.userCards!.Count(own => tables.cards!.GetValueOrDefault(own.cardId)?.characterId == character);
        int stamps = data.userStamps!.Count(own => tables.stamps!.GetValueOrDefault(own.stampId)?.CharacterIds.Contains(character) == true);
        int costumes = data.userCostume3dStatuses!.Count(own => own.Status == CostumeStatus.available && tables.costume3ds!.GetValueOrDefault(own.costume3dId)?.characterId == character);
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
        if (tables.liveMissionPeriods!.Values.FirstOrDefault(period => period.startAt <= now && now < period.endAt) is not { } period) return;
        UserLiveMission own = Belongings.Own(ref data.userLiveMissions, own => own.liveMissionPeriodId == period.id, () => new()
        {
            userId = player.Id, liveMissionPeriodId = period.id, liveMissionStatus = UserLiveMission.LIVE_MISSION_STATUS_FREE,
        });
        own.progress += points;

        // Without the pass its prizes are out of reach.
        bool hasPass = own.liveMissionStatus == UserLiveMission.LIVE_MISSION_STATUS_PREMIUM;
        IEnumerable<(int, int)> steps =
            from row in tables.liveMissions!.Values
            where row.liveMissionPeriodId == period.id && (hasPass || row.liveMissionType == MasterLiveMission.LIVE_MISSION_TYPE_FREE)
            select (row.id, row.requirement);
        if (Achieve(UserMissionStatus.MISSION_TYPE_LIVE_MISSION, steps, own.progress + own.paidProgress, ref own.achievedMissionIds))
            player.TellOnce(() => own.achievedMissionIds = []);
    }

    private void Change(string type, int character, Func<int, int> change)
    {
        if (character != 0)
        {
            ChangeCharacter(type, character, change);
            return;
        }

        if (Steps(tables.normalMissions, row => row.normalMissionType == type, row => (row.id, row.requirement)) is [_, ..] normal)
        {
            UserNormalMission own = Belongings.Own(
                ref data.userNormalMissions, own => own.normalMissionType == type, () => new() { userId = player.Id, normalMissionType = type });
            own.progress = change(own.progress);
            if (Achieve(UserMissionStatus.MISSION_TYPE_NORMAL_MISSION, normal, own.progress, ref own.achievedMissionIds))
                player.TellOnce(() => own.achievedMissionIds = []);
        }

        if (Steps(tables.beginnerMissions, row => row.beginnerMissionType == type, row => (row.id, row.requirement)) is [_, ..] first)
        {
            UserBeginnerMission own = Belongings.Own(
                ref data.userBeginnerMissions, own => own.beginnerMissionType == type, () => new() { userId = player.Id, beginnerMissionType = type });
            own.progress = change(own.progress);
            if (Achieve(UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION, first, own.progress, ref own.achievedMissionIds))
                player.TellOnce(() => own.achievedMissionIds = []);
        }

        if (Steps(tables.honorMissions, row => row.honorMissionType == type, row => (row.id, row.requirement)) is [_, ..] honor)
        {
            UserHonorMission own = Belongings.Own(
                ref data.userHonorMissions, own => own.honorMissionType == type, () => new() { userId = player.Id, honorMissionType = type });
            own.progress = change(own.progress);
            if (Achieve(UserMissionStatus.MISSION_TYPE_HONOR_MISSION, honor, own.progress, ref own.achievedMissionIds))
                player.TellOnce(() => own.achievedMissionIds = []);
        }
    }

    private void ChangeCharacter(string type, int character, Func<int, int> change)
    {
        if (Steps(tables.characterMissions, row => row.characterId == character && row.characterMissionType == type, row => (row.id, row.requirement))
            is not [_, ..] steps) return;
        UserCharacterMission own = Belongings.Own(
            ref data.userCharacterMissions,
            own => own.characterId == character && own.characterMissionType == type,
            () => new() { userId = player.Id, characterId = character, characterMissionType = type });
        own.progress = change(own.progress);
        if (Achieve(UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION, steps, own.progress, ref own.achievedMissionIds))
            player.TellOnce(() => own.achievedMissionIds = []);
    }

    private static (int Id, int Requirement)[] Steps<T>(Dictionary<int, T>? missions, Func<T, bool> counts, Func<T, (int, int)> step) =>
        [.. missions!.Values.Where(counts).Select(step)];

    /// <param name="told">What this very call has achieved.</param>
    /// <returns>Whether anything is achieved now that was not before.</returns>
    private bool Achieve(string kind, IEnumerable<(int Id, int Requirement)> steps, int progress, ref int[]? told)
    {
        UserMissionStatus[] achieved =
        [
            .. from step in steps
               where step.Requirement <= progress && !data.userMissionStatuses!.Any(own => own.missionId == step.Id && own.missionType == kind)
               select new UserMissionStatus
               {
                   userId = player.Id, missionType = kind, missionId = step.Id, missionStatus = UserMissionStatus.MISSION_STATUS_ACHIEVED,
               },
        ];
        told = [.. told ?? [], .. achieved.Select(status => status.missionId)];
        if (achieved.Length > 0) data.userMissionStatuses = [.. data.userMissionStatuses!, .. achieved];
        return achieved.Length > 0;
    }
}
