using System.Collections;

namespace Velmo.Engine;

/// <summary>Takes every routine one step further each frame, in the order in which they were started.</summary>
public sealed class RoutineRunner
{
    private readonly List<Routine> running = [];
    private readonly Dictionary<IEnumerator, Routine> driven = new(ReferenceEqualityComparer.Instance);
    private bool hasGaps;

    public int Count => driven.Count;

    /// <summary>While this holds, a routine goes on in the very step in which the one it waits for ends.</summary>
    internal bool IsStepping { get; private set; }

    internal long Pass { get; private set; }

    internal Routine Start(Component host, IEnumerator steps)
    {
        if (!host.IsAlive() || !host.SceneObject.ActiveInHierarchy)
        {
            Log.Error($"{host.Name} is hidden or gone: its {host.GetType().Name} cannot start a routine");
            var refused = new Routine(this, host, Array.Empty<object>().GetEnumerator());
            refused.Stop();
            return refused;
        }

        // An iterator that another host drives already is waited for, not driven twice.
        if (driven.TryGetValue(steps, out Routine? other)) steps = After(other);

        var routine = new Routine(this, host, steps);
        driven[steps] = routine;
        running.Add(routine);
        (host.Routines ??= []).Add(routine);
        routine.Advance();
        return routine;
    }

    internal void StopAll(Component host)
    {
        if (host.Routines is not { Count: > 0 } own) return;
        using PooledList<Routine> all = PooledList.Of(own);
        foreach (Routine routine in all.Items) routine.Stop();
    }

    internal void Step() => AdvanceAll(endOfFrame: false);

    internal void EndFrame() => AdvanceAll(endOfFrame: true);

    internal void Forget(Routine routine)
    {
        hasGaps = true;
        driven.Remove(routine.Steps);
        routine.Host.Routines?.Remove(routine);
    }

    private static IEnumerator After(Routine other)
    {
        yield return other;
    }

    private void AdvanceAll(bool endOfFrame)
    {
        IsStepping = true;
        Pass++;
        // Routines started meanwhile had their first step inside the starting call.
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            Routine routine = running[i];
            if (routine.IsDone || routine.HadItsTurn || routine.WaitsForEndOfFrame != endOfFrame) continue;
            if (endOfFrame || routine.CanGoOn()) routine.Advance();
        }

        IsStepping = false;
        if (!hasGaps) return;
        hasGaps = false;
        running.RemoveAll(static routine => routine.IsDone);
    }
}
