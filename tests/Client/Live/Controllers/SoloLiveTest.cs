/*
 * Prepares a game in which a solo live can be played frame by frame without a real server or
 * audible sound. The constructor fills the tables and the boot data that the controller reads;
 * Begin then delivers chart and sounds, creates the controller and steps to the start of the
 * chart. A test drives it with StepTo and key presses and reads the outcome from View, Live and
 * User. The view travels through the static SoloLive.Next, which must be set before the controller
 * makes its views.
 */
using System.Text;

namespace Velmo.Client.Tests;

/// <summary>Four taps at 2, 2.5, 3 and 3.5 s of the chart, which begins 7 s into a song of 14 s.</summary>
public abstract class SoloLiveTest : DeliveryTest
{
    /// <summary>
    /// At 120 beats a minute a bar of four beats lasts 2 s, so bar 001 begins at 2 s and its four
    /// pairs of digits lie 0.5 s apart.
    /// </summary>
    protected const string Chart = "#BPM01: 120\n#00008:01\n#00112:11111111";
    protected const float Filler = 7;

    protected SoloLiveTest()
    {
        LiveTables.Load();
        SilentSounds.Load();
        Game.Scenes.Add("OutGame", () => { });
        new SceneObject("camera").AddComponent<Camera>();
        UserDataManager.Instance.FreeLiveResultData = null;
        UserDataManager.Instance.FreeLiveBootData = new FreeLiveBootData
        {
            MusicData = new LiveMusicData
            {
                Music = new MasterMusic { fillerSec = Filler },
                Difficulty = new MasterMusicDifficulty { playLevel = 26, musicDifficulty = "expert" },
                Vocal = new MasterMusicVocal { musicId = 1, assetbundleName = "song" },
            },
            DeckData = new LiveDeckData { TotalPowerIncludeBuff = 100_000 },
        };
    }

    /// <summary>
    /// Null until Begin has run; StepTo reads it, so a test that makes its own controller needs its
    /// own way to step.
    /// </summary>
    protected SoloLive Live { get; private set; } = null!;

    protected static LiveRecorder View => (LiveRecorder)SoloLive.Next;

    protected static UserDataManager User => UserDataManager.Instance;

    protected void PressEscape()
    {
        // The frame between down and up lets the game see the key pressed.
        Game.Devices.KeyDown(Key.Escape);
        Step();
        Game.Devices.KeyUp(Key.Escape);
    }

    protected void Begin(string? chart = Chart, bool isWhole = true, LiveViewBase? view = null)
    {
        SoloLive.Next = view ?? new SceneObject("view").AddComponent<LiveRecorder>();
        Deliver("0001_01", chart, 14);
        Live = new SceneObject("Core").AddComponent<SoloLive>();
        if (isWhole) StepTo(Filler);
    }

    /// <param name="length">Seconds of the song.</param>
    protected void Deliver(string chartName, string? chart, float length)
    {
        // A null chart puts no score on the server, while the sounds are still delivered.
        if (chart is not null) Server.Add($"music/music_score/{chartName}", ("expert.txt", Encoding.UTF8.GetBytes(chart)));
        AddSounds("music/long/song", "song", length);
        AddSounds("live/sound/live_se/default", "se_live_clear", 0.1f);
        AddSounds("live/tap_se/default", "se_live_tap", 0.1f);
        Open();
        Fetch(1, null, [.. Server.Catalogue.bundles!.Keys]);
    }

    /// <param name="time">Of the song.</param>
    protected void StepTo(float time)
    {
        // Despite its name the clock is compared in seconds. The limit of 3600 frames, a minute at
        // 60 a second, ends the loop quietly when a paused live never gets there.
        for (int i = 0; i < 3600 && Live.currentAudioLatencyMusicTimeMs < time; i++) Step();
    }

    /// <summary>
    /// Dialogs whose state is past Show are passed over. Last throws when none is left, so a call
    /// also proves that such a dialog is open.
    /// </summary>
    protected static T Dialog<T>() where T : DialogBase =>
        ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_Dialog)!.GetComponentsInChildren<T>().Last(it => it.CurrentState <= DialogState.Show);

    protected sealed class SoloLive : SoloLiveController
    {
        public static LiveViewBase Next { get; set; } = null!;

        public LiveScore Score => Logic.Score;

        protected override LiveViewBase[] CreateViews() => [Next];
    }
}
