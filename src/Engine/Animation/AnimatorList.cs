namespace Velmo.Engine;

/// <summary>The animators that are switched on. First all write their picture, then the events of their clips go out.</summary>
public sealed class AnimatorList
{
    private readonly List<Animator> active = [];

    internal void Add(Animator animator) => active.Add(animator);

    internal void Remove(Animator animator) => active.Remove(animator);

    internal void Step()
    {
        using PooledList<Animator> now = PooledList.Of(active);
        foreach (Animator animator in now.Items)
            if (animator.IsActiveAndEnabled) animator.Write();
        foreach (Animator animator in now.Items) animator.Tell();
    }
}
