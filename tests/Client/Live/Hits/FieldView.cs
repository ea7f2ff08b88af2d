/*
 * Hands spawns, unspawns, judgements and touches that hit no note to one LiveField, so that a live
 * can run without the rest of its screen.
 */
namespace Velmo.Client.Tests;

/// <summary>Shows a live on a field and nowhere else.</summary>
internal sealed class FieldView : LiveViewBase
{
    public LiveField Field { get; } = Templates.Create<LiveField>();

    public override void SpawnNote(INote note) => Field.SpawnNote(note);

    public override void UnspawnNote(INote note) => Field.UnspawnNote(note);

    public override void JudgmentNote(INote note) => Field.JudgmentNote(note);

    public override void Unpicked(int lane, Touch touch) => Field.Unpicked(lane, touch);
}
