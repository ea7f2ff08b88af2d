namespace Velmo;

/// <summary>Where a character moves: while someone chooses its clothes, or beside the result of a live.</summary>
public enum Model3dMotionType
{
    Costume = 0,
    Result = 1,
}
