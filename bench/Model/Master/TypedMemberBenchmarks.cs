using BenchmarkDotNet.Attributes;

namespace Velmo.Model.Bench;

/// <summary>Members that loops read: card power asks for parameter types, the audience for the colours of its penlights.</summary>
[MemoryDiagnoser]
public class TypedMemberBenchmarks
{
    private readonly MasterCardParameter parameter = new() { cardParameterType = "param2" };
    private readonly MasterPenlightColor light = new() { colorCode = "#445566", unit = "vokari" };
    private readonly MasterGameCharacter singer = new() { firstName = "Ada", givenName = "Orren" };

    [Benchmark]
    public CardParameterType Enumeration() => parameter.CardParameterType;

    [Benchmark]
    public float Colour() => light.Color.X;

    [Benchmark]
    public string FullName() => singer.FullName;
}
