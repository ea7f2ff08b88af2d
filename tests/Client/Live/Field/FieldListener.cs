/*
 * Links notes to a LiveField without any live logic: spawn, unspawn and judgement go straight to
 * the field, while combo, score and damage are dropped and a result is returned unchanged.
 */
namespace Velmo.Client.Tests;

/// <summary>Shows on a field what the notes tell.</summary>
internal sealed class FieldListener(LiveField field) : INoteListener
{
    /// <summary>
    /// Counts spawns and does not fall when a note goes.
    /// </summary>
    public int Shown { get; private set; }

    public void OnSpawnNote(NoteBase note)
    {
        Shown++;
        field.SpawnNote(note);
    }

    public void OnUnspawnNote(NoteBase note) => field.UnspawnNote(note);

    public void OnJudgmentNote(NoteBase note) => field.JudgmentNote(note);

    public void OnUpdateCombo(NoteBase note)
    {
    }

    public void OnUpdateScore(NoteBase note)
    {
    }

    public void OnDamage(NoteBase note)
    {
    }

    public NoteResult OnUpdateResult(NoteResult result) => result;
}
