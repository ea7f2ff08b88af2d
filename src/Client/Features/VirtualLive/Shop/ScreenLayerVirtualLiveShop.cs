using Velmo.Multiplay;

namespace Velmo;

/// <summary>The shop beside the hall. Whatever it offers is tried on at once; what is bought is worn from the next visit on.</summary>
public sealed class ScreenLayerVirtualLiveShop : ScreenLayerAvatarBase
{
    protected override void OnInitComponent()
    {
        VirtualLiveUtility.CoverLobby(VirtualLivePlayerProperty.LobbyStatus.Shop);
        base.OnInitComponent();
    }
}
