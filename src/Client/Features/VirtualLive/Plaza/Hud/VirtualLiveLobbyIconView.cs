namespace Velmo;

/// <summary>The sign over a stall. A tap opens it.</summary>
public sealed class VirtualLiveLobbyIconView : VirtualLiveLobbyHUD
{
    [Part] private readonly CustomImage iconImage = null!;
    [Part] private readonly TweenScale clickTween = null!;
    private VirtualLiveLobbyIcon icon = null!;

    /// <summary>Half of it: whoever stands before the stall still finds it.</summary>
    protected override float Height => 48;

    public void Setup(VirtualLiveLobbyIcon icon, VirtualLiveLobbyCamera camera)
    {
        this.icon = icon;
        Setup(camera);
        iconImage.SpriteName = icon.IconData.IconType == VirtualLiveLobbyIcon.IconType.Shop ? "icon_shopVirtual" : "icon_resultCheerPoint";
    }

    public void OnClickIcon()
    {
        clickTween.Play(TweenBase.PlayDirection.Forward);
        icon.OnClick?.Invoke(icon);
    }

    protected override void OnLateUpdate() => Follow(icon.Place);
}
