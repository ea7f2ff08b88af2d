namespace Velmo;

/// <summary>Counts what players do, by events with short names. They end in the log of this machine.</summary>
public sealed partial class AdjustManager : SingletonComponent<AdjustManager>
{
    /// <summary>Told of each event with all that goes along.</summary>
    internal event Action<string, IReadOnlyDictionary<string, string>>? Tracked;

    public void TrackEvent(string eventName, string? key = null, string? value = null) =>
        TrackEvent(eventName, key is null ? [] : new Dictionary<string, string> { [key] = value ?? "" });

    /// <summary>Before the player's data are there, nothing is counted.</summary>
    public void TrackEvent(string eventName, Dictionary<string, string> param)
    {
        if (!UserDataManager.ExistsInstance || UserDataManager.Instance.information?.userRegistration is not { } player) return;
        var all = new Dictionary<string, string> { [KEY_USER_ID] = FormattableString.Invariant($"{player.userId}") };
        foreach ((string key, string value) in param) all[key] = value;
        Log.Info($"Event {eventName}: {string.Join(", ", all.Select(static it => $"{it.Key} {it.Value}"))}");
        Safely.Run(() => Tracked?.Invoke(eventName, all));
    }
}
