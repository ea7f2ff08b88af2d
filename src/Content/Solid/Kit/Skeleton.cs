namespace Velmo.Content.Solid;

/// <summary>A joint. At rest no joint is turned, so every turn is one about the axes of the model.</summary>
/// <param name="Parent">The number of the bone above it, −1 for none.</param>
/// <param name="Place">In the model, in centimetres: x to the person's left, y up, z ahead.</param>
/// <param name="Swing">For hair and hems, which move by themselves.</param>
internal sealed record Bone(string Name, int Parent, Vector3 Place, Swing? Swing = null);

/// <param name="Shuns">The parts of the body that it stays out of.</param>
/// <param name="MostAngle">How far it swings, in degrees.</param>
/// <param name="Frequency">How often it would swing in a second.</param>
/// <param name="Damping">How soon it calms down: 1 never swings over.</param>
/// <param name="Weight">What pulls it down when the body leans, in metres a second each second.</param>
internal sealed record Swing(string Shuns, float MostAngle, float Frequency, float Damping = 0.35f, float Weight = 0);

internal sealed class Skeleton
{
    private readonly List<Bone> bones = [];
    private readonly Dictionary<string, int> numbers = [];

    public IReadOnlyList<Bone> Bones => bones;

    public int this[string name] => numbers[name];

    public int Add(string name, string? parent, Vector3 place, Swing? swing = null)
    {
        numbers.Add(name, bones.Count);
        bones.Add(new Bone(name, parent is null ? -1 : this[parent], place, swing));
        return bones.Count - 1;
    }

    /// <summary>Bones in a row from one place towards another, where the last one ends. They swing.</summary>
    public int[] AddChain(string name, string parent, Vector3 from, Vector3 to, int count, Swing swing)
    {
        int[] chain = new int[count];
        for (int i = 0; i < count; i++)
            chain[i] = Add($"{name}.{i + 1}", i == 0 ? parent : $"{name}.{i}", Vector3.Lerp(from, to, (float)i / count), swing);
        Add($"{name}.end", $"{name}.{count}", to);
        return chain;
    }
}
