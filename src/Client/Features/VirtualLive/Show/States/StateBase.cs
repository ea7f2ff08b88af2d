/*
 * Keeps the place, the length and the controller for the parts of an evening. PreLoad has to run
 * before anything else, as controller is null until then, and it is where the subclasses set
 * Duration.
 */
namespace Velmo;

public abstract class StateBase : IState
{
    protected VirtualLiveController controller = null!;

    public int Index { get; private set; }

    public long Duration { get; protected set; }

    public virtual int? StageId => null;

    public virtual void PreLoad(int index, VirtualLiveController controller) => (Index, this.controller) = (index, controller);

    public abstract void Init(long timeMs);

    public abstract void Execute(long timeMs);

    public abstract void Uninit();

    public abstract void FadeIn(float duration);

    public abstract void FadeOut(float duration);

    /// <summary>
    /// Does nothing here; a part that has sound or timelines to stop overrides it.
    /// </summary>
    public virtual void Pause()
    {
    }

    public virtual void Resume(long timeMs)
    {
    }
}
