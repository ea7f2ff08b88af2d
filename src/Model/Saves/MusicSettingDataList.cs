namespace Velmo;

/// <summary>What the player has chosen for single songs, by the song's id.</summary>
[MessagePackObject(true)]
public sealed class MusicSettingDataList
{
    private static readonly HeldRecord<MusicSettingDataList> cache = new();

    public Dictionary<int, MusicSettingData?>? MusicSettings { get; set; }

    /// <summary>The settings that everyone shares until the next save.</summary>
    public static MusicSettingDataList LoadFromStorage() => cache.Load();

    public static void SaveToStorage(MusicSettingDataList data) => cache.Save(data);

    /// <summary>Changes one song and saves, with all that others have changed since the caller last looked.</summary>
    public static void Change(int musicId, Action<MusicSettingData> change)
    {
        MusicSettingDataList current = LoadFromStorage();
        change(current.GetSettingData(musicId));
        SaveToStorage(current);
    }

    /// <summary>The settings of a song; new ones are kept with the list, and written with the next save.</summary>
    public MusicSettingData GetSettingData(int musicId)
    {
        MusicSettings ??= [];
        if (MusicSettings.GetValueOrDefault(musicId) is { } known) return known;
        var made = new MusicSettingData();
        MusicSettings[musicId] = made;
        return made;
    }
}
