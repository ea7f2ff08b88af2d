namespace Velmo;

/// <summary>Runs the live scene in one of its modes.</summary>
public abstract class BaseController : Component
{
    /// <summary>It is over, and the next scene on its way.</summary>
    protected bool IsExit { get; set; }

    /// <summary>Leaves the scene, once.</summary>
    public void Exit()
    {
        if (IsExit) return;
        IsExit = true;
        OnExit();
    }

    /// <summary>The window was minimised, or the player turned to another one.</summary>
    protected virtual void OnSystemPause()
    {
    }

    protected virtual void OnExit()
    {
    }

    /// <summary>Call the base when you override it.</summary>
    protected override void OnCreated() => Screen.FocusLost += OnSystemPause;

    /// <inheritdoc cref="OnCreated"/>
    protected override void OnDestroyed() => Screen.FocusLost -= OnSystemPause;

    /// <inheritdoc cref="OnCreated"/>
    protected override void OnPause() => OnSystemPause();
}
