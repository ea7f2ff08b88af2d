namespace Velmo;

/// <summary>A light for one person of a formation. Shaders get those of all places together; a place without a light keeps its last one.</summary>
public abstract class CharacterLight : StageLight
{
    public const int Places = 8;

    /// <summary>The person's place, from 0.</summary>
    public int FormationId { get; set; }

    protected bool IsInFormation => FormationId is >= 0 and < Places;
}
