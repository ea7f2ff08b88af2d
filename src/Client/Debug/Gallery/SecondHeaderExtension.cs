namespace Velmo;

/// <summary>The panel that takes the place of the first one.</summary>
public sealed class SecondHeaderExtension : HeaderExtensionBase
{
    public override string PrefabPath => "Gallery/SecondHeaderExtension";
}
