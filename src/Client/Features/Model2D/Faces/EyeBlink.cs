namespace Velmo;

/// <summary>A blink as a motion wants it.</summary>
internal sealed class EyeBlink(float from, float closing, float closed, float opening)
{
    private float time;

    /// <summary>Returns whether it goes on.</summary>
    public bool Step(float seconds, out float open)
    {
        time += seconds;
        float opened = time - closing - closed;
        open = time < closing ? from * (1 - time / closing) : opened <= 0 ? 0 : opened < opening ? opened / opening : 1;
        return opened < opening;
    }
}
