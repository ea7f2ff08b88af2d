namespace Velmo;

/// <summary>Here the player dresses the avatar that stands for them at concerts.</summary>
public sealed class ScreenLayerVirtualLiveSetting : ScreenLayerAvatarBase
{
    protected override void OnInitComponent()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        base.OnInitComponent();
    }
}
