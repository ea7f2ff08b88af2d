namespace Velmo;

/// <summary>What is seen of somebody in the town.</summary>
public sealed class AreaObjectCharacterView : Component
{
    /// <summary>Their figure stands here, and fades with it.</summary>
    [Part] public ColorFader SpineParent { get; private set; } = null!;
}
