namespace Velmo.Engine;

/// <summary>Something that is made on another thread. Ready from the beginning of a frame on.</summary>
public sealed class LoadRequest<T> : IRequest where T : class
{
    internal LoadRequest(Func<T?> load)
    {
        Inbox inbox = GameLoop.Current.Inbox;
        BackgroundLoads.Run(() =>
        {
            T? result = null;
            try
            {
                result = load();
            }
            catch (Exception error)
            {
                Log.Exception(error, "A load in the background");
            }

            inbox.Post(() => Finish(result));
        });
    }

    public bool IsDone { get; private set; }

    /// <summary>0 or 1: how far a single file has come is not known.</summary>
    public float Progress => IsDone ? 1 : 0;

    /// <summary>None while it is on its way, and when there is no such thing.</summary>
    public T? Result { get; private set; }

    private void Finish(T? result)
    {
        Result = result;
        IsDone = true;
    }
}
