using System.Buffers.Binary;
using System.Text.Json;

namespace Velmo.Engine;

/// <summary>
/// Looks at a binary glTF before the package does, which believes every size and can walk in circles for ever: how the file is made up, how
/// much it describes, and whether its nodes are a tree.
/// </summary>
internal static class ModelCheck
{
    /// <summary>How many nodes, meshes and so on there may be, and how many nodes may hang on each other.</summary>
    private const int MostThings = 4096, Deepest = 128;

    /// <summary>Of all meshes together. Each may ask for all numbers of the file to be looked at.</summary>
    private const int MostParts = 256;

    private const uint Magic = 0x46546C67;
    private const int HeaderSize = 12, ChunkHeaderSize = 8;

    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    /// <exception cref="InvalidDataException">The text says what is wrong.</exception>
    /// <exception cref="JsonException">Its description cannot be read.</exception>
    public static void Run(ReadOnlyMemory<byte> data)
    {
        Require(data.Length >= HeaderSize && Number(data, 0) == Magic, "it is no binary glTF");
        Require(Number(data, 8) == data.Length, "it has another length than it says");
        ReadOnlyMemory<byte> description = default;
        for (ReadOnlyMemory<byte> rest = data[HeaderSize..]; !rest.IsEmpty;)
        {
            long end = rest.Length < ChunkHeaderSize ? long.MaxValue : ChunkHeaderSize + (long)Number(rest, 0);
            Require(end <= rest.Length, "a part of it is larger than the file");
            if (description.IsEmpty) description = rest[ChunkHeaderSize..(int)end];
            rest = rest[(int)end..];
        }

        using JsonDocument text = JsonDocument.Parse(description, Strict);
        foreach (JsonProperty list in text.RootElement.EnumerateObject())
            Require(list.Value.ValueKind != JsonValueKind.Array || list.Value.GetArrayLength() <= MostThings, $"it has too many {list.Name}");
        if (text.RootElement.TryGetProperty("nodes", out JsonElement nodes)) CheckTree(nodes);
        long numbers = Sum(text.RootElement, "accessors", static it => it.GetProperty("count").GetInt64());
        Require(numbers <= data.Length, "it counts more than it holds");
        Require(Sum(text.RootElement, "meshes", static it => it.GetProperty("primitives").GetArrayLength()) <= MostParts, "its meshes have too many parts");
    }

    private static long Sum(JsonElement root, string list, Func<JsonElement, long> count) =>
        root.TryGetProperty(list, out JsonElement all) ? all.EnumerateArray().Sum(count) : 0;

    private static void CheckTree(JsonElement nodes)
    {
        int[] parents = new int[nodes.GetArrayLength()];
        Array.Fill(parents, -1);
        for (int i = 0; i < parents.Length; i++)
        {
            if (!nodes[i].TryGetProperty("children", out JsonElement children)) continue;
            foreach (JsonElement child in children.EnumerateArray())
            {
                int number = child.GetInt32();
                Require((uint)number < parents.Length && parents[number] < 0, $"node {number} hangs where it cannot");
                parents[number] = i;
            }
        }

        for (int i = 0; i < parents.Length; i++)
        {
            int above = 0;
            for (int at = i; at >= 0; at = parents[at]) Require(above++ < Deepest, "its nodes hang on each other in a circle, or too deep");
        }
    }

    private static uint Number(ReadOnlyMemory<byte> data, int at) => BinaryPrimitives.ReadUInt32LittleEndian(data.Span[at..]);

    private static void Require(bool isSound, string fault)
    {
        if (!isSound) throw new InvalidDataException(fault);
    }
}
