namespace Velmo;

/// <summary>
/// Plays a chart with fingers of its own, through the same input path as a hand. It presses between two frames, as hands do.
/// </summary>
/// <remarks>Without stamps each touch counts at its frame, as with devices that tell no times; it then aims at the nearest frame.</remarks>
public sealed class AutoPlayer : IDisposable
{
    /// <summary>A flick touches down before its time and strikes out at it.</summary>
    private const float Lead = 0.05f;
    private const float TapLength = 0.04f;

    /// <summary>A strike that comes before its time ends no hold, not even by a rounding error.</summary>
    private const float StrikeDelay = 0.001f;

    /// <summary>In a sixtieth of a second.</summary>
    private const float StrikeCentimeters = 0.75f;

    private const float CentimetersPerInch = 2.54f;

    private readonly NoteBase[] notes;
    private readonly Func<float> chartTime;
    private readonly bool hasStamps;
    private readonly List<Finger> fingers = new(32);
    private int next;
    private float now;
    private float sinceLastFrame;
    private Camera? camera;

    /// <param name="chart">Read for itself: the notes of a running live change.</param>
    /// <param name="chartTime">Of the last frame.</param>
    public AutoPlayer(MusicScore chart, Func<float> chartTime, bool hasStamps = true)
    {
        notes = [.. chart.NoteArray.Where(static note => note is not SkipNote).OrderBy(PressTime)];
        (this.chartTime, this.hasStamps) = (chartTime, hasStamps);
        GameLoop.Current.Events.Join(Play);
    }

    public void Dispose() => GameLoop.Current.Events.Leave(Play);

    private static float PressTime(NoteBase note) => note is FlickNote ? note.Time - Lead : note.Time;

    /// <summary>A strike takes the finger off the glass.</summary>
    private static float ReleaseTime(NoteBase note) => (note.ChildNote ?? note) is FlickNote flick
        ? flick.Time + StrikeDelay
        : note.ChildNote?.Time ?? note.Time + TapLength;

    /// <summary>Does all that has come due since the last frame, and stamps it with the time at which it came due.</summary>
    private void Play()
    {
        float last = chartTime();
        camera = Camera.Main;
        if (camera is null || last <= 0) return;
        sinceLastFrame = (float)(Time.RealtimeSinceStartup - GameLoop.Current.Audio.Now);
        now = last + sinceLastFrame;
        if (!hasStamps) now += Time.UnscaledDeltaTime / 2;
        for (; next < notes.Length && PressTime(notes[next]) <= now; next++)
        {
            NoteBase note = notes[next];
            GameLoop.Current.Devices.Press(PlaceOf(note, note.Time), StampOf(PressTime(note)), PointerDevice.Finger, note.Id);
            fingers.Add(new Finger(note));
        }

        for (int i = fingers.Count - 1; i >= 0; i--)
        {
            if (Move(fingers[i]) is { } moved) fingers[i] = moved;
            else fingers.RemoveAt(i);
        }
    }

    /// <summary>None when the finger has left.</summary>
    private Finger? Move(Finger finger)
    {
        NoteBase note = finger.Note, end = note.ChildNote ?? note;
        InputDevices devices = GameLoop.Current.Devices;
        if (end is FlickNote && !finger.HasStruck && end.Time + StrikeDelay <= now)
        {
            devices.Move(PlaceOf(note, end.Time) + Strike(end.Direction), StampOf(end.Time + StrikeDelay), PointerDevice.Finger, note.Id);
            finger = finger with { HasStruck = true };
        }
        else if (note is LongNote && !finger.HasStruck && now < end.Time)
        {
            devices.Move(PlaceOf(note, now), StampOf(now), PointerDevice.Finger, note.Id);
        }

        if (ReleaseTime(note) > now) return finger;
        devices.Release(StampOf(ReleaseTime(note)), PointerDevice.Finger, note.Id);
        return null;
    }

    /// <summary>Turns chart time into the time of the devices. What lies after a frame counts as the frame.</summary>
    private double StampOf(float moment) => hasStamps ? GameLoop.Current.Clock.RealTime() - (now - moment) : double.PositiveInfinity;

    private Vector2 PlaceOf(NoteBase note, float time)
    {
        (float left, float right) = note is LongNote hold ? hold.SpanAt(time) : (note.LaneStartF, note.LaneEndF);
        Vector2[] points = LiveConfig.JudgmentPositions;
        return camera!.WorldToScreen(new Vector3(points[0].X + ((left + right) / 2 * LiveConfig.widthX), points[0].Y, 0)).AsVector2();
    }

    /// <summary>Quick enough, however long the frame is that shows it.</summary>
    private Vector2 Strike(NoteDirection direction)
    {
        float distance = StrikeCentimeters / CentimetersPerInch * Screen.Dpi * MathF.Max(1, sinceLastFrame / LiveConfig.FrameTime);
        return direction switch
        {
            NoteDirection.Left => new Vector2(-distance, distance),
            NoteDirection.Right => new Vector2(distance, distance),
            _ => new Vector2(0, distance),
        };
    }

    private readonly record struct Finger(NoteBase Note, bool HasStruck = false);
}
