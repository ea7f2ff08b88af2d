using Velmo.Engine;

namespace Velmo;

/// <summary>Runs the live scene in one of its modes.</summary>
public abstract class BaseController : Component
{
    private bool isExit;

    /// <summary>Leaves the scene, once.</summary>
    public void Exit()
    {
        if (isExit) return;
        isExit = true;
        OnExit();
    }

    /// <summary>The window was minimised, or lost the player's attention.</summary>
    protected virtual void OnSystemPause(bool pause)
    {
    }

    protected virtual void OnExit()
    {
    }

    protected override void OnCreated() => Screen.FocusLost += LoseFocus;

    protected override void OnDestroyed() => Screen.FocusLost -= LoseFocus;

    protected override void OnPause() => OnSystemPause(true);

    protected override void OnResume() => OnSystemPause(false);

    private void LoseFocus() => OnSystemPause(true);
}
