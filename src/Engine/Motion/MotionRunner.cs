namespace Velmo.Engine;

/// <summary>Moves everything that is on its way, once a frame, in the order of its start.</summary>
public sealed class MotionRunner
{
    private readonly List<Motion> running = [];

    /// <summary>How many are under way, paused ones included.</summary>
    public int Count => running.Count;

    internal void Add(Motion motion)
    {
        if (motion.IsListed) return;
        motion.IsListed = true;
        running.Add(motion);
    }

    internal void KillAll(object keyOrTarget, bool complete)
    {
        for (int i = 0; i < running.Count; i++)
            if (keyOrTarget.Equals(running[i].Key) || ReferenceEquals(keyOrTarget, running[i].Target)) running[i].Kill(complete);
    }

    internal void Step()
    {
        // What begins meanwhile has its first step in the next frame.
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            Motion motion = running[i];
            if (motion.HasLostTarget) motion.Drop();
            if (!motion.IsPlaying || motion.IsPart) continue;
            try
            {
                motion.Advance(motion.IsUnscaled ? Time.UnscaledDeltaTime : Time.DeltaTime);
            }
            catch (Exception error)
            {
                Log.Exception(error, "A motion, which ends here");
                motion.Drop();
            }
        }

        running.RemoveAll(Leaves);
    }

    private static bool Leaves(Motion motion) => !(motion.IsListed = !motion.IsOver && !motion.IsPart);
}
