namespace Velmo.Engine;

/// <summary>What is asked of one figure's parameter in this frame.</summary>
public sealed class PuppetValue
{
    internal PuppetValue(PuppetParameter parameter)
    {
        Parameter = parameter;
        Value = parameter.Rest;
        Property = new ForClips(this);
    }

    public PuppetParameter Parameter { get; }

    public string Id => Parameter.Id;

    /// <summary>Back at rest when the next frame's animation begins. Beyond the range it counts as its end.</summary>
    public float Value { get; set; }

    internal float InRange => Math.Clamp(Value, Parameter.Min, Parameter.Max);

    internal FloatProperty Property { get; }

    private sealed class ForClips(PuppetValue value) : FloatProperty
    {
        public override int Channels => 1;

        public override void Read(object owner, Span<float> values) => values[0] = value.Value;

        public override void ReadRest(object owner, Span<float> values) => values[0] = value.Parameter.Rest;

        public override void Write(object owner, ReadOnlySpan<float> values) => value.Value = values[0];
    }
}
