namespace Velmo;

/// <summary>The last choice of a music select, whichever kind of live it was made for. Made when it is needed, and not kept.</summary>
public sealed class MusicSelectLastFreeLiveConfig
{
    public MusicSelectLastFreeLiveConfig()
    {
        SettingDataConfig = ApplicationLocalSettings.LoadFromStorage().MusicSelectLastFreeLiveSettingConfig
            ?? ApplicationLocalSettings.SetupMusicSelectLastSettingData();
    }

    public MusicSelectLastSettingData SettingDataConfig { get; set; }

    public void Save()
    {
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        settings.MusicSelectLastFreeLiveSettingConfig = SettingDataConfig;
        ApplicationLocalSettings.SaveToStorage(settings);
    }
}
