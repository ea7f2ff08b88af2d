namespace Velmo;

/// <summary>The three parameters that make up the power of a card.</summary>
public enum CardParameterType
{
    param1 = 0,
    param2 = 1,
    param3 = 2,
}
