/*
 * Stands in for a real screen so that tests can see and steer the manager's calls. Every hook goes
 * through Note, which writes the screen's name and the hook into one static list shared by all
 * probes, then throws if that hook is set to fail. Properties decide whether the screen reports
 * its boot and how it answers OnWillExit; Boot, AnswerWith and LeaveNow give those reports later
 * from outside.
 */
namespace Velmo.Client.Tests;

/// <summary>A screen that writes down its hooks and behaves as a test wants.</summary>
public sealed class ProbeScreen : ScreenLayer
{
    public static List<string> Hooks { get; } = [];

    /// <summary>The hook in which the next error happens.</summary>
    public static string Failing { get; set; } = "";

    public object? BootData { get; private set; }

    public bool BootsLater { get; set; }

    public WillExitBehaviourStatus Answer { get; set; } = WillExitBehaviourStatus.OK;

    public Action? Booting { get; set; }

    public void Boot() => ScreenBootDone();

    public void AnswerWith(WillExitBehaviourStatus status) => ScreenWillExitDone(status);

    public void LeaveNow() => ScreenExitDone();

    protected override void OnBoot()
    {
        // The argument is read before Booting runs, since that action may bring in other screens.
        // The boot is reported last, so what Booting changes is in place by then.
        BootData = ScreenManager.Instance.GetBootData<string>();
        Booting?.Invoke();
        Note(nameof(OnBoot));
        if (!BootsLater) ScreenBootDone();
    }

    protected override void OnInitComponent() => Note(nameof(OnInitComponent));

    protected override void OnScreenStart() => Note(nameof(OnScreenStart));

    protected override void OnFinishStartAnimation() => Note(nameof(OnFinishStartAnimation));

    protected override void OnWillExit()
    {
        Note(nameof(OnWillExit));
        ScreenWillExitDone(Answer);
    }

    protected override void OnExitStart() => Note(nameof(OnExitStart));

    protected override void OnExited() => Note(nameof(OnExited));

    /// <summary>
    /// The hook is recorded before the error, so a failing hook still shows in the list. Failing
    /// stays set, so the same hook throws again on its next call.
    /// </summary>
    private void Note(string hook)
    {
        Hooks.Add($"{Name} {hook}");
        if (Failing == hook) throw new InvalidOperationException($"{Name} fails in {hook}");
    }
}
