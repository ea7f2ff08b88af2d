/*
 * Stands in for the views of a live and keeps what it is told, for tests to compare. Told holds
 * the calls as lines of text in their order, Results holds the judgements alone, and Score and
 * Life keep the latest state. LiveTest clears Told after setting up a live, so its lines begin
 * with the play itself.
 */
namespace Velmo.Client.Tests;

/// <summary>Writes down what a live tells its views.</summary>
public sealed class LiveRecorder : LiveViewBase
{
    public List<string> Told { get; } = [];

    /// <summary>In the order in which they came.</summary>
    public List<NoteResult> Results { get; } = [];

    public LiveScore Score { get; private set; }

    public int Life { get; private set; }

    /// <summary>
    /// Adds no line to Told; the life at the start is taken from the score.
    /// </summary>
    public override void SetupScore(LiveScore score) => (Score, Life) = (score, score.life);

    /// <summary>
    /// Score and Life stay as they were until the live sends new ones.
    /// </summary>
    public override void Retry()
    {
        Told.Clear();
        Results.Clear();
    }

    public override void Result(LiveResult result) => Told.Add($"result {result}");

    public override void SpawnNote(INote note) => Told.Add($"spawn {note.Category}");

    public override void UnspawnNote(INote note) => Told.Add($"unspawn {note.Category}");

    public override void JudgmentNote(INote note)
    {
        Results.Add(note.Result);
        Told.Add($"{note.Category} {note.Result}");
    }

    public override void Unpicked(int lane, Touch touch) => Told.Add($"unpicked {lane}");

    public override void UpdateScore(LiveScore score, int addScore)
    {
        Score = score;
        Told.Add($"score +{addScore}");
    }

    /// <summary>
    /// Replaces Score as UpdateScore does, so whichever call came last decides what a test reads.
    /// </summary>
    public override void UpdateCombo(LiveScore score)
    {
        Score = score;
        Told.Add($"combo {score.combo}");
    }

    public override void UpdateLife(int life)
    {
        Life = life;
        Told.Add($"life {life}");
    }

    public override void UpdateSkill(SkillData skillData, float time) => Told.Add($"skill {skillData.CardId} at {time}");
}
