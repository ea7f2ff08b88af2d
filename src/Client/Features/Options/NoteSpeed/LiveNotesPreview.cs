/*
 * Moves a single note again and again from start to judgment, as a sample of the chosen speed.
 * Setup creates the note, and OnUpdate places it each frame from the time left until musicTime,
 * the moment at which it reaches the line. After each round OnUpdate hides the note and sets both
 * times for the next.
 */
namespace Velmo;

/// <summary>One note after another comes down a small field, at the speed and along the curve of a live.</summary>
public sealed class LiveNotesPreview : Component
{
    /// <summary>Seconds before a new note is shown, and before its way begins.</summary>
    private const float NOTES_START_OFFSET_TIME = 0.05f, MUSIC_START_OFFSET_TIME = 0.1f;

    /// <summary>Notes go on past the line for a moment.</summary>
    private const float LastProgress = 1.05f;

    [Part] private readonly RectTransform noteRoot = null!;
    [Part] private readonly RectTransform start = null!;
    [Part] private readonly RectTransform judgment = null!;
    private PreviewNormalNote? normalNote;
    private float currentNoteSpeed;
    private float startTime;
    private float musicTime;

    public float NoteSpeed { get; set; }

    private static float CurrentTime => (float)Time.SinceSceneLoad;

    public void Setup()
    {
        normalNote = Templates.Create<PreviewNormalNote>(noteRoot.SceneObject);
        normalNote.Transform.LocalPosition = start.LocalPosition;
    }

    protected override void OnCreated()
    {
        startTime = CurrentTime + NOTES_START_OFFSET_TIME;
        musicTime = startTime + MUSIC_START_OFFSET_TIME;
    }

    protected override void OnUpdate()
    {
        // Taken over in flight too: the way changes at once while musicTime stays, so the note
        // shifts but still arrives at the same moment.
        SetNoteSpeed();
        if (normalNote is null || CurrentTime < startTime) return;
        float way = LiveConfig.GetNoteDisplayOffsetTime(currentNoteSpeed);
        // Runs from 0 to 1 at musicTime: with a way of 2 and a musicTime of 10 it is 0.5 at 9.
        // Below 0 the note is shown but waits at the start.
        float progress = MathF.Max(0, (way + CurrentTime - musicTime) / way);
        float view = LiveConfig.GetNoteViewProgress(progress);
        normalNote.Alpha = 1;
        normalNote.Transform.LocalPosition = Vector3.Lerp(start.LocalPosition, judgment.LocalPosition, Math.Clamp(view, 0, 1));
        // Past the line the note keeps its last size.
        if (progress <= 1) normalNote.Transform.LocalScale = new Vector3(view);
        if (progress < LastProgress) return;

        normalNote.Alpha = 0;
        normalNote.Transform.LocalPosition = start.LocalPosition;
        startTime = CurrentTime + NOTES_START_OFFSET_TIME;
        musicTime = way + startTime + MUSIC_START_OFFSET_TIME;
    }

    private void SetNoteSpeed()
    {
        if (NoteSpeed == currentNoteSpeed) return;
        currentNoteSpeed = NoteSpeed;
    }
}
