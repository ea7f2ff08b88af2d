namespace Velmo.Engine;

/// <summary>A motion that moves nothing: it calls once.</summary>
internal sealed class MotionCall(Action action) : Motion(0)
{
    private protected override void ReadStart() => action();

    private protected override void Apply(float t)
    {
    }
}
