namespace Velmo.Client.Tests;

/// <summary>Runs a live frame by frame, with touches that come through the input path of the engine.</summary>
public abstract class PlayTest : LiveTest
{
    private readonly TouchReader reader = new();

    protected PlayTest()
    {
        Camera = new SceneObject("camera").AddComponent<Camera>();
        _ = Game.Audio; // Its clock starts with the first frame.
    }

    protected Camera Camera { get; }

    protected float ChartTime { get; private set; }

    /// <summary>Where a lane is judged, for its key.</summary>
    protected Vector2 ToPixel(int lane) => Camera.WorldToScreen(new Vector3(LiveConfig.JudgmentPositions[lane], 0)).AsVector2();

    /// <param name="frameTime">The length of each frame.</param>
    /// <param name="between">Called before each frame with the chart times between which it falls, and the real time of chart time 0.</param>
    protected void Play(float end, Func<int, double> frameTime, Action<double, double, double>? between = null)
    {
        double start = RealTime;
        ChartTime = 0;
        for (int frame = 0; ChartTime < end; frame++)
        {
            double step = frameTime(frame);
            between?.Invoke(RealTime - start, RealTime - start + step, start);
            Step(1, step);
            ChartTime = (float)(RealTime - start);
            Logic.OnUpdate(ChartTime);
            foreach (LiveTouch touch in reader.Read(Engine.Input.Touches, ChartTime, Game.Audio.Now)) Logic.OnInput(touch);
        }
    }
}
