/*
 * Builds the multi live view of a song from the player's stored music settings and default music
 * type, and reads the vocal from that view.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The party's song as this player hears it.</summary>
public static class MultiLiveSong
{
    public static MusicViewDataBase CreateView(MasterMusicAll song) => new(
        song, UserMusicResult.MUSIC_PLAY_TYPE_MULTI, MultiLiveUtility.GetLiveType(), MusicSettingDataList.LoadFromStorage(),
        ApplicationLocalSettings.LoadFromStorage().DefaultMusicType);

    public static MasterMusicVocal? FindVocal(MasterMusicAll song) => CreateView(song).MasterMusicVocal;
}
