namespace Velmo;

/// <summary>Lets the notes of a chart come down a field, where somebody plays them to the point.</summary>
internal sealed class PlayedField(LiveField field, LiveSettingData settings) : INoteListener
{
    private const float LongestStep = 1 / 30f;

    /// <summary>What was hit earlier than that has faded by now.</summary>
    private const float HitTime = 0.15f;

    private static readonly NoteResult[] ClumsyResults = [NoteResult.Perfect, NoteResult.Great, NoteResult.Good, NoteResult.Bad];

    private MusicScore score = null!;
    private int played;
    private int frame;
    private float time, target;

    /// <summary>Off: every note is missed.</summary>
    public bool IsPlayed { get; set; } = true;

    /// <summary>Shows every judgement in turn, and lets go of golden holds.</summary>
    public bool IsClumsy { get; set; }

    public void Begin(MusicScore score, float time)
    {
        (this.score, this.time) = (score, time);
        foreach (NoteBase note in score.NoteArray) note.Listener = this;
    }

    /// <summary>A leap plays what lies on the way. Its hits are not seen.</summary>
    public void MoveTo(float target)
    {
        this.target = target;
        while (time < target)
        {
            time = Math.Min(time + LongestStep, target);
            score.Update(time);
            var now = new LiveFrame(++frame, time, LiveConfig.GetNoteDisplayOffsetTime(settings.NoteSpeed));
            foreach (NoteBase note in score.NoteArray)
            {
                if (note.Time - now.Arrival > time || note.State == NoteState.Done) continue;
                note.Excute(now);
                if (IsPlayed && note.Time <= time && note.State != NoteState.Done && !IsLetGo(note)) Play(note, now);
            }
        }

        field.MoveNotes(target);
    }

    public void OnSpawnNote(NoteBase note) => field.SpawnNote(note);

    public void OnUnspawnNote(NoteBase note) => field.UnspawnNote(note);

    public void OnJudgmentNote(NoteBase note)
    {
        if (target - time < HitTime) field.JudgmentNote(note);
    }

    public void OnUpdateCombo(NoteBase note)
    {
    }

    public void OnUpdateScore(NoteBase note)
    {
    }

    public void OnDamage(NoteBase note)
    {
    }

    public NoteResult OnUpdateResult(NoteResult result) => IsClumsy ? ClumsyResults[played++ % ClumsyResults.Length] : result;

    private bool IsLetGo(NoteBase note) => IsClumsy && note is LongNote { Type: NoteType.Critical } && note.Time + 0.25f < time;

    /// <summary>A touch that does everything at the very moment of the note, or of its end.</summary>
    private static void Play(NoteBase note, in LiveFrame now)
    {
        NoteBase target = note is LongNote { ChildNote: { } last } && last.Time <= now.Time ? last : note;
        float moment = note is LongNote && note == target && note.State != NoteState.Playing ? now.Time : target.Time;
        var source = new Touch(PointerDevice.Finger, 0, 0, note == target ? TouchPhase.Began : TouchPhase.Ended, default, default, moment);
        var away = new Vector2(target.Direction switch { NoteDirection.Left => -9, NoteDirection.Right => 9, _ => 0 }, 9);
        var touch = new LiveTouch(source, default, moment, moment, away);
        float lane = (target.LaneStartF + target.LaneEndF) / 2;
        note.Judgment(touch, now, lane);
        if (target is FlickNote && target.State != NoteState.Done) note.Judgment(touch, now, lane);
    }
}
