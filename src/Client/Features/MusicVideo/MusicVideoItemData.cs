namespace Velmo;

/// <summary>The songs that can be watched.</summary>
public static class MusicVideoItemData
{
    /// <summary>Whoever the player likes best sings. What was chosen for playing a song stays as it is.</summary>
    public static MusicViewDataBase[] Create(MusicTag tag, MusicVideoSortKey sortKey, DefaultMusicType defaultMusicType)
    {
        MasterDataManager master = MasterDataManager.Instance;
        MusicSettingDataList settings = MusicSettingDataList.LoadFromStorage();
        IEnumerable<MusicViewDataBase> songs = (master.GetMasterMusicTags(tag) ?? [])
            .Select(it => master.GetMasterMusicAll(it.musicId)).OfType<MasterMusicAll>().Where(static song => song.haveMV).Select(Create);
        return [.. sortKey == MusicVideoSortKey.DeliveryOrder ? songs.OrderBy(static song => song.PublishedAt) : songs];

        MusicViewDataBase Create(MasterMusicAll song)
        {
            var data = new MusicViewDataBase(song, UserMusicResult.MUSIC_PLAY_TYPE_SOLO, MasterPlayLevelScore.LIVE_TYPE_SOLO, settings, defaultMusicType);
            data.SetMasterMusicVocal(MusicUtility.GetMasterMusicVocal(song, defaultMusicType)?.id ?? 0);
            return data;
        }
    }
}
