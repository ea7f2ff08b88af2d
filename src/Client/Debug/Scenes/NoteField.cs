/*
 * Converts a chart from text and lets it run down a live field in an endless round. OnFirstFrame
 * builds the player of the field, starts the first round and only then creates the notes, because
 * they come from the score that Begin returns. From then on OnUpdate advances the clock, calls
 * Begin again once the round is over, and moves the field to the new time.
 */
using Velmo.SUS;

namespace Velmo;

/// <summary>A chart written by hand comes down the field again and again, played by nobody or to the point.</summary>
[Scene("Every kind of note on its way down the field")]
public sealed class NoteField : Component
{
    /// <summary>
    /// In seconds: the lead before the chart's zero, and half of the rest after its last note.
    /// </summary>
    private const float Pause = 1;

    /// <summary>At 120 beats a minute a bar lasts two seconds.</summary>
    private const string Chart = """
        #BPM01: 120
        #00008:01
        #00012:13000000
        #0001b:00130000
        #00015:00001300
        #00018:00001300
        #0001c:00000012
        #00112:23001300
        #0011a:13002300
        #00152:00001300
        #0015a:13000000
        #00114:00130000
        #00154:00330000
        #00119:00130000
        #00159:00430000
        #002320:13000000
        #002340:00003300
        #003330:23000000
        #00212:23000000
        #00252:21000000
        #002391:14000000
        #0023a1:00330000
        #002381:00003300
        #003391:00000024
        #00259:51000000
        #0025a:00210000
        #00258:00005100
        #00359:00000014
        #00319:00000014
        #00216:00120000
        #00317:00120000
        #00313:00002400
        #00353:00001400
        #00412:13131313
        #0041b:13231313
        #00456:00120000
        #00416:00220000
        #004363:13000000
        #00456:51000000
        #005383:33000000
        #00558:21000000
        #006363:33002300
        #00512:12001200
        #00514:12001200
        #0051a:12001222
        #0051c:12001200
        #0053a4:00000012
        #0063a4:00002200
        #00612:13002300
        #00652:33001300
        #0061c:12001200
        #0065c:42000000
        """;

    [Part] private readonly LiveField field = null!;

    private PlayedField played = null!;
    /// <summary>
    /// Seconds in the chart, negative during the lead.
    /// </summary>
    private float time;
    private float end;

    /// <summary>1 to 12.</summary>
    public float Speed { get; set; } = 5;

    /// <summary>Off: every note is missed.</summary>
    public bool IsPlayed { get; set; } = true;

    /// <summary>Shows every judgement in turn, and lets go of golden holds.</summary>
    public bool IsClumsy { get; set; }

    protected override void OnFirstFrame()
    {
        var settings = new LiveSettingData { NoteSpeed = Speed };
        Kt.SingletonManager.CreateInstance<Kt.SingletonManager>();
        LiveConfig.LoadMasterConfig();
        // Must exist before Begin, which hands it the score. Speed, IsPlayed and IsClumsy are read
        // here once, so later changes to them have no effect.
        played = new PlayedField(field, settings) { IsPlayed = IsPlayed, IsClumsy = IsClumsy };
        MusicScore score = Begin();
        field.Setup(settings);
        field.SetFade(1);
        field.CreateNotes(settings, score.NoteArray);
    }

    protected override void OnUpdate()
    {
        time += Time.DeltaTime;
        // Begin sets the time back to -1 before MoveTo sees it, so the field is never moved beyond
        // the end.
        if (time > end) Begin();
        played.MoveTo(time);
    }

    private MusicScore Begin()
    {
        // Each round converts the chart afresh, so it starts with a score that no earlier round
        // has touched.
        MusicScore score = new Converter(LiveBundleBuildData.Load()).Convert(Chart);
        time = -Pause;
        // Max throws on an empty sequence, so the chart needs at least one note. If the last note
        // were at 14 s, the round would run from -1 to 16.
        end = score.NoteArray.Max(static note => note.Time) + 2 * Pause;
        played.Begin(score, time);
        return score;
    }
}
