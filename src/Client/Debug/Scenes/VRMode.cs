namespace Velmo;

/// <summary>The hall as the glasses of a headset show it.</summary>
[Scene("A concert with a picture for each eye: live=1 at=95")]
public sealed class VRMode : Hall
{
    public VRMode() => Viewer = true;
}
