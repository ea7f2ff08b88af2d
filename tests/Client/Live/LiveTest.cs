using Velmo.SUS;
using static Velmo.Engine.TouchPhase;

namespace Velmo.Client.Tests;

/// <summary>
/// A live without picture, sound and server, at 120 beats a minute. All windows are 2.5, 5, 7 and 7.5 frames wide on both sides.
/// </summary>
public abstract class LiveTest : ClientTest
{
    protected const string Tempo = "#BPM01: 120\n#00008:01\n";

    protected LiveTest()
    {
        Kt.SingletonManager.CreateInstance<Kt.SingletonManager>();
        LiveTables.Load();
        LiveConfig.LoadMasterConfig();
        View = new SceneObject("view").AddComponent<LiveRecorder>();
        Data = LiveBundleBuildData.Load();
    }

    protected LiveRecorder View { get; }

    /// <summary>Who is told.</summary>
    protected virtual LiveViewBase[] Views => [View];

    protected LiveBundleBuildData Data { get; }

    protected FreeLiveBootData BootData { get; } = new()
    {
        LiveSettingData = new LiveSettingData { NoteSpeed = 12 },
        MusicData = new LiveMusicData { Difficulty = new MasterMusicDifficulty { playLevel = 26 }, Score = new() { s = 400_000, a = 300_000, b = 200_000, c = 100_000 } },
        DeckData = new LiveDeckData { TotalPowerIncludeBuff = 100_000 },
    };

    protected LiveLogic Logic { get; private set; } = null!;

    protected NoteBase[] Notes { get; private set; } = [];

    protected static MasterDataManager Master => MasterDataManager.Instance;

    protected MusicScore Convert(string lines) => new Converter(Data).Convert(Tempo + lines);

    protected LiveLogic Start(string lines) => StartWhole(Tempo + lines);

    /// <param name="chart">With its tempos.</param>
    protected LiveLogic StartWhole(string chart)
    {
        Play(BootData, new Converter(Data).Convert(chart), new LiveLogic(Data), new SkillLogic(), new ScoreLogic(Data));
        return Logic;
    }

    protected void Play(
        LiveBootDataBase bootData, MusicScore chart, LiveLogic logic, SkillLogic skillLogic, ScoreLogic scoreLogic, params LiveViewBase[] more)
    {
        (Logic, Notes) = (logic, chart.NoteArray);
        logic.Setup(bootData, [.. Views, .. more], chart);
        logic.SetLogics(skillLogic, scoreLogic);
        View.Told.Clear();
    }

    /// <summary>A frame, with touches without stamps: they count at its time.</summary>
    protected void Frame(float time, params (TouchPhase Phase, float Lane)[] touches)
    {
        Logic.OnUpdate(time);
        for (int i = 0; i < touches.Length; i++) Logic.OnInput(At(touches[i].Phase, touches[i].Lane, time, i));
    }

    /// <summary>Frames at a steady 80 a second, with a finger that is down from one time to another.</summary>
    protected void Finger(float press, float release, float lane, float from, float to)
    {
        for (int frame = (int)(from * 80); frame <= to * 80; frame++)
        {
            float time = frame / 80f;
            if (time < press || time > release) Frame(time);
            else Frame(time, (time == press ? Began : time == release ? Ended : Stationary, lane));
        }
    }

    /// <summary>The words of judgements are drawn beside the frames; nobody counts garbage before they are here.</summary>
    protected void AwaitWords()
    {
        Task words = Game.Graphics.Glyphs.WarmUp("Miss Bad Good Great Perfect", Font.ExtraBold, 64, hasEffects: true);
        Until(() => words.IsCompleted);
    }

    protected static LiveTouch At(TouchPhase phase, float lane, float time, int finger = 0, Vector2 movement = default) => new(
        new Touch(PointerDevice.Finger, finger, finger, phase, default, default, time),
        new Vector2(LiveConfig.JudgmentPositions[0].X + (lane * LiveConfig.widthX), LiveConfig.JudgmentPositions[0].Y), time, time, movement);
}
