using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>Turns what the devices report between two frames into the touches of a frame.</summary>
internal sealed class TouchTracker
{
    private readonly List<Contact> contacts = new(32);
    private readonly List<Touch> touches = new(32);

    public ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(touches);

    private Span<Contact> Contacts => CollectionsMarshal.AsSpan(contacts);

    public void Press(PointerDevice device, long deviceId, Vector2 position, double time, bool wasDown = false)
    {
        Release(device, deviceId, TouchPhase.Cancelled, time); // Its end got lost.
        contacts.Add(new Contact(device, deviceId, position, time, wasDown));
    }

    public void Move(PointerDevice device, long deviceId, Vector2 position, double time)
    {
        foreach (ref Contact contact in Contacts)
            if (contact.Device == device && contact.DeviceId == deviceId && !contact.IsReleased) contact.Move(position, time);
    }

    public void Release(PointerDevice device, long deviceId, TouchPhase phase, double time)
    {
        foreach (ref Contact contact in Contacts)
            if (contact.Device == device && contact.DeviceId == deviceId && !contact.IsReleased) contact.End(phase, time);
    }

    /// <summary>Lane keys are also let go by the system itself just before it tells why, which must not count as a flick.</summary>
    public void CancelAll(double time, bool onlyLaneKeys = false)
    {
        foreach (ref Contact contact in Contacts)
        {
            if (contact.Device == PointerDevice.LaneKey) contact.End(TouchPhase.Cancelled, time);
            else if (!contact.IsReleased && !onlyLaneKeys) contact.End(TouchPhase.Cancelled, time);
        }
    }

    public void FixFrame(double now, float flick)
    {
        touches.Clear();
        foreach (ref Contact contact in Contacts)
        {
            if (!contact.HasBegun && !TryNumber(ref contact)) continue;
            touches.Add(contact.Advance(now, flick));
        }

        contacts.RemoveAll(static contact => contact.IsOver);
    }

    /// <summary>The mouse is always one and the same touch: its second press waits until the end of the first has been shown.</summary>
    private bool TryNumber(ref Contact newcomer)
    {
        ulong fingers = 0, pointers = 0;
        foreach (ref readonly Contact other in Contacts)
        {
            if (!other.HasBegun) continue;
            if (newcomer.Device == PointerDevice.Mouse && other.Device == PointerDevice.Mouse) return false;
            fingers |= 1ul << other.FingerId;
            if (other.PointerId >= 0) pointers |= 1ul << other.PointerId;
        }

        newcomer.FingerId = BitOperations.TrailingZeroCount(~fingers);
        if (newcomer.Device != PointerDevice.LaneKey) newcomer.PointerId = BitOperations.TrailingZeroCount(~pointers);
        return true;
    }
}
