namespace Velmo;

/// <summary>Hears from a note. The order in which a note calls decides scores, so it is part of the rules.</summary>
public interface INoteListener
{
    /// <summary>It has come into view.</summary>
    void OnSpawnNote(NoteBase note);

    void OnUnspawnNote(NoteBase note);

    void OnJudgmentNote(NoteBase note);

    void OnUpdateCombo(NoteBase note);

    void OnUpdateScore(NoteBase note);

    void OnDamage(NoteBase note);

    /// <summary>May better what a touch has reached.</summary>
    NoteResult OnUpdateResult(NoteResult result);
}
