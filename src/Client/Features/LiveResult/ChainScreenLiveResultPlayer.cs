namespace Velmo;

/// <summary>Makes the pages of a result and plays them one after another: the end of one starts the next.</summary>
public sealed class ChainScreenLiveResultPlayer
{
    public const string SCREEN_PREFAB_PATH = "LiveResult/Screen/";

    private readonly Queue<ScreenLiveResultBase> queue = [];

    public enum PlayStatus
    {
        Ready = 0,
        Initialize = 1,
        Play = 2,
    }

    public Action? OnFinished { get; private set; }

    /// <summary>Asked before each page; one that is refused goes unseen.</summary>
    public Func<ScreenLiveResultBase, bool>? OnChangeScreen { get; private set; }

    public PlayStatus Status { get; private set; }

    public ScreenLiveResultBase? CurrentScreen { get; private set; }

    /// <summary>Without the one that is shown.</summary>
    public int QueueScreenCount => queue.Count;

    /// <summary>Begins a new chain.</summary>
    public void Initialize()
    {
        queue.Clear();
        Status = PlayStatus.Initialize;
    }

    /// <summary>Makes a page and queues it. None when it has no template: the others play without it.</summary>
    public T? ChainScreen<T>(ScreenLiveResultType type, SceneObject parent, bool isEndedDestroy) where T : ScreenLiveResultBase
    {
        if (Create<T>(type, parent) is not { } page) return null;
        page.Initialize(isEndedDestroy);
        EnqueueScreenQueue(page);
        return page;
    }

    public void EnqueueScreenQueue(ScreenLiveResultBase page)
    {
        queue.Enqueue(page);
        page.OnFinishEnd += DequeueScreenQueue;
    }

    /// <param name="onChange">None shows every page.</param>
    public void Play(Func<ScreenLiveResultBase, bool>? onChange, Action? onFinish)
    {
        (OnChangeScreen, OnFinished) = (onChange, onFinish);
        Status = PlayStatus.Play;
        DequeueScreenQueue();
    }

    private static T? Create<T>(ScreenLiveResultType type, SceneObject parent) where T : ScreenLiveResultBase
    {
        string path = $"{SCREEN_PREFAB_PATH}Screen{type}";
        try
        {
            return Templates.Create(path, parent).GetComponent<T>() ?? throw new TemplateException($"{path} is no {typeof(T).Name}");
        }
        catch (TemplateException exception)
        {
            LogUtility.LogException(exception);
            return null;
        }
    }

    private void DequeueScreenQueue()
    {
        while (queue.TryDequeue(out ScreenLiveResultBase? page))
        {
            CurrentScreen = page;
            if (OnChangeScreen?.Invoke(page) == false) continue;
            page.StartScreen();
            return;
        }

        Status = PlayStatus.Ready;
        OnFinished?.Invoke();
        CurrentScreen = null;
    }
}
