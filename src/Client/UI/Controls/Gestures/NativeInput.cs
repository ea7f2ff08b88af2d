namespace Velmo.UI;

/// <summary>The touches of this frame, whatever they touch.</summary>
public static class NativeInput
{
    public static ReadOnlySpan<Touch> Touches => Input.Touches;
}
