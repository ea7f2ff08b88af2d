namespace Velmo;

/// <summary>An example of a screen's own panel in the header.</summary>
public sealed class FirstHeaderExtension : HeaderExtensionBase
{
    public override string PrefabPath => "Gallery/FirstHeaderExtension";
}
