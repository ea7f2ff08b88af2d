/*
 * Makes its own sounds, loops a bar of four beats, and draws everything from the time at which
 * that bar is heard, not from the frame's time. OnFirstFrame arranges the picture, computes the
 * knocks, packs them into a cue sheet and starts the bar. OnUpdate then turns the heard time into
 * beats for lights, pendulum and clock, and measures each new touch against the nearest beat. The
 * two players belong to the scene and are disposed with it.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Four beats that swing and light up as they are heard. A press anywhere clicks and tells how far it was from the beat.</summary>
[Scene("Beats with the song clock; press to see how far from the beat you are")]
public sealed class Metronome : DrawnScene
{
    private const int Beats = 4;

    private static readonly Color Soft = Color.Parse("#77779A"), Mist = Color.Parse("#DFE3EE"), Rose = Color.Parse("#FF5599"),
        Mint = Color.Parse("#00CCBB");

    private readonly Ellipse[] lights = new Ellipse[Beats];
    private readonly char[] letters = new char[16];
    private AudioPlayer clicks = null!;
    private AudioPlayer taps = null!;
    private AudioPlayback bar;
    /// <summary>
    /// In milliseconds, as are the heard times it divides.
    /// </summary>
    private double beatLength;
    private Text clock = null!;
    private Text distance = null!;
    private SceneObject pendulum = null!;

    /// <summary>Beats a minute.</summary>
    public float Tempo { get; set; } = 120;

    /// <summary>How far the last press was from its beat.</summary>
    public string Distance => distance.Content;

    protected override void OnFirstFrame()
    {
        Arrange();

        // Cut to whole frames, and beatLength is computed from the result, so that the picture
        // does not drift from the loop. At a tempo of 120 a beat lasts 500 ms.
        int beatFrames = (int)(60 * AudioFormat.SampleRate / Tempo);
        beatLength = (double)beatFrames / AudioFormat.FramesPerMillisecond;
        var sounds = new float[Beats * beatFrames];
        // The first beat of the bar is higher than the other three. Knock fills 4800 frames, so a
        // beat must not be shorter than that.
        for (int beat = 0; beat < Beats; beat++) Knock(sounds.AsSpan(beat * beatFrames), beat == 0 ? 1760 : 1320);
        var tap = new float[4800];
        Knock(tap, 990);
        CueSheet sheet = CueSheet.Read("metronome", new CueSheetWriter()
            .Add(new CueSource("bar", sounds, 1) { LoopEnd = sounds.Length, Encoding = CueEncoding.Pcm })
            .Add(new CueSource("tap", tap, 1) { Encoding = CueEncoding.Pcm })
            .ToArray());

        clicks = GameLoop.Current.Audio.CreatePlayer("metronome");
        clicks.Cue = sheet.Find("bar");
        taps = GameLoop.Current.Audio.CreatePlayer("taps");
        taps.Cue = sheet.Find("tap");
        taps.Route = AudioRoute.Quick;
        bar = clicks.Start();
    }

    protected override void OnUpdate()
    {
        // Below 0 nothing is heard yet, and the first beat stays lit.
        double time = Math.Max(bar.HeardTime, 0);
        double beat = time / beatLength;
        for (int i = 0; i < Beats; i++) lights[i].Fill = (int)beat % Beats == i ? Rose : Mist;
        // The pendulum is at an end of its swing on each beat and upright between two: 32 degrees
        // at beat 0, 0 at 0.5, -32 at 1.
        pendulum.Transform.LocalEulerAngles = new Vector3(0, 0, 32 * (float)Math.Cos(beat * Math.PI));
        Write(clock, time / 1000, "0.00");

        foreach (Touch touch in Input.Touches)
        {
            if (touch.Phase != TouchPhase.Began) continue;
            taps.Start();
            // Asks for what was heard when the touch happened, which is earlier than this frame.
            double pressed = bar.HeardTimeAt(touch.Time) / beatLength;
            // The nearest beat counts, so the distance is at most half a beat. At 500 ms a beat, a
            // press at 3.94 is 0.06 before beat 4 and shows -30 ms.
            Write(distance, (pressed - Math.Round(pressed)) * beatLength, "+0 ms;-0 ms");
        }
    }

    protected override void OnDestroyed()
    {
        // The players are null if the scene goes before its first frame.
        clicks?.Dispose();
        taps?.Dispose();
    }

    private void Arrange()
    {
        SceneObject root = AddCanvas(new Gradient(Color.Parse("#8FD3F7"), Color.Parse("#8F7BE0"), 120));
        SceneObject panel = AddPanel(root, default, new Vector2(1040, 860));

        // An empty pivot: the rod's middle is 200 above it and the rod 400 long, so its foot is on
        // the pivot, and turning this object swings rod and weight together.
        pendulum = new SceneObject("pendulum", panel, isRect: true);
        ((RectTransform)pendulum.Transform).AnchoredPosition = new Vector2(0, -60);
        Box rod = Place<Box>(pendulum, new Vector2(0, 200), new Vector2(12, 400));
        (rod.Corner, rod.Fill) = (6, Soft);
        Place<Ellipse>(pendulum, new Vector2(0, 330), new Vector2(110, 88)).Fill = Mint;
        Place<Ellipse>(panel, new Vector2(0, -60), new Vector2(40, 40)).Fill = Ink;
        // Centred on the panel: four lights stand at -165, -55, 55 and 165.
        for (int i = 0; i < Beats; i++)
            lights[i] = Place<Ellipse>(panel, new Vector2((i - (Beats - 1) / 2f) * 110, -160), new Vector2(60, 48));

        clock = AddText(panel, new Vector2(-220, -300), 104, Ink);
        distance = AddText(panel, new Vector2(220, -300), 64, Soft);
        distance.Content = "press";
    }

    private void Write(Text text, double number, string format)
    {
        // A number too long for the buffer leaves the old text standing.
        if (number.TryFormat(letters, out int length, format, CultureInfo.InvariantCulture)) text.SetContent(letters.AsSpan(0, length));
    }

    private static void Knock(Span<float> sound, double hertz)
    {
        // The sine starts at 0 and has faded to about 0.00003 after 4800 frames, so neither end of
        // the knock jumps.
        for (int i = 0; i < 4800; i++)
            sound[i] = (float)(0.5 * Math.Exp(-i / 500.0) * Math.Sin(i * hertz * Math.Tau / AudioFormat.SampleRate));
    }

    private static Text AddText(SceneObject on, Vector2 middle, float size, Color color)
    {
        Text text = Place<Text>(on, middle, new Vector2(440, size * 1.5f));
        (text.Font, text.FontSize, text.Color, text.Alignment) = (Font.ExtraBold, size, color, TextAlignment.Center);
        return text;
    }
}
