/*
 * Shows one child per second with a sound, from the third child to the first, and hides them all
 * at the end. StartCountdown stops a running count first, so two never overlap.
 */
using System.Collections;

namespace Velmo;

/// <summary>Counts three seconds before play goes on.</summary>
public sealed class CountdownView : Component
{
    private SceneObject[] steps = [];
    private Routine? count;

    /// <summary>The children are the steps; the first one shows last.</summary>
    public void Setup()
    {
        steps = [.. SceneObject.Children];
        Reset();
    }

    public void StartCountdown()
    {
        StopCountdown();
        count = StartRoutine(Count());
    }

    public void StopCountdown()
    {
        if (count is not null) StopRoutine(count);
        count = null;
        Reset();
    }

    public void Reset()
    {
        foreach (SceneObject step in steps) step.SetActive(false);
    }

    private IEnumerator Count()
    {
        for (int i = 2; i >= 0; i--)
        {
            // With fewer than three children the missing steps pass silently, but each still takes
            // its second, so the length stays at three.
            if (i < steps.Length)
            {
                SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_LIVE_COUNT_DOWN);
                steps[i].SetActive(true);
            }

            yield return Wait.Seconds(1);
        }

        Reset();
    }
}
