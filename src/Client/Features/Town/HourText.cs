namespace Velmo;

/// <summary>Says what fits the hour: of "MSG_HOUR", the wording "MSG_HOUR_NIGHT" at night. Without a town it is evening there, and so it always is in Velmo worlds.</summary>
public sealed class HourText : Component
{
    private const int Morning = 5, Day = 10, Evening = 17, Night = 22;

    private string shown = "";

    /// <summary>What the four wording keys begin with.</summary>
    public string Saying { get; set; } = "";

    private static int TownHour =>
        ScreenManager.Instance.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area) is { } town && !town.IsSpiritArea(town.AreaController.CurrentAreaId)
            ? town.AreaController.AreaClock.Hour
            : Evening;

    protected override void OnEnabled() => Show();

    protected override void OnUpdate() => Show();

    private void Show()
    {
        string time = TownHour switch
        {
            >= Night or < Morning => "NIGHT",
            >= Evening => "EVENING",
            >= Day => "DAY",
            _ => "MORNING",
        };
        if (time == shown) return;
        shown = time;
        this.GetComponent<CustomText>()!.SetWordingText($"{Saying}_{time}");
    }
}
