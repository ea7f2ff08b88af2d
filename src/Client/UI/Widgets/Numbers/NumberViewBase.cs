using System.Collections;

namespace Velmo.UI;

/// <summary>Shows a number and can count up to it.</summary>
public abstract class NumberViewBase : Component
{
    public virtual void Setup()
    {
    }

    public virtual void UpdateNumber(int number)
    {
    }

    /// <summary>A routine for the caller to run.</summary>
    public IEnumerator Countup(int start, int end, float sec, Action? onFinished = null)
    {
        for (float elapsed = 0; elapsed < sec; elapsed += Time.DeltaTime)
        {
            UpdateNumber((int)(start + ((double)end - start) * elapsed / sec));
            yield return null;
        }

        UpdateNumber(end);
        onFinished?.Invoke();
    }
}
