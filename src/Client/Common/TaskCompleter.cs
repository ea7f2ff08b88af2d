namespace Kt;

/// <summary>Runs several tasks side by side and says when the last of them is done.</summary>
public sealed class TaskCompleter
{
    private readonly List<Action<Action>> taskList = [];
    private Action? callback;

    /// <summary>Adds a task: it gets a callback and calls it when it is done, at once or later.</summary>
    public void AddTask(Action<Action>? task)
    {
        if (task != null) taskList.Add(task);
    }

    public void SetCallback(Action? callback) => this.callback = callback;

    public void Run()
    {
        if (taskList.Count == 0)
        {
            callback?.Invoke();
            return;
        }

        // The last callback may already prepare the next run.
        int left = taskList.Count;
        foreach (Action<Action> task in taskList.ToArray()) task(Done);

        void Done()
        {
            if (--left == 0) callback?.Invoke();
        }
    }
}
