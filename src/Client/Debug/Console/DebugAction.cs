/*
 * Runs its option on a click; ShowValue has nothing to show.
 */
namespace Velmo;

/// <summary>Something to do.</summary>
public sealed class DebugAction : DebugOptionControl
{
    public override void ShowValue()
    {
    }

    private void OnClick() => Option.Do();
}
