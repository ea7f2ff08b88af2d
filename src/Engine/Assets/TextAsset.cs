using System.Text;

namespace Velmo.Engine;

/// <summary>A file taken as it is: text, bytes, or a record written as JSON.</summary>
public sealed class TextAsset : EngineObject
{
    private string? text;

    public TextAsset(string name, byte[] bytes)
    {
        Name = name;
        Bytes = bytes;
    }

    public byte[] Bytes { get; }

    public string Text => text ??= Encoding.UTF8.GetString(Bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Bytes.AsSpan(3) : Bytes);

    /// <summary>The record with these named fields.</summary>
    public T? Read<T>() => Json.Read<T>(Text);

    /// <summary>On another thread: the first record of a kind takes longer than several frames.</summary>
    public Task<T?> ReadAsync<T>() => OtherThreads.Do(Read<T>);
}
