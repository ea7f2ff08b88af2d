/*
 * Watches a party's live game from an object that outlives scene changes, and logs how far the
 * song has drifted from the room's start time. Each frame looks for the controller until it is
 * found, then waits for the chart to pass zero before playing and reporting. When the controller
 * is gone, the watcher destroys itself and disposes of its player.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>
/// Plays a party's song, and says every ten seconds how far it is behind the room's clock. Games on one machine can be compared by its own clock.
/// </summary>
public sealed class SongInStep : Component
{
    private const double TellEvery = 10;

    private MultiLiveController? controller;
    private AutoPlayer? player;
    private double nextTold;
    private bool isAutomatic;

    public static void Begin(bool isAutomatic)
    {
        var watcher = new SceneObject(nameof(SongInStep));
        watcher.OutliveScenes();
        watcher.AddComponent<SongInStep>().isAutomatic = isAutomatic;
    }

    protected override void OnUpdate()
    {
        controller ??= GameLoop.Current.Scenes.Find(nameof(EntryPoint))?.GetComponent<MultiLiveController>();
        if (controller is null) return;
        // The field still holds the controller after it was destroyed, so being set does not mean
        // being alive.
        if (!controller.IsAlive()) SceneObject.Destroy();
        else if (controller.ChartTime > 0) Play(controller);
    }

    protected override void OnDestroyed() => player?.Dispose();

    private void Play(MultiLiveController live)
    {
        GameLoop.Current.IsPreparing = false;
        // Made once, on the first frame past zero; it reads the chart's time anew through the
        // function.
        if (isAutomatic) player ??= new AutoPlayer(MusicScoreFactory.Create(live.BootData), () => live.ChartTime);
        if (Time.Now < nextTold) return;
        nextTold = Time.Now + TellEvery;
        int start = MultiplayUtility.GetRoomCustomProperties<int>(MultiLiveRoomProperty.START_TIMESTAMP);
        // Server time is an int that wraps, and so does the subtraction: from 2147483000 to
        // -2147483000 is 1296 ms.
        int passed = unchecked(MultiplayManager.Instance.ServerTimestamp - start);
        // The song's time was fixed when the frame began.
        double song = live.currentAudioLatencyMusicTimeMs + GameLoop.Current.RealtimeSinceStartup - GameLoop.Current.Audio.Now;
        // The cast drops the high bits of the Unix time, so only the wrapped difference has a
        // meaning.
        int ahead = unchecked(MultiplayManager.Instance.ServerTimestamp - (int)DateTimeOffset.UtcNow.ToUnixTimeMilliseconds());
        Log.Info(string.Create(
            CultureInfo.InvariantCulture,
            $"After {passed / 1000f:0.0} s the song is {passed - song * 1000:0} ms behind the room. By this machine's clock it began at {DateTime.UtcNow.AddSeconds(-song):mm:ss.fff}, and the room's is {ahead} ms ahead"));
    }
}
