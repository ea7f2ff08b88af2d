using System.Collections;

namespace Velmo;

/// <summary>A part of a result page that reveals itself.</summary>
public abstract class LiveResultPanelBase : Component
{
    [Part] private readonly SceneObject title = null!;
    [Part] private readonly SceneObject? root = null;

    /// <summary>Hides it until it plays.</summary>
    public virtual void Initialize() => SetVisible(false);

    /// <summary>Reveals it: a routine for the page to run.</summary>
    public virtual IEnumerator Play()
    {
        SetVisible(true);
        yield break;
    }

    /// <summary>Shows everything at once.</summary>
    public virtual void Finish() => SetVisible(true);

    /// <summary>What has to happen before the page may go on, also when the player skipped it: a routine.</summary>
    public virtual IEnumerator FinishScreen()
    {
        yield break;
    }

    /// <summary>Seconds from the start of one counter to that of the next. A 0 does not count for long.</summary>
    protected static float GetCountupPlayNextProcessDelay(LiveResultNumberCountup counter, int num) =>
        (num == 0 ? 0 : counter.CountupSec) + counter.NumberTweenDelay + counter.NumberTweenDuration / 2;

    private void SetVisible(bool isVisible)
    {
        title.SetActive(isVisible);
        root?.SetActive(isVisible);
    }
}
