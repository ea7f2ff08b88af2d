namespace Velmo;

/// <summary>By what a list of cards was last filtered and sorted. The direction stays until the program ends; all else is kept on the device.</summary>
public sealed class CardListSettings(
    Func<ApplicationLocalSettings, SortFilterSettingData?> read, Action<ApplicationLocalSettings, SortFilterSettingData> write)
{
    private bool isAscending;

    public SortFilterSettingData Load()
    {
        SortFilterSettingData settings = read(ApplicationLocalSettings.LoadFromStorage()) ?? new();
        settings.SortOrderByAsc = isAscending;
        return settings;
    }

    public void Save(SortFilterSettingData settings)
    {
        isAscending = settings.SortOrderByAsc;
        ApplicationLocalSettings.Change(local => write(local, settings));
    }
}
