namespace Velmo.Server;

/// <summary>The one place where handlers tell what a player has done or reached. The tables decide what that opens and achieves.</summary>
internal sealed partial class Progress(Player player, CachedMaserDataAll tables, long now)
{
    /// <summary>Whether the player has met a condition. 0 asks for nothing.</summary>
    public bool HasMet(int condition) => HasMet(data, condition);

    public static bool HasMet(UserDataAll data, int condition) =>
        condition == 0 || data.userReleaseConditions!.Any(own => own.releaseConditionId == condition);

    /// <summary>Meets each condition of this kind that asks for no more.</summary>
    /// <param name="id">Of the song, unit or character that the condition is about.</param>
    /// <param name="formerLevel">What asks for no more than this is no news.</param>
    public void Reach(ReleaseConditionType type, int id = 0, int level = 0, int quantity = 0, int formerLevel = -1)
    {
        MasterReleaseCondition[] met =
        [
            .. from condition in tables.releaseConditions!.Values
               where condition.ReleaseConditionType == type && condition.releaseConditionTypeId == id
                   && condition.releaseConditionTypeLevel <= level && condition.releaseConditionTypeQuantity <= quantity
                   && !HasMet(condition.id)
               select condition,
        ];
        if (met.Length == 0) return;
        data.userReleaseConditions = [.. data.userReleaseConditions!, .. met.Select(Met)];
        data.newReleaseConditions = [.. data.newReleaseConditions ?? [], .. met.Where(condition => condition.releaseConditionTypeLevel > formerLevel).Select(Met)];
        player.TellOnce(() => data.newReleaseConditions = null);
        Open([.. met.Select(static condition => condition.id)]);

        UserReleaseCondition Met(MasterReleaseCondition condition) => new() { userId = player.Id, releaseConditionId = condition.id };
    }

    /// <summary>Something to wear has been got, or the tailor sells more.</summary>
    public void SortClothes() => Clothes.Sort(data, tables.costume3ds!.Values, tables.costume3dShopItems!.Values, now);

    private void Open(HashSet<int> met)
    {
        if (tables.costume3dShopItems!.Values.Any(offer => met.Contains(offer.releaseConditionId))) SortClothes();
        foreach (MasterMusicDifficulty chart in tables.musicDifficulties!.Values.Where(chart => met.Contains(chart.releaseConditionId)))
            if (data.userMusics!.FirstOrDefault(own => own.musicId == chart.musicId) is { } music)
                music.userMusicDifficultyStatuses!.First(own => own.musicDifficulty == chart.musicDifficulty).musicDifficultyStatus =
                    nameof(MusicDifficultyStatus.available);

        foreach (MasterArea area in tables.areas!.Values.Where(area => met.Contains(area.releaseConditionId)))
            if (data.userAreas!.FirstOrDefault(own => own.areaId == area.id)?.userAreaStatus is { } status) status.status = UserAreaStatus.AREA_STATUS_RELEASED;
        Shelves.Arrange(data, tables);

        // An episode may wait for more than one condition.
        Tell(topic => topic.topicType != MasterTopic.TOPICTYPE_UNIT_STORY_EPISODE && met.Contains(topic.releaseConditionId));
        OpenEpisodes();
    }
}
