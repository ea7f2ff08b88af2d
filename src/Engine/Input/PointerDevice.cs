namespace Velmo.Engine;

/// <summary>What makes a touch. Keys that play lanes touch too, but press no control.</summary>
public enum PointerDevice
{
    Mouse, Finger, LaneKey,
}
