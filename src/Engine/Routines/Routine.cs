using System.Collections;

namespace Velmo.Engine;

/// <summary>A running iterator and what it waits for. Ends with the component that hosts it.</summary>
public sealed class Routine
{
    private readonly RoutineRunner runner;
    private readonly IEnumerator steps;
    private readonly List<Routine> waiting = [];
    private object? waitsFor;
    private Routine? nested;
    private bool isRunning;
    private long lastPass;
    private long waitingSince;

    internal Routine(RoutineRunner runner, Component host, IEnumerator steps)
    {
        this.runner = runner;
        this.steps = steps;
        Host = host;
    }

    public Component Host { get; }

    /// <summary>Ended, failed or stopped.</summary>
    public bool IsDone { get; private set; }

    internal bool WaitsForEndOfFrame => waitsFor is Wait.ForEndOfFrame;

    internal IEnumerator Steps => steps;

    /// <summary>Another routine's end may have taken this one further before its own turn came.</summary>
    internal bool HadItsTurn => lastPass == runner.Pass;

    /// <summary>Ends it here and runs its clean-up blocks, also those of an iterator that it waits for.</summary>
    internal void Stop()
    {
        if (IsDone) return;
        // Itself first: the end of the iterator would take it one step further.
        End();
        nested?.Stop();
        // A routine that stops itself cleans up when its present step has returned.
        if (!isRunning) CleanUp();
    }

    /// <summary>What waits for time waits for another frame at least, also when it began to wait early in this one.</summary>
    internal bool CanGoOn() => waitsFor switch
    {
        Routine other => other.IsDone,
        IRequest request => request.IsDone,
        Wait wait => Time.Frame > waitingSince && wait.IsOver(),
        _ => Time.Frame > waitingSince,
    };

    /// <summary>Runs up to the next wait.</summary>
    internal void Advance()
    {
        if (isRunning || IsDone) return;
        isRunning = true;
        lastPass = runner.Pass;
        nested = null;
        try
        {
            while (!IsDone)
            {
                if (!steps.MoveNext()) End();
                else if (MustWait(steps.Current)) break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, $"A routine of {Host.GetType().Name} on {Host.Name}");
            End();
        }

        isRunning = false;
        if (IsDone) CleanUp();
    }

    private bool MustWait(object? reason)
    {
        waitsFor = reason;
        waitingSince = Time.Frame;
        switch (reason)
        {
            case IEnumerator iterator:
                waitsFor = nested = runner.Start(Host, iterator);
                nested.AddWaiting(this);
                return !IsDone;
            case Routine other:
                other.AddWaiting(this);
                return true;
            case Wait wait:
                return !wait.Begin();
            default:
                return true;
        }
    }

    private void AddWaiting(Routine other)
    {
        if (!IsDone) waiting.Add(other);
    }

    private void End()
    {
        if (IsDone) return;
        IsDone = true;
        runner.Forget(this);
        if (!runner.IsStepping) return;
        foreach (Routine other in waiting)
            if (other.waitsFor == this) other.Advance();
    }

    private void CleanUp()
    {
        try
        {
            (steps as IDisposable)?.Dispose();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"The clean-up of a routine of {Host.GetType().Name}");
        }
    }
}
