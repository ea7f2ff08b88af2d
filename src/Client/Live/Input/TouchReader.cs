using System.Runtime.InteropServices;

namespace Velmo;

/// <summary>
/// Turns the touches of a frame into the judge's measures. A frame shows a press up to a frame late; its stamp tells how late, so that it
/// counts at the moment at which the hand made it.
/// </summary>
public sealed class TouchReader
{
    private const float CentimetersPerInch = 2.54f;

    private readonly List<LiveTouch> touches = new(32);
    private float earliest;

    /// <summary>Play begins or goes on at this chart time: no touch counts as older.</summary>
    public void Restart(float time) => earliest = time;

    /// <param name="time">The frame's chart time.</param>
    /// <param name="moment">When that time was read, on the clock of the stamps.</param>
    /// <returns>
    /// In the order in which the hands made them, new presses last: a finger that is down already keeps its hold, and leaves to them the notes
    /// that lie there, too. Stays as it is until the next call.
    /// </returns>
    public ReadOnlySpan<LiveTouch> Read(ReadOnlySpan<Touch> source, float time, double moment)
    {
        touches.Clear();
        if (Camera.Main is not { } camera) return [];
        float sixtieths = Time.UnscaledDeltaTime / LiveConfig.FrameTime;
        float scale = CentimetersPerInch / Screen.Dpi / (sixtieths > 0 ? sixtieths : 1);
        foreach (Touch touch in source)
        {
            Vector3 place = camera.ScreenToWorld(new Vector3(touch.Position, 0));
            Insert(new LiveTouch(touch, new Vector2(place.X, place.Y), At(touch.Time), At(touch.MoveTime), touch.Movement * scale));
        }

        return CollectionsMarshal.AsSpan(touches);

        float At(double stamp) => Math.Clamp(time - (float)(moment - stamp), MathF.Min(earliest, time), time);
    }

    private void Insert(in LiveTouch touch)
    {
        int place = touches.Count;
        while (place > 0 && OrderOf(touches[place - 1]).CompareTo(OrderOf(touch)) > 0) place--;
        touches.Insert(place, touch);
    }

    private static (bool IsNew, double Time) OrderOf(in LiveTouch touch) => (touch.Phase == TouchPhase.Began, touch.Source.Time);
}
