namespace Velmo;

/// <summary>The field of a live: floor, judgement line, notes, and the word for the latest judgement.</summary>
public sealed class LiveField : Component
{
    [Part] private readonly LaneView lane = null!;
    [Part] private readonly JudgmentLineView judgmentLine = null!;
    [Part] private readonly CanvasGroup keys = null!;
    [Part] private readonly JudgmentView judgmentView = null!;
    [Part] private readonly TapEffectView tapEffect = null!;
    [Part] private readonly LongTapEffectView longTapEffect = null!;

    private readonly NotesViewManager notesViewManager = new();
    private float fade;

    public void Setup(LiveSettingData settings)
    {
        lane.Setup(Color.White.WithAlpha(settings.LaneTransparent));
        notesViewManager.Setup(SceneObject);
        tapEffect.Setup(settings.UseVibration);
        longTapEffect.Setup();
    }

    /// <inheritdoc cref="NotesViewManager.CreateNotes"/>
    public void CreateNotes(LiveSettingData settings, IReadOnlyList<NoteBase> chart) => notesViewManager.CreateNotes(settings, chart);

    /// <summary>Fades floor, line and keys in and out, from 0 to 1. Notes that come have their full strength at once.</summary>
    public void SetFade(float alpha)
    {
        lane.SetFade(alpha);
        judgmentLine.Alpha = alpha;
        fade = alpha;
    }

    /// <summary>Keys have their names as long as nobody plays with fingers.</summary>
    protected override void OnLateUpdate() => keys.Alpha = Input.AreFingers ? 0 : fade;

    /// <inheritdoc cref="LaneView.SetFever"/>
    public void SetFever(float part) => lane.SetFever(part);

    /// <inheritdoc cref="NotesViewManager.OnUpdate"/>
    public void MoveNotes(float time)
    {
        notesViewManager.OnUpdate(time);
        longTapEffect.Excute();
    }

    public void SpawnNote(INote note)
    {
        notesViewManager.SpawnNote(note);
        if (note is LongNote hold) longTapEffect.Add(hold);
    }

    public void UnspawnNote(INote note)
    {
        notesViewManager.UnspawnNote(note);
        longTapEffect.Remove(note);
    }

    public void JudgmentNote(INote note)
    {
        if (note is LongHoldCombo tick) longTapEffect.Tick(tick);
        else judgmentLine.Excute(note);
        tapEffect.Excute(note);
        judgmentView.Excute(note.Result);
    }

    /// <summary>A hold that changes fingers goes on as if nothing had happened.</summary>
    public void Unpicked(int lane, Touch touch)
    {
        if (!longTapEffect.Covers(lane)) tapEffect.Unpicked(lane, touch);
    }

    /// <summary>Ends light and sound of holds that the end of the live cuts short.</summary>
    public void EndHolds() => longTapEffect.Clear();

    public void Clear()
    {
        notesViewManager.Clear();
        judgmentLine.Clear();
        judgmentView.Clear();
        tapEffect.Clear();
        longTapEffect.Clear();
    }
}
