using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>What the test scenes of rooms have in common: somebody who has signed in, and a sheet that says what happens.</summary>
public abstract class RoomTestScene : SceneEntryPoint
{
    private const int LongestLine = 80;

    private readonly Queue<string> lines = [];

    [Part] private readonly Text log = null!;

    /// <summary>How the others call this player.</summary>
    public new string Name { get; set; } = "";

    protected static MultiplayManager Manager => MultiplayManager.Instance;

    /// <summary>The name comes before whatever else is told.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        Manager.EventOnConnected += Introduce;
    }

    protected override void OnFirstFrame() => StartRoutine(Open());

    protected override void OnDestroyed()
    {
        if (MultiplayManager.ExistsInstance) Manager.EventOnConnected -= Introduce;
        base.OnDestroyed();
    }

    /// <summary>Everything can be asked for from now on.</summary>
    protected abstract void Begin();

    /// <summary>On the sheet, the newest last, and in the log.</summary>
    protected void Write(string line)
    {
        Log.Info(line);
        lines.Enqueue(line.Length > LongestLine ? $"{line[..LongestLine]} …" : line);
        log.Content = string.Join('\n', lines);
        while (lines.Count > 1 && log.PreferredHeight > log.RectTransform.Rect.Height)
        {
            lines.Dequeue();
            log.Content = string.Join('\n', lines);
        }
    }

    private void Introduce(MultiplayCallbackInfo info)
    {
        if (Name.Length > 0) Manager.SetNickName(Name);
    }

    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn();
        GameLoop.Current.IsPreparing = false;
        Begin();
    }
}
