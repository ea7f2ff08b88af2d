/*
 * Resolves a clip's track to the object and number it moves, then reads and writes that number as
 * floats. Binding goes through Find once; afterwards MixedValue takes the rest value and writes
 * the blended result. Being a record struct, equal owner and property make equal keys, so ClipMix
 * lets several clips share one value.
 */
namespace Velmo.Engine;

/// <summary>The very value that a track moves.</summary>
/// <param name="Property">None for the active state of an object.</param>
internal readonly record struct TrackTarget(object Owner, FloatProperty? Property)
{
    public int Channels => Property?.Channels ?? 1;

    /// <summary>What is missing is named in the log.</summary>
    public static TrackTarget? Find(Clip clip, ClipTrack track, SceneObject root)
    {
        // Fewer curves than channels are fine, more are refused: two curves on an active state,
        // which has one channel, give null.
        if (Find(track, root) is { } found && track.Curves.Length <= found.Channels) return found;
        Log.Warning($"Clip {clip.Name}: {root.Name} has no \"{track.Path}\" with {track.Component}.{track.Property}");
        return null;
    }

    public void Read(Span<float> values)
    {
        if (Property is null) values[0] = ((SceneObject)Owner).ActiveSelf ? 1 : 0;
        else Property.Read(Owner, values);
    }

    public void ReadRest(Span<float> values)
    {
        // An active state has no stored rest, so its state at this moment counts as rest.
        if (Property is null) Read(values);
        else Property.ReadRest(Owner, values);
    }

    public void Write(ReadOnlySpan<float> values)
    {
        // Blended weights give fractions: 0.4 switches the object off, 0.5 on.
        if (Property is null) ((SceneObject)Owner).SetActive(values[0] >= 0.5f);
        else Property.Write(Owner, values);
    }

    private static TrackTarget? Find(ClipTrack track, SceneObject root)
    {
        SceneObject? at = track.Path.Length == 0 ? root : root.FindByPath(track.Path);
        if (at is null) return null;
        if (track is { Component: "SceneObject", Property: "Active" }) return new TrackTarget(at, null);

        // Compares the exact runtime type name, so a base class name finds nothing; of several
        // matches the first wins.
        object? owner = track.Component == "Transform" ? at.Transform : at.Components.FirstOrDefault(it => it.GetType().Name == track.Component);
        if (owner is null) return null;
        // Numbers the owner names itself go before properties of its type.
        FloatProperty? property = (owner as INamedNumbers)?.FindNumber(track.Property) ?? FloatProperty.Find(owner.GetType(), track.Property);
        return property is null ? null : new TrackTarget(owner, property);
    }
}
