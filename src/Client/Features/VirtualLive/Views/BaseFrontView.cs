namespace Velmo;

/// <summary>What lies over the hall.</summary>
public abstract class BaseFrontView : Component
{
    protected VirtualLiveController controller = null!;

    public virtual void Setup(VirtualLiveController controller) => this.controller = controller;

    /// <param name="state">Whose clock it is.</param>
    public virtual void SetActiveCountDown(IState? state, bool active)
    {
    }

    public virtual void UpdateCountDown(long timeMs)
    {
    }

    /// <summary>Covers the whole picture.</summary>
    public virtual void Fade(Color color, float duration)
    {
    }
}
