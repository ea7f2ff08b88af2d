namespace Velmo;

/// <summary>Of which attribute a deck shall be, in the order of the choices. All but the first are called like the attributes.</summary>
public enum RecommendAttributeType
{
    /// <summary>Whatever is strongest.</summary>
    recommend = 0,
    cute = 1,
    cool = 2,
    pure = 3,
    happy = 4,
    mysterious = 5,
}
