namespace Velmo;

/// <summary>On what a light of a talk falls.</summary>
public enum TargetLight
{
    Stage = 0,
    Character = 1,
}
