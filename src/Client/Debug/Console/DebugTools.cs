using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>Q takes a picture of the screen, unless it plays a lane or writes a letter.</summary>
public sealed class DebugTools : Component
{
    private static DebugTools? instance;

    public static DebugTools Create()
    {
        if (instance.IsAlive()) return instance;
        var holder = new SceneObject(nameof(DebugTools));
        holder.OutliveScenes();
        return instance = holder.AddComponent<DebugTools>();
    }

    /// <summary>Names the second picture of a second with a number behind it.</summary>
    internal static string FindFree(string folder, DateTime now)
    {
        string name = Path.Join(folder, now.ToString("yyyy-MM-dd_HH-mm-ss", CultureInfo.InvariantCulture)), path = $"{name}.png";
        for (int number = 2; File.Exists(path); number++) path = FormattableString.Invariant($"{name}_{number}.png");
        return path;
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Q) && !Input.LaneKeys.IsOn) StartRoutine(TakePicture());
    }

    private static IEnumerator TakePicture()
    {
        yield return Wait.EndOfFrame;
        string pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures);
        string path = FindFree(pictures.Length > 0 ? pictures : Folders.Persistent, DateTime.Now);
        Screenshot.Save(path);
        Log.Info($"The picture lies in {path}");
    }
}
