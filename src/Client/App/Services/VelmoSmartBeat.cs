namespace Velmo;

/// <summary>Knows whose game it is when something breaks. Its reports end in the log of this machine, and never hold a name.</summary>
public sealed class VelmoSmartBeat : Component
{
    private static VelmoSmartBeat? instance;

    public static VelmoSmartBeat Instance => instance.IsAlive() ? instance : instance = Create();

    /// <summary>Both empty before a login.</summary>
    public (string Id, string Name) Player { get; private set; } = ("", "");

    public void Setup(string userId = "", string userName = "") => Player = (userId, userName);

    /// <summary>Reports something that is no error of the program, such as a lost room.</summary>
    /// <param name="details">What was going on, a line for each fact.</param>
    public void HandleCustomLog(string message, IEnumerable<string>? details = null) =>
        Log.Info(string.Join('\n', [message, .. details ?? [], $"userId {Player.Id}"]));

    private static VelmoSmartBeat Create()
    {
        var holder = new SceneObject(nameof(VelmoSmartBeat));
        holder.OutliveScenes();
        return holder.AddComponent<VelmoSmartBeat>();
    }
}
