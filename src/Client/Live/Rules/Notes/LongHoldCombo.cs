namespace Velmo;

/// <summary>A tick that a hold gives while it lasts. It is never seen.</summary>
public sealed class LongHoldCombo(in MusicScoreInfo musicScoreInfo, NoteType type)
    : HoldPoint(musicScoreInfo, 0, 0, 0, NoteCategory.Combo, type)
{
    /// <summary>Unlike other notes it scores before it raises the combo.</summary>
    protected override void OnUnspawnNote()
    {
        Listener?.OnUpdateScore(this);
        Listener?.OnUpdateCombo(this);
        Listener?.OnDamage(this);
        Listener?.OnJudgmentNote(this);
    }
}
