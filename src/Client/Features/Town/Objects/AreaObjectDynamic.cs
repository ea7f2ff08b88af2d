namespace Velmo;

/// <summary>Somebody or something that moves about an area.</summary>
public class AreaObjectDynamic : AreaObjectBase
{
    protected override void OnLateUpdate() => UpdateViewPosition();
}
