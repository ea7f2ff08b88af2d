using System.Text.Json;
using System.Text.Json.Serialization;

namespace Velmo.Engine;

/// <summary>A number that is too large to hold would spoil whatever it meets: the text counts as damaged.</summary>
internal sealed class FiniteNumbers : JsonConverter<float>
{
    public override float Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.GetSingle() is var value && float.IsFinite(value) ? value : throw new JsonException();

    public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) => writer.WriteNumberValue(value);
}
