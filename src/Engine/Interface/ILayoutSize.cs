namespace Velmo.Engine;

/// <summary>
/// A component that tells layouts how large its object wants to be. Heights are asked for when the width is settled. An object without
/// such a component keeps its size.
/// </summary>
public interface ILayoutSize
{
    float PreferredWidth { get; }

    float PreferredHeight { get; }

    /// <summary>It is never made smaller than this, whatever the room.</summary>
    float MinWidth => 0;

    /// <summary>Lines of a text can be broken anew, but not squeezed.</summary>
    float MinHeight => PreferredHeight;
}
