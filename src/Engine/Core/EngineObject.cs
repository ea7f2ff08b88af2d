using System.Diagnostics.CodeAnalysis;

namespace Velmo.Engine;

/// <summary>What the engine creates and destroys: scene objects, their components, assets.</summary>
public abstract class EngineObject
{
    private bool isLeaving;

    public string Name { get; set; } = "";

    public bool IsDestroyed { get; private set; }

    /// <summary>Lets the object leave at the end of this frame's work, before anything is drawn. Twice does nothing.</summary>
    public void Destroy()
    {
        if (!IsDestroyed) GameLoop.Current.Graveyard.Add(this);
    }

    /// <summary>Lets the object leave now, inside the call.</summary>
    public void DestroyImmediate()
    {
        if (isLeaving) return;
        isLeaving = true;
        OnLeave();
        IsDestroyed = true;
    }

    /// <summary>Frees what the object holds. Runs once.</summary>
    private protected virtual void OnLeave()
    {
    }

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class EngineObjectExtensions
{
    /// <summary>
    /// The one test for "there and not destroyed", also through an interface or <c>object</c>. <c>is null</c> and <c>?.</c> do not see
    /// that an object was destroyed.
    /// </summary>
    public static bool IsAlive([NotNullWhen(true)] this object? value) => value is EngineObject it ? !it.IsDestroyed : value is not null;

    /// <summary>The value itself, or none when it was destroyed: makes <c>??</c> and <c>?.</c> usable.</summary>
    public static T? OrNone<T>(this T? value) where T : class => value.IsAlive() ? value : null;
}
