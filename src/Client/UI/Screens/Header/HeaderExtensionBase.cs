namespace Velmo;

/// <summary>A panel of a screen's own in the header, in place of the player's.</summary>
public abstract class HeaderExtensionBase : Component
{
    /// <summary>The template that it was made from.</summary>
    public abstract string PrefabPath { get; }

    public Action<HeaderExtensionBase>? OnInitialize { get; set; }

    public virtual void Initialize() => OnInitialize?.Invoke(this);

    /// <summary>Shows the present numbers.</summary>
    public virtual void UpdateInfo()
    {
    }
}
