namespace Velmo.Engine;

/// <summary>Plays one track for one director, from its start until it is stopped.</summary>
public abstract class TrackPlayer
{
    /// <summary>All tracks have their players, and nothing has been shown yet.</summary>
    protected internal virtual void Begin()
    {
    }

    /// <param name="hasJumped">It did not play up to here, it was sent.</param>
    /// <param name="calls">What is due goes here: it is called when all timelines have shown their moment.</param>
    protected internal abstract void Show(double time, bool hasJumped, List<Action> calls);

    protected internal virtual void End()
    {
    }
}
