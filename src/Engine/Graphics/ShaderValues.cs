/*
 * Keeps every value as a run of floats in one shared array, with a small entry per name that says
 * where its run starts and how long it is. The typed setters turn vectors, colours and matrices
 * into floats and end in the one that takes a span of floats; the typed getters read back through
 * the same lookup. Textures sit in the entry itself, so a name can hold numbers and a texture side
 * by side.
 */
using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// Named values for shaders. A renderer's own go before its material's, and those before the global ones. Several owners can share a
/// block: each sets its names and leaves the others.
/// </summary>
public sealed class ShaderValues
{
    private readonly List<Entry> entries = [];
    private float[] numbers = [];
    private int used;

    /// <summary>Changes with every value that becomes another one.</summary>
    public int Version { get; private set; }

    public void Set(ValueName name, float value) => Set(name, new ReadOnlySpan<float>(in value));

    public void Set(ValueName name, Vector4 value) => Set(name, new ReadOnlySpan<Vector4>(in value));

    public void Set(ValueName name, Color value) => Set(name, value.ToVector4());

    public void Set(ValueName name, in Matrix4x4 value) => Set(name, new ReadOnlySpan<Matrix4x4>(in value));

    public void Set(ValueName name, ReadOnlySpan<Vector4> values) => Set(name, MemoryMarshal.Cast<Vector4, float>(values));

    public void Set(ValueName name, ReadOnlySpan<Matrix4x4> values) => Set(name, MemoryMarshal.Cast<Matrix4x4, float>(values));

    public void Set(ValueName name, ReadOnlySpan<float> values)
    {
        // Equal numbers leave the version as it is. An empty span goes on, since an unset name
        // also reads as empty.
        if (!values.IsEmpty && Numbers(name).SequenceEqual(values)) return;
        ref Entry entry = ref EntryFor(name);
        if (entry.Length != values.Length)
        {
            // Another length takes a new run at the end: 4 floats at 0 that become 8 start at 4,
            // and 12 are used.
            entry.Start = used;
            entry.Length = values.Length;
            used += values.Length;
            if (used > numbers.Length) Array.Resize(ref numbers, Math.Max(used, numbers.Length * 2));
        }

        values.CopyTo(numbers.AsSpan(entry.Start));
    }

    public void Set(ValueName name, Texture? texture) => EntryFor(name).Texture = texture;

    /// <summary>The numbers of a value, or nothing when it is not set.</summary>
    public ReadOnlySpan<float> Numbers(ValueName name)
    {
        int at = IndexOf(name);
        return at < 0 ? default : numbers.AsSpan(entries[at].Start, entries[at].Length);
    }

    public float Float(ValueName name) => Numbers(name) is { Length: > 0 } found ? found[0] : 0;

    /// <summary>
    /// Fewer than four numbers give zero; of more, the first four count.
    /// </summary>
    public Vector4 Vector(ValueName name) => Numbers(name) is { Length: >= 4 } found ? new Vector4(found) : default;

    public Color Color(ValueName name) => Engine.Color.From(Vector(name));

    public Texture? Texture(ValueName name) => IndexOf(name) is >= 0 and int at ? entries[at].Texture : null;

    public void CopyFrom(ShaderValues other)
    {
        entries.Clear();
        entries.AddRange(other.entries);
        // A copy of the array, so that later changes to one block don't reach the other.
        numbers = [.. other.numbers];
        used = other.used;
        Version++;
    }

    private int IndexOf(ValueName name)
    {
        ReadOnlySpan<Entry> all = CollectionsMarshal.AsSpan(entries);
        for (int i = 0; i < all.Length; i++)
            if (all[i].Name == name.Number) return i;
        return -1;
    }

    /// <summary>
    /// The reference points into the list's storage; add no entry while holding it, or writes may
    /// miss the list.
    /// </summary>
    private ref Entry EntryFor(ValueName name)
    {
        Version++;
        int at = IndexOf(name);
        if (at < 0)
        {
            at = entries.Count;
            entries.Add(new Entry { Name = name.Number });
        }

        return ref CollectionsMarshal.AsSpan(entries)[at];
    }

    private struct Entry
    {
        public int Name;
        public int Start;
        public int Length;
        public Texture? Texture;
    }
}
