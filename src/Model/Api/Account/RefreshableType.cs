namespace Velmo;

/// <summary>What the home screen lets the server bring up to date.</summary>
public enum RefreshableType
{
    convert_gacha_ceil_item = 0,
    login_bonus = 1,
}
