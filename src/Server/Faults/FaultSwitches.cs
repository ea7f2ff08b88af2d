using System.IO.Enumeration;

namespace Velmo.Server;

/// <summary>Which calls fail, set by tests or by a file that is read again when it has changed.</summary>
public sealed class FaultSwitches
{
    private readonly Lock access = new();
    private readonly string file;
    private readonly Action<string> log;
    private readonly List<Switch> set = [];
    private List<Switch> written = [];
    private DateTime writtenAt;
    private int silences;

    internal FaultSwitches(string file, Action<string> log)
    {
        this.file = file;
        this.log = log;
    }

    /// <summary>Whether somebody waits for an answer that never comes.</summary>
    public bool KeepSilence => Volatile.Read(ref silences) > 0;

    /// <param name="calls">As the log names them, with stars for any text: "GET system", "PUT user/*/auth", "* *".</param>
    public void Set(string calls, Fault fault)
    {
        lock (access) set.Add(new Switch(calls, fault));
    }

    public void Clear()
    {
        lock (access) set.Clear();
    }

    internal async Task Silence(CancellationToken end)
    {
        Interlocked.Increment(ref silences);
        await Task.Delay(Timeout.InfiniteTimeSpan, end).ContinueWith(static _ => { }, TaskScheduler.Default);
        Interlocked.Decrement(ref silences);
    }

    internal Fault? Take(string call)
    {
        lock (access)
        {
            ReadAgain();
            Switch? found = set.Concat(written).FirstOrDefault(one => one.Left > 0 && one.Means(call));
            if (found is null) return null;
            found.Left--;
            return found.Fault;
        }
    }

    private void ReadAgain()
    {
        // A missing file has a time too, the same one always.
        DateTime changedAt = File.GetLastWriteTimeUtc(file);
        if (changedAt == writtenAt) return;
        string[] lines = File.Exists(file) ? File.ReadAllLines(file) : [];
        written = [.. FaultFile.Read(lines, log).Select(line => new Switch(line.Calls, line.Fault))];
        writtenAt = changedAt;
    }

    private sealed class Switch(string calls, Fault fault)
    {
        public Fault Fault { get; } = fault;

        public int Left { get; set; } = fault.Times;

        public bool Means(string call) => FileSystemName.MatchesSimpleExpression(calls, call, ignoreCase: false);
    }
}
