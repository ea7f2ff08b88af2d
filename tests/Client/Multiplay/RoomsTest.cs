using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>A game that has signed in, and others at the same server.</summary>
public abstract class RoomsTest : GameServerTest
{
    private readonly List<OtherGame> others = [];

    /// <inheritdoc/>
    protected RoomsTest(Action<MaserDataAll>? change = null) : base(change) => Login();

    protected static MultiplayManager Manager => MultiplayManager.Instance;

    /// <summary>What the game was told, such as "OnJoinedRoom", in order.</summary>
    protected List<string> Told { get; } = [];

    protected override bool HasTownspeople => false;

    public override void Dispose()
    {
        foreach (OtherGame other in others) other.Dispose();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    private protected OtherGame Play(string name, string? server = null, TimeSpan? silence = null)
    {
        var other = new OtherGame(server ?? Server.Address, name, silence);
        others.Add(other);
        Wait(() => other.IsConnected);
        return other;
    }

    /// <summary>Lets all games run on until something has happened.</summary>
    protected void Wait(Func<bool> condition) => Until(() =>
    {
        foreach (OtherGame other in others) other.Hear();
        return condition();
    });

    protected void Connect()
    {
        Manager.Connect();
        Wait(() => Manager.IsConnected);
    }

    /// <summary>The line breaks after a question and before its answer.</summary>
    protected void LoseAnswerTo(Action ask)
    {
        using var relay = new Relay(Server.Address);
        PlayAt(relay.Address);
        Manager.EventOnConnected += _ => relay.Passes.Reset(); // Before whoever asks hears of the line.
        ask();
        Wait(() => Manager.IsConnected);
        relay.Cut();
        Wait(() => Told.Count > 0);
        Step(20, 0.2);
    }

    protected void ListenToAll()
    {
        foreach (MultiplayManager.CallbackType kind in Enum.GetValues<MultiplayManager.CallbackType>())
            Manager.RegisterCallback(kind, info => Told.Add($"{kind}{Describe(info)}"));
    }

    private static string Describe(MultiplayCallbackInfo info) => string.Concat(
        info.TargetPlayer is { } player ? $" {player.NickName}" : "",
        info.ChangeProps is { } changes ? $" {string.Join(' ', changes.Select(change => $"{change.Key}={change.Value ?? "none"}"))}" : "",
        info.ErrorInfo.ResultCode != 0 ? $" {info.ErrorInfo.ResultCode} {info.ErrorInfo.MessageKey}" : "");
}
