namespace Velmo.Client.Tests;

/// <summary>Writes down what a live tells of a party.</summary>
public sealed class PartyRecorder : LiveViewBase
{
    public List<string> Events { get; } = [];

    public List<(int Seat, int Score)> Praises { get; } = [];

    public (float Progress, FeverMode Mode) Fever { get; private set; }

    /// <summary>Where the music was when it began to play; 0 before.</summary>
    public float Start { get; private set; }

    /// <summary>The seats of those who have left.</summary>
    public List<int> Gone { get; } = [];

    public override void MusicStart(float time) => Start = MathF.Max(time, 0.001f);

    public override void LeaveMultiLive(int index) => Gone.Add(index);

    public override void StartMultiLiveFeverCharge() => Events.Add("charge");

    public override void StartMultiLiveFeverMode(FeverMode mode) => Events.Add($"start {mode}");

    public override void EndMultiLiveFeverMode() => Events.Add("end");

    public override void UpdateMultiLiveFeverCharge(float progress, FeverMode mode) => Fever = (progress, mode);

    public override void UpdateMultiLivePraise(int index, int score) => Praises.Add((index, score));
}
