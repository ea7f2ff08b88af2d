namespace Velmo;

/// <summary>Something in an area that can be tapped.</summary>
public interface IAreaObject
{
    Vector2 Size { get; }

    AreaObjectRoleType RoleType { get; }

    Action<IAreaObject>? OnClick { get; set; }

    /// <summary>Makes it take taps.</summary>
    void AddTapEvent();

    /// <summary>None until it takes taps.</summary>
    EventSystemGestureHandler? EventGestureHandler { get; }
}
