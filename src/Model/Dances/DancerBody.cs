namespace Velmo;

/// <summary>Whoever dances, as far as a dance has to know: joints, how wide they and their clothes are, and how tall they are.</summary>
public sealed class DancerBody
{
    private static readonly string[] HeadParts = ["Head", "Neck"], TrunkParts = ["spine", "chest"], HipParts = ["hips"];

    private readonly Girth[] girths;

    /// <param name="height">In metres. The joints are those of a model that is one metre tall.</param>
    /// <param name="surface">Its corners at rest, each with the name of the joint that holds it most.</param>
    public DancerBody(Rig rig, float height, IReadOnlyCollection<(string Joint, Vector3 Place)> surface)
    {
        (Rig, Height) = (rig, height);
        float hips = rig.Rest(rig.Hips).Y, waist = rig.Rest(rig.Spine).Y, neck = rig.Rest(rig.Neck).Y;
        girths =
        [
            new Girth(rig.Head, neck + 0.02f, 1.3f, Of(HeadParts)),
            new Girth(rig.Chest, waist, neck, Of(TrunkParts)),
            new Girth(rig.Hips, hips - 0.14f, waist + 0.02f, surface.Where(static part => HipParts.Contains(part.Joint) || IsSkirt(part.Joint)).Select(static part => part.Place)),
        ];
        float hem = surface.Where(static part => IsSkirt(part.Joint)).Select(static part => part.Place.Y).DefaultIfEmpty(hips).Min();
        SkirtLength = hips - hem;

        IEnumerable<Vector3> Of(string[] parts) => surface.Where(part => parts.Contains(part.Joint)).Select(static part => part.Place);
    }

    public Rig Rig { get; }

    public float Height { get; }

    /// <summary>What hands stay out of.</summary>
    public ReadOnlySpan<Girth> Girths => girths;

    /// <summary>From the hips to the hem, 0 without a skirt.</summary>
    public float SkirtLength { get; }

    private static bool IsSkirt(string joint) => joint.StartsWith("skirt", StringComparison.Ordinal);
}
