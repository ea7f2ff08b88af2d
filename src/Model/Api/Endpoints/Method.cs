namespace Velmo;

/// <summary>The verb of a call. The member's name is what travels.</summary>
public enum Method
{
    GET = 0,
    POST = 1,
    PUT = 2,
    PATCH = 3,
    DELETE = 4,
}
